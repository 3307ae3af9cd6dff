import { NativeThirdPartyHealthData, type HealthStoreModule } from '#native';
import { createMetrics } from '#platform/metrics';

const { timedFunctionAsync } = createMetrics({
  serviceName: 'ThirdPartyHealthDataModule',
  pivots: ['HasDevice_*'],
  metrics: {
    isOSFitnessDataModuleAvailable: ['ExecutionTime'],
    requestOSFitnessDataAccess: ['ExecutionTime'],
  },
});

/** The health store of the phone's operating system. */
export const ThirdPartyHealthDataModule: HealthStoreModule = {
  isOSFitnessDataModuleAvailable: timedFunctionAsync('isOSFitnessDataModuleAvailable')(async () =>
    NativeThirdPartyHealthData.isOSFitnessDataModuleAvailable(),
  ),
  requestOSFitnessDataAccess: timedFunctionAsync('requestOSFitnessDataAccess')(async () =>
    NativeThirdPartyHealthData.requestOSFitnessDataAccess(),
  ),
};
