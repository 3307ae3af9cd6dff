import type { Accessory } from './accessory';
import { Connectivity, type ConnectivityModule } from './connectivity';

export const IntegerFeatureList = { ExerciseProfile: 'ExerciseProfile' } as const;
export const FeatureList = IntegerFeatureList;

export const getBooleanState: ConnectivityModule['getBooleanState'] = (...args) =>
  Connectivity.getBooleanState(...args);

export const setBooleanState: ConnectivityModule['setBooleanState'] = (...args) =>
  Connectivity.setBooleanState(...args);

export const getIntState: ConnectivityModule['getIntState'] = (...args) =>
  Connectivity.getIntState(...args);

export const setIntState: ConnectivityModule['setIntState'] = (...args) =>
  Connectivity.setIntState(...args);

/**
 * Whether the broadcast is on. This and the next two functions reject when the firmware is too old
 * for it.
 */
export function getBleBroadcastingEnabled(accessory: Accessory): Promise<boolean> {
  return getBooleanState(accessory, 'BleHeartRateBroadcastEnabled');
}

export function setBleBroadcastingEnabled(accessory: Accessory, enabled: boolean): Promise<void> {
  return setBooleanState(accessory, 'BleHeartRateBroadcastEnabled', enabled);
}

export function getBleHeartRateBroadcastingPairedDevices(accessory: Accessory): Promise<number> {
  return getIntState(accessory, 'BleHeartRatePairedDevices');
}
