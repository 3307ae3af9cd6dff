import type { DeviceIdentifier } from '#native';

/** A text for a device. Two identifiers mean the same device exactly if their texts are equal. */
export function stringifyDeviceIdentifier({ namespace, identifier }: DeviceIdentifier): string {
  return `{ namespace: ${namespace}, identifier: ${identifier} }`;
}
