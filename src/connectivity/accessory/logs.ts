import { createLogger } from '#platform/utilities';

export const storageLog = createLogger('AccessoryStorage');
export const connectivityLog = createLogger('BluetoothConnectivity');
