import type { Observable } from 'rxjs';

import type { DeviceIdentifier } from '#native';

import { createDeviceQueryGateway } from './createDeviceQueryGateway';

export interface ConnectionStatus {
  status: 'Unknown' | 'Connected' | 'Disconnected' | 'PhoneOffline';
}

export interface ConnectionStatusApi {
  canHandle(device: DeviceIdentifier): boolean;
  getConnectionStatus(device: DeviceIdentifier): Observable<ConnectionStatus>;
}

const gateway = createDeviceQueryGateway<ConnectionStatus>('ConnectionStatus', {
  status: 'Unknown',
});

/** The status of devices that aren't on Bluetooth. The band's status is in the store. */
export const connectionStatusProvider = {
  /** The status of a device. It's "Unknown" until a registered API reports on it. */
  getConnectionStatus: gateway.query,

  registerConnectionStatusApi(api: ConnectionStatusApi): void {
    gateway.registerImplementation({
      name: 'ConnectionStatusApi',
      canHandle: (device) => api.canHandle(device),
      query: (device) => api.getConnectionStatus(device),
    });
  },
};
