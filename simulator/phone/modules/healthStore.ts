import type { HealthStoreModule } from '#native';
import { simulatedState } from '#simulator/state';

import { createSystemPrompt } from '../bridge/createSystemPrompt';
import { nativeError } from '../bridge/nativeError';
import { simulateModule } from '../bridge/simulateModule';
import { platform } from './platform';

const requested = simulatedState('phone.healthStore.requested', () => false);

const prompt = createSystemPrompt<null, boolean>('healthStorePrompt');

const isAvailable = () => platform.current().name === 'ios';

simulateModule<HealthStoreModule>('ThirdPartyHealthDataModule', {
  isOSFitnessDataModuleAvailable: async () => isAvailable(),
  async requestOSFitnessDataAccess() {
    if (!isAvailable()) throw nativeError('UNSUPPORTED');
    // An iPhone asks once, and never tells the application the answer.
    if (requested.get()) return;
    await prompt.ask(null);
    requested.set(true);
  },
});

/** The phone's health store, which only iOS has. */
export const healthStore = {
  wasAccessRequested: () => requested.get(),
  prompt: prompt.controls,
};
