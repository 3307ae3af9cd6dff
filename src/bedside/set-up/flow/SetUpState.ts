import type { NativeWifiNetwork } from '#native';

/** Both run the same pages: the first set-up, and a change of the Wi-Fi. */
export type SetUpMode = 'onboarding' | 'wifiChange';

/** In their order. A change of the Wi-Fi begins at "pluggingIn", and ends with "joining". */
export type SetUpStep =
  | 'sideOfBed'
  | 'placement'
  | 'pluggingIn'
  | 'bluetooth'
  | 'location'
  | 'searching'
  /** Several devices are near by, and the person chooses. */
  | 'choosing'
  | 'connecting'
  | 'networks'
  | 'password'
  | 'joining'
  /** Into the account, with the wake-up light's endpoint. The device has left set-up mode. */
  | 'associating'
  | 'wakeUpTime'
  | 'firstAlarm'
  | 'done';

export type SetUpFailure =
  | 'notFound'
  /** A call was rejected, or nothing was heard. */
  | 'notConnected'
  /** The device says that it's another one than that whose Wi-Fi is to change. */
  | 'otherDevice'
  | 'noSerialNumber'
  | 'notJoined'
  | 'notAssociated'
  | 'noWakeLight';

export interface DiscoveredDevice {
  /** By which it's known again in the next report. */
  advertisedName: string;
  // Of the latest report: an earlier one's may be another device's by now.
  productIndex: number;
  deviceIdentity: string;
}

export interface ChosenNetwork extends Pick<NativeWifiNetwork, 'ssid' | 'keyManagement'> {
  /** The account has its password. */
  isConfigured: boolean;
  /** The person types its name too. */
  isTypedByHand: boolean;
}

/**
 * What the pages draw. The password isn't in it: it lives in the flow alone, until the device has
 * joined, another network is chosen or the flow ends.
 */
export interface SetUpState {
  mode: SetUpMode;
  step: SetUpStep;
  /** Counts the tries of steps, so that a late answer to an earlier one can be told apart. */
  attempt: number;
  /** The step is the one that failed, and "Try again" repeats it. */
  failure?: SetUpFailure;
  /** For logs and metrics. */
  failureCode?: string;

  /** In the order in which they were first reported. */
  devices: readonly DiscoveredDevice[];
  /** By its advertised name. */
  selectedDevice?: string;
  /** Known once the device is connected. */
  serialNumber?: string;
  /** Of the device whose Wi-Fi changes. */
  expectedSerialNumber?: string;

  configuredNetworks: readonly NativeWifiNetwork[];
  otherNetworks: readonly NativeWifiNetwork[];
  network?: ChosenNetwork;
  /** Why the person is back at the networks or the password. */
  wifiProblem?: 'wrongPassword' | 'networkUnavailable';

  /** "07:00" on the device's clock. */
  wakeUpTime: string;
}
