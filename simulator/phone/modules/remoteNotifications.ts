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
  /** Sets the phone's endpoint id. A phone that hasn't registered yet has null or an empty text. */
  setEndpointId: (id: string | null) => endpointId.set(id),

  hasGetEndpointId: () => hasOperation.get(),
  /** With false, the native shell lacks the operation. */
  setHasGetEndpointId: (hasIt: boolean) => hasOperation.set(hasIt),
};
