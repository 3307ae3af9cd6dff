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
  /** The phone doesn't know this band, or isn't bonded with it. */
  | 'UNKNOWN_ACCESSORY'
  | 'OUT_OF_REACH'
  | 'BOND_DECLINED'
  | 'NOT_CONNECTED'
  /** The band's model or firmware doesn't have this function. */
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
   * Whether audio can be captured: 0, or the sum of the reasons against it. These are 1 for muted,
   * 2 for a nearly empty battery, 4 for full storage, 8 for not worn, 16 for a sleeping wearer, and
   * 32 while audio is being deleted.
   */
  | 'AudioCapturePossible'
  /** Only developers' pages show this. The meaning of its numbers is up to the band. */
  | 'BiomarkerCadence'
  /**
   * The type of exercise that the band should expect: 0 for no workout, 1 for strength, 2 for
   * irregular, 3 for low cadence, and 4 for cycling.
   */
  | 'ExerciseProfile'
  /** The number of devices that have paired with the heart-rate broadcast. */
  | 'BleHeartRatePairedDevices';

export interface WriteOptions {
  /** Whether to write the value even if the band has it already. */
  forceUpdate?: boolean;
  /**
   * Whether to accept the value while the band is disconnected, and write it at the next
   * connection.
   */
  deliverOnReconnect?: boolean;
}

/**
 * The phone's Bluetooth and its bands. Results of longer operations are reported as connectivity
 * events.
 */
export interface ConnectivityModule {
  /**
   * Whether Bluetooth is on. Both systems are asked. At a start, iOS only tells a moment later, so the
   * answer waits for that. Until the person has allowed the application to use Bluetooth, iOS doesn't
   * tell at all. These functions then answer true, and don't make iOS ask.
   */
  isBluetoothEnabled(): Promise<boolean>;
  isBluetoothAndLEEnabled(): Promise<boolean>;
  /**
   * Whether the person has allowed the application to use Bluetooth, on iOS. The first call makes iOS
   * ask, and settles with the answer. Until then, the phone's settings have no switch for it.
   */
  isBluetoothAuthorized(): Promise<boolean>;

  // The functions for pairing, in their order: scan, bond, connect, and link to the account when
  // there are keys.
  startScan(): Promise<void>;
  cancelScan(): Promise<void>;
  clearAccessoryKeys(accessory: Accessory): Promise<void>;
  /** Bonds with a band. With null, which only works on iOS, the person chooses one. */
  bondAccessory(accessory: Accessory | null): Promise<Accessory>;
  connectAccessory(accessory: Accessory): Promise<void>;
  linkAccessory(accessory: Accessory): Promise<void>;
  /**
   * Says that the application is ready for the events of its stored band. If it's connected, the phone
   * reports its information and its microphone's state, as after each connection.
   */
  onShellReady(accessory: Accessory): Promise<void>;

  /** Resets the connection. Nobody calls it yet. */
  resetConnection(accessory: Accessory): Promise<void>;
  disconnectAccessory(accessory: Accessory): Promise<void>;
  unlinkAccessory(accessory: Accessory): Promise<void>;
  unbondAccessory(accessory: Accessory): Promise<void>;
  /** Removes the band from the account. This needs the network, but not the band. */
  deregisterDevice(accessory: Accessory): Promise<void>;

  // Whether the phone has Android's companion devices. If it does, a band becomes one by bonding.
  supportsCompanionDevicePairing(): Promise<boolean>;
  isCompanionDevice(accessory: Accessory): Promise<boolean>;
  removeCompanionDeviceIfSupported(accessory: Accessory): Promise<void>;

  // The phone answers the following functions, even if the band is disconnected.
  getBondedDevices(): Promise<{ name: string }[]>;
  getConnectedAccessories(): Promise<Accessory[]>;
  getAccessoryStatus(accessory: Accessory): Promise<AccessoryStatus>;
  getAccessorySessionStatus(accessory: Accessory): Promise<AccessorySessionStatus>;
  /**
   * The range of firmware versions with which this build works, including both ends. Onboarding
   * updates bands with other versions. If the version is newer, the application looks for its own
   * update.
   */
  getSupportedFirmwareVersions(deviceType: string): Promise<SupportedFirmwareVersions>;
  toLogString(value: unknown): Promise<string>;

  // The band answers all of the following functions. They reject when it isn't connected.
  getDeviceInformation(accessory: Accessory): Promise<DeviceInformation>;
  getDeviceConfiguration(accessory: Accessory): Promise<DeviceConfiguration>;
  getFirmwareInformation(accessory: Accessory): Promise<FirmwareInformation>;
  /** The records that are still on the band, with a Base64 text for each batch. */
  getAllFitnessData(accessory: Accessory): Promise<string[]>;

  checkForAvailableDeviceFirmwareUpdate(accessory: Accessory): Promise<FirmwareInformation | null>;
  /**
   * Starts a firmware update. Settles when the transfer has begun. Its events are
   * "FirmwareUpdateStatusEvent": "InProgress" at least once, and "Completed" when the band has the
   * whole file. Only after that, the band disconnects, restarts with the new firmware, and is
   * connected again by the phone.
   */
  performOnDemandDeviceFirmwareUpdate(accessory: Accessory): Promise<void>;

  /** Starts the band's live stream, which ends a minute after the latest call. */
  startLiveFitnessData(accessory: Accessory, categories: LiveFitnessCategory[]): Promise<void>;
  stopLiveFitnessData(accessory: Accessory, categories: LiveFitnessCategory[]): Promise<void>;

  /**
   * Reads a setting. The result is the record's header and payload in Base64, as in
   * `bandSettings.proto`. Null if the band doesn't have the setting.
   */
  getAccessorySetting(accessory: Accessory, feature: number): Promise<string | null>;
  /**
   * Writes a setting. It replaces the feature's record, but a user profile only replaces the fields
   * that it contains.
   */
  setAccessorySetting(accessory: Accessory, record: string, options: WriteOptions): Promise<void>;

  getBooleanState(accessory: Accessory, name: BooleanStateName): Promise<boolean>;
  setBooleanState(accessory: Accessory, name: BooleanStateName, value: boolean): Promise<void>;
  getIntState(accessory: Accessory, name: IntegerStateName): Promise<number>;
  /** Writes a state. False when the band doesn't accept the value. */
  setIntState(
    accessory: Accessory,
    name: IntegerStateName,
    value: number,
    options: WriteOptions,
  ): Promise<boolean>;
  /** Removes all devices that have paired with the band's heart-rate broadcast. */
  clearBleHeartRateBroadcastPairing(accessory: Accessory): Promise<void>;
}

export const Connectivity = nativeModule<ConnectivityModule>('Connectivity');

export interface ConnectivityMetricsModule {
  recordDuration(service: string, method: string, milliseconds: number): void;
}

export const ConnectivityMetrics = nativeModule<ConnectivityMetricsModule>('ConnectivityMetrics');
