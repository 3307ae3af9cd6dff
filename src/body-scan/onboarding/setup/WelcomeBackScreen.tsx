import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { Gender } from '#platform/health-data';
import { useAsyncLoader } from '#platform/loading';
import { ONE_SECOND_MS } from '#platform/utilities';
import { RivuzeButtonTextStandard, RivuzeButtonTextTransparent } from '#ui/buttons';
import { RivuzeNumberedList } from '#ui/lists';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getSystemVolume } from '../../capture/audio';
import { vbcMetricsRecorder } from '../../common';
import { VbcWelcomeBackFemale, VbcWelcomeBackMale } from '../../pictures';
import { vbcLocalization } from '../../strings';
import { ScanSetupScreen } from './ScanSetupScreen';

const DRAWINGS = { [Gender.Female]: VbcWelcomeBackFemale, [Gender.Male]: VbcWelcomeBackMale };

/**
 * Whether the phone is silent. It is asked again and again, as the phone doesn't report presses on
 * its buttons.
 */
function useIsSilent(): boolean {
  const { value, reloadWithoutSpinner } = useAsyncLoader(getSystemVolume);
  useEffect(() => {
    const timer = setInterval(reloadWithoutSpinner, ONE_SECOND_MS);
    return () => clearInterval(timer);
  }, [reloadWithoutSpinner]);
  return value === 0;
}

interface WelcomeBackScreenProps {
  gender?: Gender;
  onStartScan: () => void;
  onReviewInstructions: () => void;
}

/** The checklist for people who have scanned before. */
export function WelcomeBackScreen(props: WelcomeBackScreenProps) {
  const { gender, onStartScan, onReviewInstructions } = props;
  const Drawing = gender && DRAWINGS[gender];
  const isSilent = useIsSilent();

  useEffect(() => {
    vbcMetricsRecorder.stopTimerAndRecordForegroundOnlyLatency('VBCTakeScanToCF');
  }, []);

  return (
    <ScanSetupScreen
      title={vbcLocalization('vbc_scan_checklist_title')}
      footer={
        <>
          <RivuzeButtonTextStandard
            title={vbcLocalization('vbc_start_scan')}
            testID="welcomeBackStartScan"
            onPress={onStartScan}
          />
          <RivuzeButtonTextTransparent
            title={vbcLocalization('vbc_review_instructions')}
            testID="reviewInstructions"
            onPress={onReviewInstructions}
          />
        </>
      }
    >
      <RivuzeNumberedList
        texts={[
          vbcLocalization('vbc_returning_user_instructions_1'),
          vbcLocalization('vbc_returning_user_instructions_2'),
          vbcLocalization('vbc_returning_user_instructions_3'),
          vbcLocalization('vbc_returning_user_instructions_4'),
        ]}
        componentStyle={styles.list}
      />
      {isSilent && (
        <RivuzeText role="alert" style={styles.silent}>
          {vbcLocalization('vbc_sound_off')}
        </RivuzeText>
      )}
      <View style={styles.picture}>
        {/*
         * The picture takes the room that the list leaves, so that it's whole on a small phone too.
         */}
        <View style={StyleSheet.absoluteFill}>
          {Drawing && <Drawing width="100%" height="100%" viewBox="50 0 300 250" />}
        </View>
      </View>
    </ScanSetupScreen>
  );
}

const styles = StyleSheet.create({
  list: { marginHorizontal: rivuzeSpacing.medium },
  silent: {
    ...rivuzeFontsV2.base,
    color: rivuzeColorsV2.brandText,
    margin: rivuzeSpacing.medium,
    marginBottom: 0,
  },
  picture: { flex: 1 },
});
