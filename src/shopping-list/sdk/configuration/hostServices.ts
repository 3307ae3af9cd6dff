export interface SdkConfiguration {
  /** The list service's address, up to "api/". */
  getBaseUrl: () => Promise<string>;
  /** The retailer's web host, for shopping metadata. */
  getCorvaneBaseUrl: () => Promise<string>;
  /** Whether each action is logged. */
  debug: boolean;
  configuredStage: () => Promise<string>;
  authTokenGetter: () => Promise<string>;
  sessionData: {
    screenHeight: number;
    screenWidth: number;
    sessionId: string;
    /** The session's start, in epoch milliseconds. */
    sessionStartTime: number;
  };
  /** Further headers for the list service. */
  httpHeadersDelegationHandler?: () => Promise<Record<string, string>>;
}

export interface AppInfoService {
  APP_NAME: string;
  APP_VERSION: string;
  OS: string;
  OS_VERSION: string;
  FRAMEWORK_VERSION: string;
  getApplicationInstallIdAsync: () => Promise<string>;
  getFrameworkVersionAsync: () => Promise<string>;
}

export interface EnvironmentService {
  getDeviceModel: () => string;
  getDeviceManufacturer: () => string;
  isMobileBetaBuild: () => boolean;
  isMobileDebugBuild: () => boolean;
  getDeploymentStageAsync: () => Promise<string>;
  getPackageVersionAsync: () => Promise<string>;
  getInitialIngressTime: () => number;
}

export interface MarketplaceInfo {
  id: string;
  obfuscatedId: string;
  secureBaseUrl: string;
  supportedLocales: string[];
  primaryLocale: string;
}

export interface LocalizationService {
  getLocaleAsync: () => Promise<string>;
  getMarketplaceAsync: () => Promise<string>;
  getMarketplaceBaseUrlAsync: () => Promise<string>;
  getMarketplaceInfoAsync: () => Promise<MarketplaceInfo>;
}

export interface MetricLogger {
  /** Counts one event in the maker's own metrics. */
  count: (eventName: string) => void;
}
