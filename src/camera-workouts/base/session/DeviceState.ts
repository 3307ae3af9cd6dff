export interface DeviceState {
  isCharging(): Promise<boolean>;
  /** In percent. */
  getBatteryLevel(): Promise<number>;
  dispose(): void;
}
