import type { DeviceIdentifier } from '#native';

import { stringifyDeviceIdentifier } from './stringifyDeviceIdentifier';

/**
 * Creates a value for each device when it's first needed, and returns the same one from then on.
 */
export function oncePerDevice<Value extends object>(
  create: (device: DeviceIdentifier) => Value,
): (device: DeviceIdentifier) => Value {
  const values = new Map<string, Value>();

  return (device) => {
    const key = stringifyDeviceIdentifier(device);
    const value = values.get(key) ?? create(device);
    values.set(key, value);
    return value;
  };
}
