import type { DeviceIdentifier } from '#native';

/** Two identifiers mean the same device exactly when these texts are equal. */
export function stringifyDeviceIdentifier({ namespace, identifier }: DeviceIdentifier): string {
  return `{ namespace: ${namespace}, identifier: ${identifier} }`;
}
