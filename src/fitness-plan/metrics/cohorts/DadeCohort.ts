import { enumOf } from '#platform/utilities';

/** How much somebody is ready to do, the least first. */
export const EffortLevel = enumOf(['beginner', 'medium', 'hard']);
export type EffortLevel = keyof typeof EffortLevel;

/** What the models' figures are called. */
export const DadeMetrics = {
  VisibleBodyFat: 'vbf',
  RestingHeartRate: 'rhr',
  MuscleMassPercentage: 'mmp',
  None: 'none',
} as const;

type ByEffort<Value> = Readonly<Record<EffortLevel, Value>>;

/** The second lies outside. */
interface NumberRange {
  from: number;
  to: number;
}

/** By how much the figure gets better: less body fat or heart rate, more muscle. */
export interface ExpectedChange {
  min: number;
  max: number;
}

/** People whose plans go alike. */
export interface DadeCohort {
  /** In lower case. The generic cohort is everybody's. */
  gender?: 'female' | 'male';
  /** In whole years. */
  ageRange: NumberRange;
  /** Of the goal's figure at the start. */
  metricRange: NumberRange;
  workoutsPerWeek: ByEffort<number>;
  /** By the plan's end. Without it, the plan has no target. */
  expectedTarget?: ByEffort<ExpectedChange>;
  /** By the end of each week. */
  expectedProgress?: ByEffort<readonly ExpectedChange[]>;
}

/** No age reaches it. */
export const DADE_MAX_AGE = 999;

export const WORKOUTS_PER_WEEK: ByEffort<number> = { beginner: 3, medium: 4, hard: 5 };

/** For whom no other fits. */
export const DADE_GENERIC_COHORT: DadeCohort = {
  ageRange: { from: 0, to: DADE_MAX_AGE },
  metricRange: { from: 0, to: Number.MAX_SAFE_INTEGER },
  workoutsPerWeek: WORKOUTS_PER_WEEK,
};
