/*
 * Draws the workout's points and tells the parent whether they are outdated. The hook supplies the
 * newest points, with the last known ones as a fallback until the first update arrives. Outdated
 * points and a stopped connection both dim the figure, but the callback reports just the former.
 * For `memo` to spare redraws, the parent has to pass the same callback function each time.
 */
import { memo, useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';

import { liveWorkoutLocalization } from '#live-workout/strings';
import { formatFigure } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

import { NOT_CURRENT_OPACITY } from './notCurrentOpacity';
import { recordFirstScore, useLiveWorkoutScore } from './useLiveWorkoutScore';

export interface LiveWorkoutScoreIndicatorProps {
  lastKnownScore?: number | null;
  isScoreUpdateStoppedDueToInternetOrAccessory: boolean;
  /** Called with whether the points are outdated. */
  callbackForUpdateScoreCallFailures: (isStale: boolean) => void;
}

/** The points. They aren't redrawn for a new heart rate beside them. */
export const LiveWorkoutScoreIndicator = memo(function LiveWorkoutScoreIndicator(
  props: LiveWorkoutScoreIndicatorProps,
) {
  const { lastKnownScore } = props;
  const { parsedScore, isStale } = useLiveWorkoutScore(lastKnownScore ?? 0);
  const score = formatFigure(parsedScore);
  // 0 and 1 take the singular, and 2 takes the plural.
  const form = parsedScore <= 1 ? 'singular' : 'plural';

  const reportStale = useEffectEvent(props.callbackForUpdateScoreCallFailures);
  // This runs after the first drawing and whenever `isStale` changes. A new callback alone doesn't
  // cause another report, as the effect event reads the latest one.
  useEffect(() => reportStale(isStale), [isStale]);

  // Points that are known at the first drawing end the wait for a first score. With null or 0,
  // nothing is recorded here, and the hook does it when a score arrives.
  const noteFirstScore = useEffectEvent(() => {
    if (lastKnownScore) recordFirstScore();
  });
  useEffect(() => noteFirstScore(), []);

  return (
    <RivuzeText
      testID="LiveWorkoutScoreText"
      accessibilityLabel={liveWorkoutLocalization.getString(
        `live_workout_score_unit_accessibility_${form}`,
        { score },
      )}
      style={[
        styles.score,
        (isStale || props.isScoreUpdateStoppedDueToInternetOrAccessory) && styles.notCurrent,
      ]}
    >
      {score}
    </RivuzeText>
  );
});

const styles = StyleSheet.create({
  score: { ...rivuzeFontsV2.numberHero, color: rivuzeColorsV2.coreWhite, textAlign: 'center' },
  notCurrent: { opacity: NOT_CURRENT_OPACITY },
});
