// Connects a bedside device to a Wi-Fi network. There's only one set-up at a time.

import * as v from 'valibot';

import { nativeEvent } from '../nativeEvent';
import { nativeModule } from '../nativeModule';
import type { OpenText } from '../openText';

/**
 * The `code` of the error with which a call of this module rejects. The error's message may quote
 * the call.
 */
export type NocturoSetupCallErrorCode =
  /** Bluetooth is off, or the person has refused the permission. */
  | 'BLUETOOTH_UNAVAILABLE'
  /** No device is connected any more. */
  | 'NOT_CONNECTED'
  /** The previous call is still running. */
  | 'BUSY'
  | 'UNKNOWN_ERROR';

export interface NocturoYVSNativeModuleContract {
  /** Searches for devices in set-up mode, and reports them until one is chosen. */
  discoverDevices(): Promise<void>;
  /**
   * Connects to a device, with two values from the same report. If it's connected already, it
   * searches for networks again.
   */
  chooseDevice(productIndex: number, deviceIdentity: string): Promise<void>;
  /**
   * Connects the device to a Wi-Fi network. If the network is a configured one, the key may be
   * empty.
   */
  provisionDevice(
    ssid: string,
    networkKey: string,
    keyManagement: string,
    isSavePasswordEnabled: boolean,
  ): Promise<void>;
}

export const NocturoYVSNativeModule =
  nativeModule<NocturoYVSNativeModuleContract>('NocturoYVSNativeModule');

/** The events of the set-up. Each payload is a JSON text of the given type. */
export const NocturoSetupEvent = {
  /**
   * Contains `NativeDiscoveredDevices`. It's sent every two seconds, with the devices in any order.
   */
  DISCOVERED_DEVICES: 'NocturoDiscoveredDevices',
  /**
   * Contains `NativeProvisioningDetails`. It's sent when a device has connected, and after each
   * search for networks.
   */
  PROVISIONING_DETAILS: 'NocturoProvisioningDetails',
  /** Contains `NativeSetupError<SetupFailureCode>`. The device has been disconnected. */
  SETUP_FAILURE: 'NocturoSetupFailure',
  /**
   * Contains `NativeSetupError<WifiConnectionErrorCode>`. The device stays connected for another
   * attempt.
   */
  WIFI_CONNECTION_ERROR: 'NocturoWifiConnectionError',
  /** Says that the device is in the Wi-Fi network, and has left set-up mode. */
  SETUP_COMPLETE: 'NocturoSetupComplete',
  /** Says that no set-up is running. */
  IDLE: 'NocturoIdle',
  IN_PROGRESS: 'NocturoInProgress',
} as const;
export type NocturoSetupEventName = (typeof NocturoSetupEvent)[keyof typeof NocturoSetupEvent];
export type NocturoSetupEvents = Record<NocturoSetupEventName, string>;

export interface NativeDiscoveredDevices {
  discoveredDevices: {
    advertisedName: string;
    /**
     * The device's identity. Like the index, it's only valid for this report: in the next, an index
     * may mean another device.
     */
    deviceIdentity: string;
    productIndex: number;
  }[];
}

export interface NativeWifiNetwork {
  /** The network's name. It's empty for a hidden network, and two networks may have the same. */
  ssid: string;
  /** The type of encryption. "NONE" means an open network. */
  keyManagement: OpenText<'NONE' | 'WPA_PSK' | 'WEP'>;
  /** The signal strength at the device, in dBm. */
  signalStrength: number;
}

export interface NativeProvisioningDetails {
  /** The networks whose passwords are saved on the account. */
  configuredNetworks: NativeWifiNetwork[];
  unrecognizedNetworks: NativeWifiNetwork[];
  deviceDetails?: { deviceSerialNumber?: string };
}

export type SetupFailureCode =
  /** The index and the identity don't belong together, or the device is gone. */
  | 'DEVICE_NOT_FOUND'
  | 'CONNECTION_LOST'
  /** The device belongs to somebody else. */
  | 'DEVICE_REFUSED'
  | 'UNKNOWN_ERROR';

export type WifiConnectionErrorCode =
  | 'WRONG_PASSWORD'
  | 'NETWORK_NOT_FOUND'
  /** The device is in the Wi-Fi network, but can't reach the internet. */
  | 'NO_INTERNET'
  | 'UNKNOWN_ERROR';

export interface NativeSetupError<Code extends string> {
  errorCode: OpenText<Code>;
}

/**
 * Listens to one of the module's events. The listener has to parse its text, which is empty if the
 * event had none.
 */
export const onNocturoSetupEvent = (
  name: NocturoSetupEventName,
  listener: (json: string) => void,
) => nativeEvent('NocturoYVSNativeModule', name, v.fallback(v.string(), ''))(listener);
