import { expect, test } from 'vitest';

import { ActivitySummarySchemaWeekBiometricActivityScore, available } from '../index';
import type { ProgressiveGoalsFeature } from './progressiveGoals';

const reached = (goalValue: number) => ({ goalId: 'a', goalValue, exceededBy: 1700 - goalValue });
const current = { goalId: 'b', goalValue: 2000, remaining: 300 };
const completed = [1200, 800, 1600].map(reached);

const NONE_REACHED = available({ completed: [], current, upcoming: [] });
const SOME_REACHED = available({ completed, current, upcoming: [] });
const ALL_REACHED = available({ completed, current: null, upcoming: [] });
const UNAVAILABLE = { featureStatus: 'Unavailable' } as const;

// The answers: the person's goal, the current one, points to go, the last one reached, the distance.
test.each<[string, number | null, ProgressiveGoalsFeature, boolean, number[]]>([
  [
    'the ladder, while goals cannot be edited',
    620,
    SOME_REACHED,
    false,
    [150, 900, 280, 600, -280],
  ],
  ['the ladder, without goals', 1000, UNAVAILABLE, true, [150, 900, 0, 900, 100]],
  ['the ladder, without points', null, UNAVAILABLE, true, [150, 150, 150, 0, -150]],
  ['none reached', 1700, NONE_REACHED, true, [2000, 2000, 300, 0, -300]],
  ['some reached', 1700, SOME_REACHED, true, [800, 2000, 300, 1600, -300]],
  ['all reached', 1700, ALL_REACHED, true, [800, 1600, 0, 1600, 100]],
])('%s', (_, points, goals, custom, answers) => {
  const value = points === null ? null : { unit: 'Count' as const, value: points };
  const score = ActivitySummarySchemaWeekBiometricActivityScore.create(value, goals);
  const delta = score.getLastGoalDeltaPoints(custom);

  expect([
    score.getFirstOrCustomGoal(custom),
    score.getCurrentGoal(false, custom),
    score.getRemainingPoints(custom),
    score.getLastCompletedGoal(custom),
    delta.aboveGoal ? delta.points : -delta.points,
  ]).toEqual(answers);
  expect([false, true].map((zero) => score.getDisplayTotalPoints(zero))).toEqual([
    points,
    points ?? 0,
  ]);
});
