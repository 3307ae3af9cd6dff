// How the phone brings a bedside device into a Wi-Fi. It has one set-up at a time.

import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';
import type { OpenText } from '../openText';

/** The `code` of the error that a call of this module rejects with. Its message may quote the call. */
export type NocturoSetupCallErrorCode =
  /** Also when the person has refused the permission. */
  | 'BLUETOOTH_UNAVAILABLE'
  /** No device is connected any more. */
  | 'NOT_CONNECTED'
  /** The call before is still running. */
  | 'BUSY'
  | 'UNKNOWN_ERROR';

export interface NocturoYVSNativeModuleContract {
  /** Looks for devices in set-up mode, and reports them until one is chosen. */
  discoverDevices(): Promise<void>;
  /**
   * Connects to a device, by the two values of one report. The connected one, chosen again, looks
   * anew for networks.
   */
  chooseDevice(productIndex: number, deviceIdentity: string): Promise<void>;
  /** Sends the connected device into a Wi-Fi. For a configured network the key may be empty. */
  provisionDevice(
    ssid: string,
    networkKey: string,
    keyManagement: string,
    isSavePasswordEnabled: boolean,
  ): Promise<void>;
}

export const NocturoYVSNativeModule =
  nativeModule<NocturoYVSNativeModuleContract>('NocturoYVSNativeModule');

/** The payload of each is JSON text, of the types below. */
export const NocturoSetupEvent = {
  /** `NativeDiscoveredDevices`, every other second, in any order. */
  DISCOVERED_DEVICES: 'NocturoDiscoveredDevices',
  /** `NativeProvisioningDetails`, once a device is connected and after each new look for networks. */
  PROVISIONING_DETAILS: 'NocturoProvisioningDetails',
  /** `NativeSetupError<SetupFailureCode>`. The device isn't connected any more. */
  SETUP_FAILURE: 'NocturoSetupFailure',
  /** `NativeSetupError<WifiConnectionErrorCode>`. The device stays connected, for another try. */
  WIFI_CONNECTION_ERROR: 'NocturoWifiConnectionError',
  /** The device is in the Wi-Fi, and has left set-up mode. */
  SETUP_COMPLETE: 'NocturoSetupComplete',
  /** Nothing is under way. */
  IDLE: 'NocturoIdle',
  IN_PROGRESS: 'NocturoInProgress',
} as const;
export type NocturoSetupEventName = (typeof NocturoSetupEvent)[keyof typeof NocturoSetupEvent];
export type NocturoSetupEvents = Record<NocturoSetupEventName, string>;

export interface NativeDiscoveredDevices {
  discoveredDevices: {
    advertisedName: string;
    /** Both hold for this report: in the next, an index may be another device's. */
    deviceIdentity: string;
    productIndex: number;
  }[];
}

export interface NativeWifiNetwork {
  /** Empty for a hidden network. Two networks may share one. */
  ssid: string;
  /** "NONE" for an open network. */
  keyManagement: OpenText<'NONE' | 'WPA_PSK' | 'WEP'>;
  /** As the device has measured it, in dBm. */
  signalStrength: number;
}

export interface NativeProvisioningDetails {
  /** The networks whose password the account has saved. */
  configuredNetworks: NativeWifiNetwork[];
  unrecognizedNetworks: NativeWifiNetwork[];
  deviceDetails?: { deviceSerialNumber?: string };
}

export type SetupFailureCode =
  /** The index and the identity don't belong together, or the device has gone. */
  | 'DEVICE_NOT_FOUND'
  | 'CONNECTION_LOST'
  /** Somebody else has it. */
  | 'DEVICE_REFUSED'
  | 'UNKNOWN_ERROR';

export type WifiConnectionErrorCode =
  | 'WRONG_PASSWORD'
  | 'NETWORK_NOT_FOUND'
  /** The device is in the Wi-Fi, but finds no way out. */
  | 'NO_INTERNET'
  | 'UNKNOWN_ERROR';

export interface NativeSetupError<Code extends string> {
  errorCode: OpenText<Code>;
}

/** Listens to one of the module's events, whose text the listener parses. */
export const onNocturoSetupEvent = (
  name: NocturoSetupEventName,
  listener: (json: string) => void,
) => nativeEvent('NocturoYVSNativeModule', name, v.string())(listener);
