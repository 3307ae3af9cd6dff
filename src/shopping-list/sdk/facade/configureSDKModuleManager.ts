import { Dimensions } from 'react-native';
import { v4 as uuid } from 'uuid';

import { Authentication } from '#platform/authentication';
import { buildSettings } from '#platform/utilities';

import { sdkModuleInjectionManager } from '../configuration/sdkModuleInjectionManager';
import {
  createAppInfoService,
  createEnvironment,
  createLocalization,
  createMetricLogger,
  DEPLOYMENT_STAGE,
  getRetailerUrl,
} from './hostServices';

/** Fills the SDK with the application's services and settings. */
export function configureSDKModuleManager(): void {
  const { height, width } = Dimensions.get('window');

  sdkModuleInjectionManager.setAppInfoService(createAppInfoService());
  sdkModuleInjectionManager.setEnvironmentService(createEnvironment());
  sdkModuleInjectionManager.setMetricLoggerModuleService(createMetricLogger());
  sdkModuleInjectionManager.setLocalizationModuleService(createLocalization());
  sdkModuleInjectionManager.setSDKConfig({
    shouldPersist: false,
    getBaseUrl: async () => buildSettings.get('shoppingListEndpoint'),
    getCorvaneBaseUrl: getRetailerUrl,
    debug: false,
    configuredStage: async () => DEPLOYMENT_STAGE,
    reducers: {},
    authTokenGetter: Authentication.getAccessToken,
    sessionData: {
      screenHeight: height,
      screenWidth: width,
      sessionId: uuid(),
      sessionStartTime: Date.now(),
    },
  });
}
