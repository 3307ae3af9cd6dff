import type {
  ALL_FEATURES,
  Feature,
  FeatureNotificationHandler,
  FeatureTreatmentRequest,
  FeatureTreatments,
} from '../treatments';

/**
 * The answer of a check whose source doesn't respond in time and never has: yes for "FAIL_OPEN",
 * and no for the others. Checks never reject.
 */
export type FailType = 'FAIL_CLOSED' | 'FAIL_OPEN' | 'FAIL_ERROR';

export const AccessType = {
  Alpha: 'Alpha',
  Beta: 'Beta',
  /** The internal feedback tool. */
  Nordix: 'Nordix',
} as const;

export type AccessType = (typeof AccessType)[keyof typeof AccessType];

/** Checks for the feature pools of the beta program's tool. */
export interface BetaAccessChecker {
  hasAccessToFeature: (poolName: string, failType?: FailType) => Promise<boolean>;
  /** Clears the cached answers, so that the next check asks the service. */
  clearFeatureMap: () => void;
}

/** Checks for test programs. */
export interface ProgramAccessChecker {
  isForAlphaUsers: (failType?: FailType) => Promise<boolean>;
  isForInternalBetaUsers: (failType?: FailType) => Promise<boolean>;
  isForQAProgram: () => Promise<boolean>;
  /** The id of the experiment that routes pre-release feedback. */
  getFgsMigrationCohortixName: () => string;
}

/** Checks for kinds of access. */
export interface FeatureAccessChecker {
  checkAlphaAccess: () => Promise<boolean>;
  checkBetaAccess: () => Promise<boolean>;
  hasAccessWithAccessType: (accessType: AccessType) => Promise<boolean>;
}

/** The treatments that the gating service assigns to the account. */
export interface FeatureGateManager {
  /**
   * Gets treatments. If the service doesn't answer in time, these are the last known ones, or empty
   * if there were none.
   */
  getFeatureTreatments: (request: FeatureTreatmentRequest) => Promise<FeatureTreatments>;
  /** Whether the last answer came from the service itself, for metrics. It never rejects. */
  isServiceAnswering: () => Promise<boolean>;
  /**
   * Loads the treatments again, and tells the handlers about changes. Rejects if the service fails.
   */
  refreshFeatureTreatments: (
    features: typeof ALL_FEATURES | readonly (Feature | string)[],
  ) => Promise<void>;
  /**
   * Adds a handler for a feature's treatment, called with the first one and after every change.
   * With `ALL_FEATURES`, it's called for every feature. If a feature loses its treatment, the
   * handler gets "C".
   */
  addFeatureNotificationHandler: (featureName: string, handler: FeatureNotificationHandler) => void;
  removeFeatureNotificationHandler: (
    featureName: string,
    handler: FeatureNotificationHandler,
  ) => void;
  /** The features that have a treatment now. */
  getRegisteredFeatures: () => Feature[];
  canInvokeServiceCall: () => Promise<boolean>;
  /** Loads the treatments, and keeps them up to date from now on. */
  initFeatureUpdated: () => void;
  /** Data that the service keeps for the account. The application doesn't use its content. */
  getServiceOpaqueContext: () => Promise<string | undefined>;
}

/**
 * The interface to all gating logic. Start-up installs the handler, and this folder only forwards
 * calls.
 */
export type FeatureGateHandler = BetaAccessChecker &
  ProgramAccessChecker &
  FeatureAccessChecker &
  FeatureGateManager;
