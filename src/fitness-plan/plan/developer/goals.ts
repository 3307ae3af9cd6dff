import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';

/** The goals that a plan can have. */
export const GOALS = [
  'LOSE_FAT',
  'MOVE_BETTER',
  'GAIN_MUSCLE',
  'CARDIO_OVERALL',
] as const satisfies readonly OutcomeGoalTypeEnum[];
