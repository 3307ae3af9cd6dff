import type { NativeWifiNetwork } from '#native';

/** The two uses of the same pages: the first set-up, and a change of the Wi-Fi. */
export type SetUpMode = 'onboarding' | 'wifiChange';

/** The steps in order. A change of the Wi-Fi begins at "pluggingIn", and ends with "joining". */
export type SetUpStep =
  | 'sideOfBed'
  | 'placement'
  | 'pluggingIn'
  | 'bluetooth'
  | 'location'
  | 'searching'
  /** The person chooses among several nearby devices. */
  | 'choosing'
  | 'connecting'
  | 'networks'
  | 'password'
  | 'joining'
  /**
   * The device is added to the account, with the wake-up light's endpoint. It has left set-up mode.
   */
  | 'associating'
  | 'wakeUpTime'
  | 'firstAlarm'
  | 'done';

export type SetUpFailure =
  | 'notFound'
  /** A call was rejected, the connection was lost, or there was no report. */
  | 'notConnected'
  /** The device belongs to another account. */
  | 'refused'
  /** The connected device isn't the one whose Wi-Fi is to change. */
  | 'otherDevice'
  | 'noSerialNumber'
  | 'notJoined'
  | 'notAssociated'
  | 'noWakeLight';

export interface DiscoveredDevice {
  advertisedName: string;
  // The device's place in the latest report. In an earlier one, it may be another device's.
  productIndex: number;
  deviceIdentity: string;
}

export interface ChosenNetwork extends Pick<NativeWifiNetwork, 'ssid' | 'keyManagement'> {
  /** Whether the account has the network's password. */
  isConfigured: boolean;
  /** Whether the person also types the network's name. */
  isTypedByHand: boolean;
}

/** The device that was connected. */
export interface KnownDevice {
  serialNumber: string;
  advertisedName: string;
  /**
   * Whether the device is in the Wi-Fi. It's "maybe" once the device has a password, until it has
   * reported the result: it may still join if it was connected again meanwhile. "asked" means that
   * a refusal would show that it has none.
   */
  isInWifi: 'no' | 'asked' | 'maybe' | 'yes';
}

/**
 * The progress of a set-up that was stopped after its first pages. The next one continues there.
 */
export interface SetUpProgress {
  /** The device, once one was connected. */
  device?: KnownDevice;
  wakeUpTime: string;
}

/**
 * The state that the pages draw. It doesn't include the password, which only the flow keeps, until
 * the device has joined, another network is chosen or the flow ends.
 */
export interface SetUpState {
  mode: SetUpMode;
  step: SetUpStep;
  /**
   * Whether an earlier set-up has already reached the search, so that this one goes there at once.
   */
  isTakenUp: boolean;
  /**
   * Whether the person sees the page. Meanwhile timers run, and a success leads to the next page.
   */
  isAttended: boolean;
  /** Counts the steps and their repeats, to recognize late answers to earlier ones. */
  attempt: number;
  /** Whether the step has succeeded, which shows for a moment. */
  hasSucceeded: boolean;
  /** Why the step has failed. "Try again" repeats it. */
  failure?: SetUpFailure;
  /**
   * Whether a permission is missing, in "bluetooth" and "location". During the first check, the
   * page before stays.
   */
  isPermissionMissing: boolean;

  /** The devices in the order in which they were first reported. */
  devices: readonly DiscoveredDevice[];
  /** The place of the selected device in the list. */
  selectedDevice: number;
  /** The connected device, which may come from a stopped set-up. */
  known?: KnownDevice;
  /** The serial number of the device whose Wi-Fi changes. */
  expectedSerialNumber?: string;

  /** Networks with a name, without repeats. */
  configuredNetworks: readonly NativeWifiNetwork[];
  otherNetworks: readonly NativeWifiNetwork[];
  /** Whether the device is looking for networks again. */
  isRescanning: boolean;
  network?: ChosenNetwork;
  /** Whether the maker may store the network's password. */
  shouldSave: boolean;
  /** The step at which the connection was lost. The set-up continues there once it's back. */
  returnsTo?: 'password' | 'joining';
  /** Why the person has returned to the networks or the password. */
  wifiProblem?: 'wrongPassword' | 'networkUnavailable' | 'rescanFailed';

  /** The wake-up time on the device's clock, such as "07:00". */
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

/**
 * Creates the first state. With a serial number, a device that is already set up changes its Wi-Fi.
 * Without one, a new device is set up.
 */
export const createSetUpState = (expectedSerialNumber?: string): SetUpState =>
  expectedSerialNumber === undefined
    ? { ...START, mode: 'onboarding', step: 'sideOfBed' }
    : { ...START, mode: 'wifiChange', step: 'pluggingIn', expectedSerialNumber };
