import type { DeviceIdentifier } from '#native';

// These two types are both texts. Clients take them in different orders, so a swap must not
// compile.
export type SerialNumber = string & { readonly kind: 'serial number' };
export type DeviceType = string & { readonly kind: 'device type' };

/** A device in the form that the alarm service uses. */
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
