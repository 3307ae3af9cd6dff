// The account's devices, which are bands and the bedside device.

import { nativeModule } from '../nativeModule';

/** The `code` of the error that an operation of these modules rejects with. */
export type DeviceErrorCode =
  | 'NETWORK_ERROR'
  | 'NOT_LOGGED_IN'
  | 'UNKNOWN_DEVICE'
  | 'UNKNOWN_ERROR';

export interface DeviceIdentifier {
  /**
   * The model's device type id: "C5VJ8R3NZ6HGDE" is the band without a screen, "B7QK4M2XW9TPLN" the one
   * with a screen, "D9WT2L7PXK4MQS" the bedside device.
   */
  namespace: string;
  /** The serial number. */
  identifier: string;
}

/** The fields of a `DeviceIdentifier`, as some modules name them. */
export interface DeviceTypeAndSerial {
  deviceType: string;
  serialNumber: string;
}

/**
 * Capabilities that differ between the bands' models. The application also asks for:
 * - "Fitness.HandleTotalActivityScoreGoals": a band that shows the activity goal, which can then be
 * changed.
 * - "Bedside": the bedside device.
 * - "Accessibility.Captions.SayraCaptions": a bedside device that can show what the assistant says.
 */
export type BandCapability =
  | 'BatteryLevel'
  | 'HapticFeedback'
  | 'LiveFitnessData'
  | 'MediaControls'
  | 'PhoneCalls'
  | 'TextMessageForwarding'
  | 'ToneAnalysis';

export interface DeviceRecord extends DeviceIdentifier {
  capabilities: string[];
}

export interface DeviceDetails {
  /** The device's id for the services. */
  deviceAccountId: string;
  deviceSoftwareVersion: string;
}

export interface DeviceInformationStoreModule {
  /** The account's devices, as last known. */
  getDevices(): Promise<DeviceRecord[]>;
  /** Loads the devices from the service, and returns them. This needs the network. */
  refreshAndGetDevices(): Promise<DeviceRecord[]>;
  getDeviceDetails(device: DeviceIdentifier): Promise<DeviceDetails>;
}

export interface DeviceDiscoveryModule {
  /** Adds a device that has just been set up to the account. */
  reportDiscovery(device: DeviceIdentifier): Promise<{ deviceDetails: Partial<DeviceDetails> }>;
}

export interface DeviceCapabilitiesModule {
  /** The account's devices that have this capability. */
  getDevicesWithCapability(capability: string): Promise<DeviceTypeAndSerial[]>;
  supportsCapabilityForDevice(device: DeviceTypeAndSerial, capability: string): Promise<boolean>;
}

export interface WifiDeviceInformation {
  id: string;
  /**
   * The device's features. "connectivity" has the property "reachability", which is "OK" or
   * "UNREACHABLE".
   */
  features?: { name: string; properties?: { name: string; value?: { value?: string } }[] }[];
}

export interface DeviceAccessModuleContract {
  getWifiDeviceInformation(device: DeviceTypeAndSerial): Promise<WifiDeviceInformation>;
}

export const NativeDeviceInformationStore =
  nativeModule<DeviceInformationStoreModule>('DeviceInformationStore');
export const NativeDeviceDiscovery = nativeModule<DeviceDiscoveryModule>('DeviceDiscovery');
export const NativeDeviceCapabilities =
  nativeModule<DeviceCapabilitiesModule>('DeviceCapabilities');
export const NativeDeviceAccess = nativeModule<DeviceAccessModuleContract>('DeviceAccess');
