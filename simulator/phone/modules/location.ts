import type { LocationModule } from '#native';
import { simulatedState } from '#simulator/state';

import { simulateModule } from '../bridge/simulateModule';

const enabled = simulatedState('phone.location.enabled', () => true);
const authorized = simulatedState('phone.location.authorized', () => true);

simulateModule<LocationModule>('Location', {
  isLocationEnabled: async () => enabled.get(),
  isLocationAuthorized: async () => authorized.get(),
});

export const location = {
  isEnabled: () => enabled.get(),
  setEnabled: (isEnabled: boolean) => enabled.set(isEnabled),
  isAuthorized: () => authorized.get(),
  setAuthorized: (isAuthorized: boolean) => authorized.set(isAuthorized),
};
