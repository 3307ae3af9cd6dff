/*
 * Explains how to wear the band on the wrist chosen before, with a video or picture above a
 * numbered list. The band's model and the wrist select the illustration, while the wrist and the
 * feature treatment select the steps. The button hands control back through `onComplete`, which
 * ends the workflow.
 */
import { StyleSheet, View } from 'react-native';

import { OobeNextButton, OOBEPageContainer, VideoOrPicture } from '#onboarding/frame';
import { OOBEVideoMetadata, WristPicture } from '#ui/devices';
import { RivuzeNumberedList } from '#ui/lists';
import { PictureSpace } from '#ui/pages';
import { rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';
import { useBandModel } from '../useBandModel';
import { usePutOnBandContent } from './usePutOnBandContent';
import { useStagedWrist } from './useStagedWrist';

const PICTURE_HEIGHT = 240;

const PLACE = {
  Left: 'oobe_wrist_education_place_left',
  Right: 'oobe_wrist_education_place_right',
} as const;

/**
 * Has an entry for each result of `usePutOnBandContent`. For 'unknown' it adds no step, so the
 * list keeps its two general ones.
 */
const FEATURES = {
  BlinkDeviceWristFeatures: ['oobe_wrist_education_blink'],
  VibrationDeviceWristFeatures: ['oobe_wrist_education_vibration'],
  unknown: [],
} as const;

export function WristEducationView({ onComplete }: { onComplete: () => void }) {
  const model = useBandModel();
  // Read from the store, not passed as a page parameter, so the page follows when the staged wrist
  // changes.
  const wrist = useStagedWrist();
  const features = FEATURES[usePutOnBandContent()];
  // The order is the order of the numbers on the page. For the right wrist with 'T1', it's the
  // place on the right arm, the fit, then the blinking light. `as const` keeps the keys as literal
  // types for `getString`.
  const steps = [PLACE[wrist], 'oobe_wrist_education_fit', ...features] as const;

  return (
    <OOBEPageContainer
      title={getString('oobe_wrist_education_title')}
      description={getString('oobe_wrist_education_description')}
      renderFooter={() => <OobeNextButton onPress={onComplete} />}
    >
      <View style={styles.illustration}>
        <VideoOrPicture
          video={OOBEVideoMetadata[model][`PutBand${wrist}`]}
          metricName="OobePutOnBandVideo"
          picture={
            <PictureSpace height={PICTURE_HEIGHT}>
              <WristPicture wrist={wrist} model={model} width="100%" height="100%" />
            </PictureSpace>
          }
        />
      </View>
      <RivuzeNumberedList texts={steps.map((key) => getString(key))} />
    </OOBEPageContainer>
  );
}

const styles = StyleSheet.create({
  illustration: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: rivuzeSpacing.medium,
  },
});
