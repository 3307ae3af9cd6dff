import { Dimensions } from 'react-native';
import { v4 as uuid } from 'uuid';

import { Authentication } from '#platform/authentication';
import { buildSettings } from '#platform/utilities';

import { sdkModuleInjectionManager } from '../configuration/sdkModuleInjectionManager';
import {
  AppInfoServiceImpl,
  EnvironmentModule,
  LocalizationServiceImpl,
  MetricLoggerModule,
  DEPLOYMENT_STAGE,
  getRetailerUrl,
} from './hostServices';

/** Fills the SDK with the application's services and settings. */
export function configureSDKModuleManager(): void {
  const { height, width } = Dimensions.get('window');

  sdkModuleInjectionManager.setAppInfoService(AppInfoServiceImpl);
  sdkModuleInjectionManager.setEnvironmentService(EnvironmentModule);
  sdkModuleInjectionManager.setMetricLoggerModuleService(MetricLoggerModule);
  sdkModuleInjectionManager.setLocalizationModuleService(LocalizationServiceImpl);
  sdkModuleInjectionManager.setSDKConfig({
    getBaseUrl: async () => `${buildSettings.get('shoppingListEndpoint')}/`,
    getCorvaneBaseUrl: getRetailerUrl,
    debug: false,
    configuredStage: async () => DEPLOYMENT_STAGE,
    authTokenGetter: Authentication.getAccessToken,
    sessionData: {
      screenHeight: height,
      screenWidth: width,
      sessionId: uuid(),
      sessionStartTime: Date.now(),
    },
  });
}
