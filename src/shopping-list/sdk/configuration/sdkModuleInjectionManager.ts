import { createCustomError } from '#platform/utilities';

import type {
  AppInfoService,
  EnvironmentService,
  LocalizationService,
  MetricLogger,
  SdkConfiguration,
} from './hostServices';

const SdkNotConfiguredError = createCustomError('SdkNotConfiguredError');

/** A place for one thing that the application gives the SDK. */
function createPlace<Content>(name: string) {
  let held: Content | undefined;
  return {
    set(content: Content) {
      held = content;
    },
    get(): Content {
      if (held) return held;
      throw new SdkNotConfiguredError(`The list SDK has no ${name} yet.`);
    },
  };
}

const appInfo = createPlace<AppInfoService>('application information');
const environment = createPlace<EnvironmentService>('environment');
const metricLogger = createPlace<MetricLogger>('metric logger');
const localization = createPlace<LocalizationService>('localisation');
const configuration = createPlace<SdkConfiguration>('configuration');

/** What the SDK knows of the application around it. It's filled before anything else is asked. */
export const sdkModuleInjectionManager = {
  setAppInfoService: appInfo.set,
  setEnvironmentService: environment.set,
  setMetricLoggerModuleService: metricLogger.set,
  setLocalizationModuleService: localization.set,
  setSDKConfig: configuration.set,

  getAppInfoService: appInfo.get,
  getEnvironmentService: environment.get,
  getMetricLoggerModuleService: metricLogger.get,
  getLocalizationModuleService: localization.get,
  getSDKConfig: configuration.get,
};
