/*
 * Offers overrides for the weekly goal: none, goals unavailable, no goal, or one of three fixed
 * goals. This week's score decides how many points such a goal has left, and the present override
 * is mapped back to an option's `value` so that the picker can mark it.
 */
import { DateTime } from 'luxon';
import { useState } from 'react';

import {
  extractBiometricValue,
  useActivitySummary,
  useDebugOverrideWeeklyActivityScoreGoals,
  type WeeklyGoalOverride,
} from '#activity/data';
import { createRelativeTimeWeek } from '#platform/relative-time';

import { NO_OVERRIDES, OverrideSection, type OverrideOption } from './OverrideSection';

const GOAL_VALUES = [50, 600, 2000];
/**
 * Stands for an available goal of null, which has no `goalId` to be found by.
 */
const NO_GOAL = 'NoGoal';

function createOptions(points: number): OverrideOption<WeeklyGoalOverride>[] {
  // With 120 points, the goal of 600 has 480 left, and the goal of 50 has 0 rather than -70.
  const goals = GOAL_VALUES.map((goalValue) => ({
    goalId: `debug-${goalValue}`,
    goalValue,
    remaining: Math.max(0, goalValue - points),
  }));

  return [
    NO_OVERRIDES,
    { name: 'Goals unavailable', value: 'Unavailable', override: { type: 'Unavailable' } },
    { name: 'No goal', value: NO_GOAL, override: { type: 'Available', goal: null } },
    ...goals.map((goal) => ({
      name: `${goal.goalValue} points`,
      value: goal.goalId,
      override: { type: 'Available', goal } as const,
    })),
  ];
}

/**
 * Lets developers override the weekly goal. Goals with points left are calculated from this week's
 * points at the moment of the choice.
 */
export function DebugActivityGoalsControlSection() {
  const { goalOverride: current, setGoalOverride } = useDebugOverrideWeeklyActivityScoreGoals();
  const [thisWeek] = useState(() => createRelativeTimeWeek(DateTime.now()));
  const { summary } = useActivitySummary(thisWeek);
  // Without a summary the options count 0 points, so each goal remains in full.
  const points = summary && extractBiometricValue(summary, 'ActivityScore');

  return (
    <OverrideSection
      name="Override weekly goal"
      options={createOptions(points ?? 0)}
      selected={current.type === 'Available' ? (current.goal?.goalId ?? NO_GOAL) : current.type}
      onSelect={setGoalOverride}
    />
  );
}
