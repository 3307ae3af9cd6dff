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

/** For the devices that aren't on Bluetooth. The band's status stands in the store. */
export const connectionStatusProvider = {
  /** "Unknown" until a registered API reports on the device. */
  getConnectionStatus: gateway.query,

  registerConnectionStatusApi(api: ConnectionStatusApi): void {
    gateway.registerImplementation({
      name: 'ConnectionStatusApi',
      canHandle: (device) => api.canHandle(device),
      query: (device) => api.getConnectionStatus(device),
    });
  },
};
