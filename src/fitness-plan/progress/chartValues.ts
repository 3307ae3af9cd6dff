import { PfpDadeLog } from '#fitness-plan/metrics';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { range } from '#platform/utilities';

import { DadeStaticTargetScores } from './goalTexts';

type Goal = OutcomeGoalTypeEnum;
type Pair = readonly [number, number];

/** The number of steps on the value axis. */
const TICK_NUMBER = 4;
/** The axis covers at least this much above and below a target that all values meet. */
const LEAST_HALF_HEIGHT = 10;

const LOSE_FAT_POST_BETA2_GRADIENT_ID = 'loseFatPostBeta2Gradient';
const GAIN_POST_MUSCLE_BETA2_GRADIENT_ID = 'gainMusclePostBeta2Gradient';

const GoalMetricDisplayUnit = { Percent: '%', BPM: 'bpm', None: '' } as const;

/** Whether a plan with this goal predicts the figure's change. */
export const goalHasModelBasedTarget = (goal: Goal): boolean =>
  goal === 'GAIN_MUSCLE' || goal === 'LOSE_FAT';

export function getMinMaxForStaticTargets(goal: Goal): Pair {
  const score =
    goal === 'CARDIO_OVERALL' || goal === 'MOVE_BETTER' ? DadeStaticTargetScores[goal] : 0;
  return [score, score];
}

/** The two ends of the plan's target. The one nearer to the start comes first. */
export function getMinMaxForModelBasedTargets(
  goal: Goal,
  targetMin: number,
  targetMax: number,
  initialValue: number,
): Pair {
  if (goal === 'LOSE_FAT') return [initialValue - targetMin, initialValue - targetMax];
  if (goal === 'GAIN_MUSCLE') return [initialValue + targetMin, initialValue + targetMax];
  if (goal === 'NO_GOAL') throw new Error(`The goal ${goal} is invalid for progress widget`);
  return [0, 0];
}

/**
 * The range of the value axis. `lowest` and `highest` include the target's ends. A target with a
 * single value is in the middle.
 */
export function calculateYDomain(
  [firstEnd, secondEnd]: Pair,
  lowest: number,
  highest: number,
): Pair {
  if (firstEnd !== secondEnd) return [Math.floor(lowest), Math.ceil(highest)];

  const reach = Math.max(Math.abs(highest - firstEnd), Math.abs(firstEnd - lowest));
  const halfHeight = Math.ceil(reach / TICK_NUMBER) * TICK_NUMBER || LEAST_HALF_HEIGHT;
  return [firstEnd - halfHeight, firstEnd + halfHeight];
}

export const calculateYDomainTicks = ([bottom, top]: Pair): number[] =>
  range(0, TICK_NUMBER + 1).map((tick) => bottom + ((top - bottom) * tick) / TICK_NUMBER);

export function getPostBeta3GradientForGoal(goal: Goal): string {
  if (goal === 'LOSE_FAT') return LOSE_FAT_POST_BETA2_GRADIENT_ID;
  if (goal === 'GAIN_MUSCLE') return GAIN_POST_MUSCLE_BETA2_GRADIENT_ID;
  PfpDadeLog.error('The goal has no target area with a gradient');
  return '';
}

export function getGoalMetricUnit(goal: Goal): string {
  if (goalHasModelBasedTarget(goal)) return GoalMetricDisplayUnit.Percent;
  return goal === 'CARDIO_OVERALL' ? GoalMetricDisplayUnit.BPM : GoalMetricDisplayUnit.None;
}
