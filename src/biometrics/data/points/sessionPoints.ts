// Hooks for the results of a workout. Both say "Loading" until the workout is stored and has an id.

import { createRelativeTimeWeek } from '#platform/relative-time';
import { guardNotNull } from '#platform/utilities';

import { interimExtractFeatureAttributeValueOrNull as valueOf } from '../FeatureStatusValue';
import { BivoData } from '../hub/BivoData';
import type { BivoDataState } from '../hub/BivoDataState';
import type { BivoPayload } from '../hub/BivoPayloads';
import { useMidnightRolloverLocalDateRefresh } from '../pages/useMidnightRolloverLocalDateRefresh';

function selectEarnedPoints(workout: BivoPayload<'activityWorkout'>): number | null {
  const scores = [
    workout.lightActivityScore,
    workout.moderateActivityScore,
    workout.intenseActivityScore,
  ]
    .map((score) => valueOf<number>(score))
    .filter(guardNotNull);
  return scores.length > 0 ? scores.reduce((sum, score) => sum + score) : null;
}

function selectWeekPoints({ biometrics }: BivoPayload<'activitySummary'>) {
  const score = valueOf<{ value: number }>(biometrics.ActivityScore);
  return score && { currentPoints: score.value };
}

/** The sum of those of the workout's three scores that are available. Null if none is. */
export function useActivityEarnedPts(sessionId?: string | null): BivoDataState<number> {
  return BivoData.activityData.workoutData.use(sessionId, selectEarnedPoints);
}

/** The points of the present week. */
export function useActivityCurrentWeekPts(
  sessionId?: string | null,
): BivoDataState<{ currentPoints: number }> {
  const week = createRelativeTimeWeek(useMidnightRolloverLocalDateRefresh());
  return BivoData.activityData.summaryData.use(sessionId ? week : null, selectWeekPoints);
}
