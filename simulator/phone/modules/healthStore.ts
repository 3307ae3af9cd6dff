import type { HealthStoreModule } from '#native';
import { simulatedState } from '#simulator/state';

import { nativeError } from '../bridge/nativeError';
import { simulateModule } from '../bridge/simulateModule';
import { platform } from './platform';

const requested = simulatedState('phone.healthStore.requested', () => false);

const isAvailable = () => platform.current().name === 'ios';

simulateModule<HealthStoreModule>('ThirdPartyHealthDataModule', {
  isOSFitnessDataModuleAvailable: async () => isAvailable(),
  async requestOSFitnessDataAccess() {
    if (!isAvailable()) throw nativeError('UNSUPPORTED');
    requested.set(true);
  },
});

/** The phone's health store, which only iOS has. */
export const healthStore = {
  wasAccessRequested: () => requested.get(),
};
