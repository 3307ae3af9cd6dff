/** A device as the alarm service names it. */
export class Endpoint {
  readonly deviceSerialNumber: string;
  readonly deviceType: string;
  readonly endpointId: string;

  constructor(deviceSerialNumber: string, deviceType: string) {
    this.deviceSerialNumber = deviceSerialNumber;
    this.deviceType = deviceType;
    this.endpointId = `${deviceSerialNumber}@${deviceType}`;
  }
}
