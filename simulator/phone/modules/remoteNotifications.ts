import type { RemoteNotificationModule } from '#native';
import { simulatedState } from '#simulator/state';

import { simulateModule } from '../bridge/simulateModule';

const endpointId = simulatedState<string | null>('phone.pushEndpoint', () => 'simulated-endpoint');
const hasOperation = simulatedState('phone.pushEndpoint.hasOperation', () => true);

simulateModule<RemoteNotificationModule>('RemoteNotificationModule', {
  get getEndpointId() {
    return hasOperation.get() ? async () => endpointId.get() : undefined;
  },
});

export const remoteNotifications = {
  endpointId: () => endpointId.get(),
  /** Null or an empty text, for a phone that hasn't registered yet. */
  setEndpointId: (id: string | null) => endpointId.set(id),

  hasGetEndpointId: () => hasOperation.get(),
  /** False makes it a native shell that lacks the operation. */
  setHasGetEndpointId: (hasIt: boolean) => hasOperation.set(hasIt),
};
