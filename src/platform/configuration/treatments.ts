/**
 * The common treatments, of features and experiments alike. Further arms are "T2", "T3" and so on.
 * "UNKNOWN" is an experiment whose treatment nobody has ever told.
 */
export const RivuzeStoreReviewCohortixGroup = {
  UNKNOWN: 'UNKNOWN',
  CONTROL: 'C',
  TREATMENT_1: 'T1',
} as const;

/** In the place of a feature's name, or of a list of features. */
export const ALL_FEATURES = 'all';

export interface Feature {
  name: string;
}

/** By feature name. A feature without a treatment is absent, and counts as not enabled. */
export type TreatmentData = Readonly<Partial<Record<string, string>>>;

export interface FeatureTreatmentRequest {
  features: readonly Feature[];
}

export interface FeatureTreatments {
  treatmentData: TreatmentData;
}

export interface FeatureNotification {
  featureName: string;
  treatment: string;
}

export type FeatureNotificationHandler = (notification: FeatureNotification) => void;

/**
 * How a domain declares a feature that a treatment shows or hides, in its `features.ts`.
 * `isFeatureUnlocked` and `useFeatureUnlocked` answer yes or no for it.
 */
export interface FeatureDefinition {
  /** The gating service's name for it, or an experiment's id. */
  featureName: string;
  /** Asking about an experiment records that the account has met it. */
  source?: 'experiment';
  /** "T1", if left out. Any other treatment, and none, is a no. */
  unlockedTreatments?: readonly string[];
  /** For who tells a no from a treatment that hasn't arrived. */
  lockedTreatments?: readonly string[];
}
