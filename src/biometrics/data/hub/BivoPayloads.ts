import type { FeatureStatusValue } from '../FeatureStatusValue';

/**
 * The figures behind `BivoData`. The hub knows no domain: whoever owns one of `activitySummary`,
 * `activityWorkout` and `sleepSummary` merges its type in, with `declare module '#biometrics/data'`.
 */
export interface BivoPayloads {}

/** The figures that this room reads itself, so every source has to bring at least these. */
interface LeastPayloads {
  activitySummary: { biometrics: { ActivityScore: FeatureStatusValue<{ value: number }> } };
  activityWorkout: {
    lightActivityScore: FeatureStatusValue<number>;
    moderateActivityScore: FeatureStatusValue<number>;
    intenseActivityScore: FeatureStatusValue<number>;
  };
  sleepSummary: { biometrics: object | null };
}

export type BivoPayload<Name extends keyof LeastPayloads> = LeastPayloads[Name] &
  (BivoPayloads extends Record<Name, infer Declared> ? Declared : unknown);
