import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';

import type { HeroMetricId } from '../data/heroMetrics';

type Ranking = Readonly<Record<OutcomeGoalTypeEnum, readonly HeroMetricId[]>>;

const NO_GOAL = ['body_fat', 'movement', 'weight', 'resting_heart_rate'] as const;

/** The figures that belong to each goal, in their order. */
export const GoalToHeroMetricRankMap: Ranking = {
  GAIN_MUSCLE: ['muscle_mass', 'weight', 'movement', 'resting_heart_rate'],
  LOSE_FAT: ['body_fat', 'weight', 'movement', 'resting_heart_rate'],
  MOVE_BETTER: ['movement', 'resting_heart_rate', 'weight', 'body_fat'],
  CARDIO_OVERALL: ['resting_heart_rate', 'movement', 'weight', 'body_fat'],
  NO_GOAL,
};

/** The figures beside the progress chart: only those that belong to the goal. */
export const GoalToHeroMetricRankMapBeta2: Ranking = {
  GAIN_MUSCLE: ['muscle_mass', 'weight', 'resting_heart_rate'],
  LOSE_FAT: ['body_fat', 'weight', 'resting_heart_rate'],
  MOVE_BETTER: ['movement', 'resting_heart_rate'],
  CARDIO_OVERALL: ['resting_heart_rate'],
  NO_GOAL,
};
