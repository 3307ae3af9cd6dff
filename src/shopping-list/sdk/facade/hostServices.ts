import { version as frameworkVersion } from 'react';

import { getPlatformName } from '#native';
import { createMetrics } from '#platform/metrics';
import { BuildInfo, buildSettings } from '#platform/utilities';

import type {
  AppInfoService,
  EnvironmentService,
  LocalizationService,
  MetricLogger,
} from '../configuration/hostServices';

const APP_NAME = 'Orvel';
const LOCALE = 'en_US';
const MARKETPLACE = 'US';

/** Every build says "prod", since there is only one list service. */
export const DEPLOYMENT_STAGE = 'prod';

const sdkMetrics = createMetrics({ serviceName: 'ShoppingListSdk' });

/** The retailer's main web host. */
export const getRetailerUrl = async () => buildSettings.get('shoppingListRetailerEndpoint');

export const AppInfoServiceImpl: AppInfoService = {
  APP_NAME,
  get APP_VERSION() {
    return BuildInfo.getApplicationVersion();
  },
  get OS() {
    return getPlatformName();
  },
  get OS_VERSION() {
    return BuildInfo.getOSVersion();
  },
  FRAMEWORK_VERSION: frameworkVersion,
  // The installation has no id of its own, so this is the same for everybody.
  getApplicationInstallIdAsync: async () => APP_NAME,
  getFrameworkVersionAsync: async () => frameworkVersion,
};

export const EnvironmentModule: EnvironmentService = {
  getDeviceModel: BuildInfo.getDeviceModel,
  getDeviceManufacturer: BuildInfo.getManufacturer,
  isMobileBetaBuild: () => false,
  isMobileDebugBuild: () => false,
  getDeploymentStageAsync: async () => DEPLOYMENT_STAGE,
  getPackageVersionAsync: async () => BuildInfo.getApplicationVersion(),
  getInitialIngressTime: () => 0,
};

export const LocalizationServiceImpl: LocalizationService = {
  getLocaleAsync: async () => LOCALE,
  getMarketplaceAsync: async () => MARKETPLACE,
  getMarketplaceBaseUrlAsync: getRetailerUrl,
  getMarketplaceInfoAsync: async () => ({
    id: MARKETPLACE,
    obfuscatedId: BuildInfo.getAppMarketplace(),
    secureBaseUrl: await getRetailerUrl(),
    supportedLocales: [LOCALE],
    primaryLocale: LOCALE,
  }),
};

export const MetricLoggerModule: MetricLogger = {
  count: (eventName) => sdkMetrics.recordCounter(eventName, 'Count'),
};
