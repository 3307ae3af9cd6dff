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
  /** A call was rejected, the connection is lost, or nothing was heard. */
  | 'notConnected'
  /** Another account has the device. */
  | 'refused'
  /** The device says that it's another one than that whose Wi-Fi is to change. */
  | 'otherDevice'
  | 'noSerialNumber'
  | 'notJoined'
  | 'notAssociated'
  | 'noWakeLight';

export interface DiscoveredDevice {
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

/** The device that was connected. */
export interface KnownDevice {
  serialNumber: string;
  advertisedName: string;
  /**
   * "maybe" once the device has a password, until it has reported how that went: it may still join
   * when it was connected again meanwhile. "asked" as long as a refusal would mean that it has none.
   */
  isInWifi: 'no' | 'asked' | 'maybe' | 'yes';
}

/** What a set-up has reached that was stopped after its first pages, for the next one to go on with. */
export interface SetUpProgress {
  /** Once one was connected. */
  device?: KnownDevice;
  wakeUpTime: string;
}

/**
 * What the pages draw. The password isn't in it: it lives in the flow alone, until the device has
 * joined, another network is chosen or the flow ends.
 */
export interface SetUpState {
  mode: SetUpMode;
  step: SetUpStep;
  /** It has been at the search before, and so leads there at once. */
  isTakenUp: boolean;
  /** Nothing runs out while nobody sees it, and no success passes. */
  isAttended: boolean;
  /** Counts the steps and their tries, so that a late answer to an earlier one can be told apart. */
  attempt: number;
  /** The step has succeeded, which is seen for a moment. */
  hasSucceeded: boolean;
  /** The step is the one that failed, and "Try again" repeats it. */
  failure?: SetUpFailure;
  /** Only in "bluetooth" and "location". While the phone is asked at first, the page before stays. */
  isPermissionMissing: boolean;

  /** In the order in which they were first reported. */
  devices: readonly DiscoveredDevice[];
  /** Its place among the devices. */
  selectedDevice: number;
  /** Also when a stopped set-up has left it. */
  known?: KnownDevice;
  /** Of the device whose Wi-Fi changes. */
  expectedSerialNumber?: string;

  /** Those with a name, each once. */
  configuredNetworks: readonly NativeWifiNetwork[];
  otherNetworks: readonly NativeWifiNetwork[];
  /** The device looks for networks again. */
  isRescanning: boolean;
  network?: ChosenNetwork;
  /** The maker may keep the network's password. */
  shouldSave: boolean;
  /** Where the connection was lost: the set-up goes on there once it's back. */
  returnsTo?: 'password' | 'joining';
  /** Why the person is back at the networks or the password. */
  wifiProblem?: 'wrongPassword' | 'networkUnavailable' | 'rescanFailed';

  /** "07:00" on the device's clock. */
  wakeUpTime: string;
}

const START = {
  isTakenUp: false,
  isAttended: true,
  attempt: 0,
  hasSucceeded: false,
  isPermissionMissing: false,
  devices: [],
  selectedDevice: 0,
  configuredNetworks: [],
  otherNetworks: [],
  isRescanning: false,
  shouldSave: false,
  wakeUpTime: '07:00',
} satisfies Partial<SetUpState>;

/** Without a serial number, it's the first set-up. */
export const createSetUpState = (expectedSerialNumber?: string): SetUpState =>
  expectedSerialNumber === undefined
    ? { ...START, mode: 'onboarding', step: 'sideOfBed' }
    : { ...START, mode: 'wifiChange', step: 'pluggingIn', expectedSerialNumber };
