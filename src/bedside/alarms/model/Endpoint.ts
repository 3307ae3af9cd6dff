import type { DeviceIdentifier } from '#native';

// Both are plain text. As the clients take them in different orders, a swap must not compile.
export type SerialNumber = string & { readonly kind: 'serial number' };
export type DeviceType = string & { readonly kind: 'device type' };

/** A device as the alarm service names it. */
export class Endpoint {
  readonly deviceSerialNumber: SerialNumber;
  readonly deviceType: DeviceType;
  readonly endpointId: string;

  constructor(deviceSerialNumber: string, deviceType: string) {
    // oxlint-disable typescript/no-unsafe-type-assertion -- Here alone the two get their kinds.
    this.deviceSerialNumber = deviceSerialNumber as SerialNumber;
    this.deviceType = deviceType as DeviceType;
    // oxlint-enable typescript/no-unsafe-type-assertion
    this.endpointId = `${deviceSerialNumber}@${deviceType}`;
  }

  static of({ identifier, namespace }: DeviceIdentifier): Endpoint {
    return new Endpoint(identifier, namespace);
  }
}
