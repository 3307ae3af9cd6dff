import type {
  ALL_FEATURES,
  Feature,
  FeatureNotificationHandler,
  FeatureTreatmentRequest,
  FeatureTreatments,
} from '../treatments';

/**
 * What a check answers when its source doesn't answer in time and never has: yes for "FAIL_OPEN",
 * and no for the others. It never rejects.
 */
export type FailType = 'FAIL_CLOSED' | 'FAIL_OPEN' | 'FAIL_ERROR';

export const AccessType = {
  Alpha: 'Alpha',
  Beta: 'Beta',
  /** The internal feedback tool. */
  Nordix: 'Nordix',
} as const;

export type AccessType = (typeof AccessType)[keyof typeof AccessType];

/** The feature pools of the beta programme tool. */
export interface BetaAccessChecker {
  hasAccessToFeature: (poolName: string, failType?: FailType) => Promise<boolean>;
  /** Forgets the answers, so that the next check asks the service. */
  clearFeatureMap: () => void;
}

/** The test programmes. */
export interface ProgramAccessChecker {
  isForAlphaUsers: (failType?: FailType) => Promise<boolean>;
  isForInternalBetaUsers: (failType?: FailType) => Promise<boolean>;
  isForQAProgram: () => Promise<boolean>;
  /** The id of the experiment that routes pre-release feedback. */
  getFgsMigrationCohortixName: () => string;
}

/** Kinds of access. */
export interface FeatureAccessChecker {
  checkAlphaAccess: () => Promise<boolean>;
  checkBetaAccess: () => Promise<boolean>;
  hasAccessWithAccessType: (accessType: AccessType) => Promise<boolean>;
}

/** The treatments that the gating service assigns to the account. */
export interface FeatureGateManager {
  /** An answer that doesn't come in time is the last one, or empty if there was none. */
  getFeatureTreatments: (request: FeatureTreatmentRequest) => Promise<FeatureTreatments>;
  /** For metrics: whether that was the service's own answer. It never rejects. */
  isServiceAnswering: () => Promise<boolean>;
  /** Fetches them again and tells the handlers what has changed. Rejects if the service fails. */
  refreshFeatureTreatments: (
    features: typeof ALL_FEATURES | readonly (Feature | string)[],
  ) => Promise<void>;
  /**
   * The handler hears the feature's first treatment and every change; under `ALL_FEATURES`, those
   * of every feature. A feature that loses its treatment is told as "C".
   */
  addFeatureNotificationHandler: (featureName: string, handler: FeatureNotificationHandler) => void;
  removeFeatureNotificationHandler: (
    featureName: string,
    handler: FeatureNotificationHandler,
  ) => void;
  /** Those that have a treatment now. */
  getRegisteredFeatures: () => Feature[];
  canInvokeServiceCall: () => Promise<boolean>;
  /** Fetches the treatments, and keeps them up to date from now on. */
  initFeatureUpdated: () => void;
  /** What the service keeps for the account. It means nothing to the application. */
  getServiceOpaqueContext: () => Promise<string | undefined>;
}

/** All gating logic lies behind this. Start-up installs it, and this room only forwards. */
export type FeatureGateHandler = BetaAccessChecker &
  ProgramAccessChecker &
  FeatureAccessChecker &
  FeatureGateManager;
