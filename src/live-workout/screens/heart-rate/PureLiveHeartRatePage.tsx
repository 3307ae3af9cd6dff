/*
 * Lays out the heart-rate page from props alone, so it can be fed by a real band or by chosen
 * values. The intensity is resolved from the pulse once per render and shared by the heart and the
 * bar, while the band's state decides which of the stacked layers is visible. Presses on the help
 * controls change the local open state and are passed on to the visit records.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import type { HeartRateIntensity } from '#live-workout/heart-rate';
import { liveWorkoutLocalization } from '#live-workout/strings';
import { IcoInfoWhite } from '#ui/icons';
import { KeepScreenAliveView, RivuzeLivePageContentWrapper } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import {
  disabledOpacity,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

import { FadingLayer } from './FadingLayer';
import { LiveHeartRateBpmIntensity } from './LiveHeartRateBpmIntensity';
import { LiveHeartRateInfoBottomSheet } from './LiveHeartRateInfoBottomSheet';
import { LiveHeartRateLoadingDots } from './LiveHeartRateLoadingDots';
import { LiveHeartRateVisual } from './LiveHeartRateVisual';
import { LiveHrBackground } from './pictures';
import type { BandState } from './useBandState';
import { useVisitRecords } from './useVisitRecords';

const { getString } = liveWorkoutLocalization;

interface PureLiveHeartRatePageProps extends BandState {
  bpm?: number;
  /**
   * Called on every render, also without a pulse, so it must accept undefined and return an
   * intensity for it.
   */
  intensityResolver: (bpm?: number) => HeartRateIntensity;
  /** Whether the live heart rate is a page of its own, and not part of another. */
  fullpage: boolean;
  ingressIdentifier?: string;
}

export function PureLiveHeartRatePage(props: PureLiveHeartRatePageProps) {
  const { bandState, bpm, fullpage } = props;
  const intensity = props.intensityResolver(bpm);
  const [isInfoOpen, setIsInfoOpen] = useState(false);
  // Gets all props, as the records cover the visit as well as the presses. The function it returns
  // takes the name of the pressed control.
  const logPress = useVisitRecords(props);

  function openInfo() {
    setIsInfoOpen(true);
    logPress('InfoIconWhite');
  }

  // The name comes from the sheet: 'X' for its own control, or the label of the dismiss button.
  // Opening and closing thus leave two records, such as 'InfoIconWhite' and then 'X'.
  function closeInfo(control: string) {
    setIsInfoOpen(false);
    logPress(control);
  }

  // All three layers stay mounted, and each tests for a different state, so no two are meant to be
  // visible at once. During a change, the old layer fades out before the new one fades in. The
  // wrapper's loading flag is also set for an error, not just while waiting.
  return (
    <RivuzeLivePageContentWrapper
      backgroundImage={LiveHrBackground}
      fullpage={fullpage}
      loading={bandState !== 'Connected'}
    >
      <LiveHeartRateVisual bandState={bandState} intensity={intensity} style={styles.heart} />
      <View style={styles.centre}>
        <FadingLayer isVisible={bandState === 'Connected'}>
          <LiveHeartRateBpmIntensity
            intensity={intensity}
            bpm={bpm}
            showDefaultHRLabel={false}
            intensityBarColorConfigType="LiveHeartRate"
          />
        </FadingLayer>
        <FadingLayer isVisible={bandState === 'Loading'}>
          <LiveHeartRateLoadingDots style={styles.dots} />
        </FadingLayer>
        <FadingLayer isVisible={bandState === 'Error'}>
          <RivuzeText role="alert" aria-hidden={bandState !== 'Error'} style={styles.error}>
            {getString('live_heart_rate_error_text')}
          </RivuzeText>
        </FadingLayer>
      </View>
      <Pressable
        role="button"
        accessibilityLabel={getString('live_heart_rate_info_accessibility_label')}
        onPress={openInfo}
        style={({ pressed }) => [styles.info, pressed && styles.pressed]}
      >
        <IcoInfoWhite />
      </Pressable>
      <LiveHeartRateInfoBottomSheet visible={isInfoOpen} onCloseTouch={closeInfo} />
      <KeepScreenAliveView />
    </RivuzeLivePageContentWrapper>
  );
}

/**
 * The layers are positioned absolutely and add no height of their own, so the centre needs its
 * fixed 120 to keep the info button below them. The heart sets only a width, as its aspect ratio
 * of 1 makes it 140 high too.
 */
const styles = StyleSheet.create({
  heart: { width: 140, marginVertical: rivuzeSpacing.large },
  centre: { alignSelf: 'stretch', height: 120, marginHorizontal: rivuzeSpacing.outsideGutter },
  dots: { marginTop: rivuzeSpacing.large },
  error: { ...rivuzeFontsV2.medium, color: rivuzeColorsV2.coreWhite, textAlign: 'center' },
  info: {
    width: minTouchSize,
    height: minTouchSize,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: disabledOpacity },
});
