import type { NetworkEvents, NetworkModule, NetworkStatus } from '#native';
import { simulatedState } from '#simulator/state';

import { simulateModule } from '../bridge/simulateModule';

const online = simulatedState('phone.network', () => true);

function currentStatus(): NetworkStatus {
  return { type: online.get() ? 'wifi' : 'none', isInternetReachable: online.get() };
}

const { emit } = simulateModule<NetworkModule, NetworkEvents>('Network', {
  getStatus: async () => currentStatus(),
});

function setOnline(next: boolean) {
  if (next === online.get()) return;
  online.set(next);
  emit('change', currentStatus());
}

export const network = {
  isOnline: () => online.get(),
  /** Makes requests fail from now on, including those that are under way. */
  goOffline: () => setOnline(false),
  goOnline: () => setOnline(true),
};
