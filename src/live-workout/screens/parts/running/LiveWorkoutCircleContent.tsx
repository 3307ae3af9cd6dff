import { StyleSheet } from 'react-native';

import { liveWorkoutLocalization } from '#live-workout/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import type { PhoneSizeType } from '../usePhoneSize';
import {
  LiveWorkoutHeartRateIndicator,
  type LiveWorkoutHeartRateIndicatorProps,
} from './LiveWorkoutHeartRateIndicator';
import {
  LiveWorkoutScoreIndicator,
  type LiveWorkoutScoreIndicatorProps,
} from './LiveWorkoutScoreIndicator';
import { LoadingDotSpinner } from './LoadingDotSpinner';

const { getString } = liveWorkoutLocalization;

interface LiveWorkoutCircleContentProps
  extends LiveWorkoutScoreIndicatorProps, LiveWorkoutHeartRateIndicatorProps {
  size: PhoneSizeType;
  testID: string;
  /** Whether the first points are still awaited. */
  loading: boolean;
}

/** The points above the heart rate. */
export function LiveWorkoutCircleContent(props: LiveWorkoutCircleContentProps) {
  const { size, testID, loading } = props;

  return (
    <>
      <RivuzeText
        testID={`${testID}-score-unit`}
        // The label is blank, as the number below is read with its unit.
        accessibilityLabel=" "
        style={[styles.unit, size === 'large' && styles.unitOnLargePhone]}
      >
        {getString('live_workout_score_unit')}
      </RivuzeText>
      {loading ? (
        <LoadingDotSpinner
          testID={`${testID}-loading-spinner`}
          accessible
          role="progressbar"
          accessibilityLabel={getString('live_workout_score_loading_accessibility_label')}
        />
      ) : (
        <LiveWorkoutScoreIndicator
          lastKnownScore={props.lastKnownScore}
          isScoreUpdateStoppedDueToInternetOrAccessory={
            props.isScoreUpdateStoppedDueToInternetOrAccessory
          }
          callbackForUpdateScoreCallFailures={props.callbackForUpdateScoreCallFailures}
        />
      )}
      <LiveWorkoutHeartRateIndicator
        bandState={props.bandState}
        heartRate={props.heartRate}
        intensity={props.intensity}
        testID={`${testID}-heart-rate`}
      />
    </>
  );
}

const styles = StyleSheet.create({
  unit: {
    ...rivuzeFontsV2.capsSmall,
    marginTop: rivuzeSpacing.xl,
    marginBottom: rivuzeSpacing.micro,
    color: rivuzeColorsV2.coreWhite,
    textAlign: 'center',
  },
  unitOnLargePhone: { marginTop: rivuzeSpacing.huge },
});
