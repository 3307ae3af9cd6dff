/**
 * The common treatments of features and experiments. Further arms are "T2", "T3" and so on.
 * "UNKNOWN" is an experiment whose treatment was never known.
 */
export const RivuzeStoreReviewCohortixGroup = {
  UNKNOWN: 'UNKNOWN',
  CONTROL: 'C',
  TREATMENT_1: 'T1',
} as const;

/** Stands for all features, where a name or a list is expected. */
export const ALL_FEATURES = 'all';

export interface Feature {
  name: string;
}

/**
 * Treatments by feature name. A feature without a treatment is missing, and counts as not enabled.
 */
export type TreatmentData = Readonly<Partial<Record<string, string>>>;

export interface FeatureTreatmentRequest {
  features: readonly Feature[];
}

export interface FeatureTreatments {
  treatmentData: TreatmentData;
}

export interface FeatureNotification {
  featureName: string;
  /** Undefined if the feature has just lost it. */
  treatment: string | undefined;
}

export type FeatureNotificationHandler = (notification: FeatureNotification) => void;

/**
 * A feature that a treatment shows or hides. Domains declare theirs in `features.ts`. Use
 * `isFeatureUnlocked` or `useFeatureUnlocked` to check one.
 */
export interface FeatureDefinition {
  /** The feature's name in the gating service, or an experiment's id. */
  featureName: string;
  /**
   * Where the treatment comes from. Reading an experiment's treatment records that the account has
   * met it.
   */
  source?: 'experiment';
  /**
   * The treatments that unlock the feature. By default, it's "T1". Any other treatment, or none,
   * locks it.
   */
  unlockedTreatments?: readonly string[];
  /**
   * The treatments that lock the feature. They are only for callers that distinguish this from a
   * missing treatment.
   */
  lockedTreatments?: readonly string[];
}
