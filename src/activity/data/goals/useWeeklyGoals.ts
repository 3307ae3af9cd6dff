/*
 * Reads this week's goals from the score in the activity summary, and falls back to goals worked
 * out from points where the score gives none.
 */
import {
  getGoalFromPoints,
  interimExtractFeatureAttributeValueOrNull,
  useMidnightRolloverLocalDateRefresh,
} from '#biometrics/data';
import { createRelativeTimeWeek } from '#platform/relative-time';

import { useActivitySummary } from '../useActivitySummary';
import { useIsCustomActivityWeeklyScoreGoalsEnabled } from './editableGoals';

/** The person's goal for this week, and the one that so many points are working toward. */
export function useWeeklyGoals(points: number): { first: number; current: number } {
  const isCustom = useIsCustomActivityWeeklyScoreGoalsEnabled();
  const thisWeek = createRelativeTimeWeek(useMidnightRolloverLocalDateRefresh());
  const { summary } = useActivitySummary(thisWeek, false);
  const score = interimExtractFeatureAttributeValueOrNull(summary?.biometrics.ActivityScore);
  // The two fall back separately. Without a score, first is the goal for 0 points, while current
  // is the goal for the points passed in.
  return {
    first: score?.getFirstOrCustomGoal(isCustom) ?? getGoalFromPoints(0),
    current: score?.getCurrentGoal(true, isCustom) ?? getGoalFromPoints(points),
  };
}
