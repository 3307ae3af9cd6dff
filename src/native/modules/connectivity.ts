import { nativeModule } from '../nativeModule';
import type {
  Accessory,
  AccessorySessionStatus,
  AccessoryStatus,
  DeviceConfiguration,
  DeviceInformation,
  FirmwareInformation,
  SupportedFirmwareVersions,
} from './accessory';
import type { LiveFitnessCategory } from './connectivityEvent';

/** The `code` of the error that an operation of the module rejects with. */
export type ConnectivityErrorCode =
  | 'BLUETOOTH_OFF'
  | 'PERMISSION_DENIED'
  /** The phone knows no such band, or has no bond with it. */
  | 'UNKNOWN_ACCESSORY'
  | 'OUT_OF_REACH'
  | 'BOND_DECLINED'
  | 'NOT_CONNECTED'
  /** The band's model or firmware lacks the function. */
  | 'UNSUPPORTED'
  | 'INVALID_VALUE'
  | 'BATTERY_TOO_LOW'
  | 'NO_UPDATE_AVAILABLE'
  | 'NETWORK_ERROR'
  | 'NOT_LOGGED_IN'
  | 'UNKNOWN_ERROR';

export type BooleanStateName =
  | 'AudioCaptureIntended'
  | 'AudioCaptureOngoing'
  | 'ExternalMicrophoneEnabled'
  | 'MessageAccessProfileConnected'
  | 'SayraSupportEnabled'
  | 'BleHeartRateBroadcastEnabled';

export type IntegerStateName =
  /**
   * 0, or the sum of the reasons against it: 1 muted, 2 battery nearly empty, 4 storage full, 8 not worn,
   * 16 wearer asleep, 32 audio being deleted.
   */
  | 'AudioCapturePossible'
  /** Only developers are shown it. What its numbers mean is the band's own. */
  | 'BiomarkerCadence'
  /** What the band has to expect: 0 no workout, 1 strength, 2 irregular, 3 low cadence, 4 cycling. */
  | 'ExerciseProfile'
  /** How many devices have paired with the heart-rate broadcast. */
  | 'BleHeartRatePairedDevices';

export interface WriteOptions {
  /** Writes the value even if the band is known to hold it. */
  forceUpdate?: boolean;
  /** Accepts the value while the band is away, and delivers it at the next connection. */
  deliverOnReconnect?: boolean;
}

/** The phone's Bluetooth and its bands. What takes a while is reported by connectivity events. */
export interface ConnectivityModule {
  /** Whether Bluetooth is on. Android is judged by this answer, iOS by the next. */
  isBluetoothEnabled(): Promise<boolean>;
  isBluetoothAndLEEnabled(): Promise<boolean>;
  /** On iOS: whether the person has allowed the application to use Bluetooth. */
  isBluetoothAuthorized(): Promise<boolean>;

  // Pairing, in its order: scan, bond, connect, and link to the account once there are keys.
  startScan(): Promise<void>;
  cancelScan(): Promise<void>;
  clearAccessoryKeys(accessory: Accessory): Promise<void>;
  /** With null, which only iOS takes, the person chooses one. */
  bondAccessory(accessory: Accessory | null): Promise<Accessory>;
  connectAccessory(accessory: Accessory): Promise<void>;
  linkAccessory(accessory: Accessory): Promise<void>;
  /** The application is ready for the events of its stored band. */
  onShellReady(accessory: Accessory): Promise<void>;

  /** Nobody calls it yet. */
  resetConnection(accessory: Accessory): Promise<void>;
  disconnectAccessory(accessory: Accessory): Promise<void>;
  unlinkAccessory(accessory: Accessory): Promise<void>;
  unbondAccessory(accessory: Accessory): Promise<void>;
  /** Takes the band off the account. That needs the network, but not the band. */
  deregisterDevice(accessory: Accessory): Promise<void>;

  // Android's companion devices: where a phone has them, bonding a band makes it one.
  supportsCompanionDevicePairing(): Promise<boolean>;
  isCompanionDevice(accessory: Accessory): Promise<boolean>;
  removeCompanionDeviceIfSupported(accessory: Accessory): Promise<void>;

  // These are answered by the phone, connected or not.
  getBondedDevices(): Promise<{ name: string }[]>;
  getConnectedAccessories(): Promise<Accessory[]>;
  getAccessoryStatus(accessory: Accessory): Promise<AccessoryStatus>;
  getAccessorySessionStatus(accessory: Accessory): Promise<AccessorySessionStatus>;
  /**
   * The firmware that this build can work with, both ends included. Onboarding updates a band that is
   * outside, and a newer one has the application look for its own update.
   */
  getSupportedFirmwareVersions(deviceType: string): Promise<SupportedFirmwareVersions>;
  toLogString(value: unknown): Promise<string>;

  // All that follows is answered by the band, and rejects when that isn't connected.
  getDeviceInformation(accessory: Accessory): Promise<DeviceInformation>;
  getDeviceConfiguration(accessory: Accessory): Promise<DeviceConfiguration>;
  getFirmwareInformation(accessory: Accessory): Promise<FirmwareInformation>;
  /** The records that the band still holds: Base64, one text for each batch. */
  getAllFitnessData(accessory: Accessory): Promise<string[]>;

  checkForAvailableDeviceFirmwareUpdate(accessory: Accessory): Promise<FirmwareInformation | null>;
  /** Settles once the transfer has begun. */
  performOnDemandDeviceFirmwareUpdate(accessory: Accessory): Promise<void>;

  /** The band streams for a minute after the latest start. */
  startLiveFitnessData(accessory: Accessory, categories: LiveFitnessCategory[]): Promise<void>;
  stopLiveFitnessData(accessory: Accessory, categories: LiveFitnessCategory[]): Promise<void>;

  /**
   * Base64 of the feature's settings record, header and payload, as `bandSettings.proto` has them. Null if
   * the band has none.
   */
  getAccessorySetting(accessory: Accessory, feature: number): Promise<string | null>;
  /** Replaces the record of its feature; a user profile only the fields that it carries. */
  setAccessorySetting(accessory: Accessory, record: string, options: WriteOptions): Promise<void>;

  getBooleanState(accessory: Accessory, name: BooleanStateName): Promise<boolean>;
  setBooleanState(accessory: Accessory, name: BooleanStateName, value: boolean): Promise<void>;
  getIntState(accessory: Accessory, name: IntegerStateName): Promise<number>;
  /** False when the band doesn't accept the value. */
  setIntState(
    accessory: Accessory,
    name: IntegerStateName,
    value: number,
    options: WriteOptions,
  ): Promise<boolean>;
  /** Forgets the devices that have paired with the band's heart-rate broadcast. */
  clearBleHeartRateBroadcastPairing(accessory: Accessory): Promise<void>;
}

export const Connectivity = nativeModule<ConnectivityModule>('Connectivity');

export interface ConnectivityMetricsModule {
  recordDuration(service: string, method: string, milliseconds: number): void;
}

export const ConnectivityMetrics = nativeModule<ConnectivityMetricsModule>('ConnectivityMetrics');
