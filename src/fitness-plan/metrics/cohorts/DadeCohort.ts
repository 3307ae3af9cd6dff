import { enumOf } from '#platform/utilities';

/** How much somebody is ready to do, the least first. */
export const EffortLevel = enumOf(['beginner', 'medium', 'hard']);
export type EffortLevel = keyof typeof EffortLevel;

/** The names of the model's figures. */
export const DadeMetrics = {
  VisibleBodyFat: 'vbf',
  RestingHeartRate: 'rhr',
  MuscleMassPercentage: 'mmp',
  None: 'none',
} as const;

type ByEffort<Value> = Readonly<Record<EffortLevel, Value>>;

/** A range of numbers. `to` lies outside of it. */
interface NumberRange {
  from: number;
  to: number;
}

/** By how much the figure gets better: less body fat or heart rate, more muscle. */
export interface ExpectedChange {
  min: number;
  max: number;
}

/** People whose plans have similar results. */
export interface DadeCohort {
  /** The gender in lower case. The generic cohort has none, as it's for everybody. */
  gender?: 'female' | 'male';
  /** The people's age in whole years. */
  ageRange: NumberRange;
  /** The range of the goal's figure at the start. */
  metricRange: NumberRange;
  workoutsPerWeek: ByEffort<number>;
  /** The expected change by the plan's end. Without it, the plan has no target. */
  expectedTarget?: ByEffort<ExpectedChange>;
  /** The expected change by the end of each week. */
  expectedProgress?: ByEffort<readonly ExpectedChange[]>;
}

/** An upper bound that no age reaches. */
export const DADE_MAX_AGE = 999;

export const WORKOUTS_PER_WEEK: ByEffort<number> = { beginner: 3, medium: 4, hard: 5 };

/** The cohort for people whom no other one fits. */
export const DADE_GENERIC_COHORT: DadeCohort = {
  ageRange: { from: 0, to: DADE_MAX_AGE },
  metricRange: { from: 0, to: Number.MAX_SAFE_INTEGER },
  workoutsPerWeek: WORKOUTS_PER_WEEK,
};
