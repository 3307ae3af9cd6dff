import type { NativeWifiNetwork } from '#native';
import type { Change, EventOf, Rules } from '#platform/machine';

import type {
  ChosenNetwork,
  DiscoveredDevice,
  SetUpFailure,
  SetUpProgress,
  SetUpState,
} from './SetUpState';

/** Events that the person causes. The pages send them. */
interface PersonEventData {
  sideOfBedChosen: { side: 'LEFT' | 'RIGHT' };
  /** The person continues, or has granted what the page asked for. */
  nextPressed: unknown;
  backPressed: unknown;
  deviceMarked: { index: number };
  /** The person has chosen a device, or touched beside the list. */
  deviceConfirmed: unknown;
  rescanPressed: unknown;
  networkChosen: { network: ChosenNetwork };
  /** The password is entered. The flow already has it: see `useWifiPassword`. */
  passwordEntered: { network: ChosenNetwork; shouldSave: boolean };
  /** The sheet about a Wi-Fi problem is closed. */
  wifiProblemRead: unknown;
  /** The wake-up time is chosen, such as "07:00". */
  wakeUpTimeChosen: { time: string };
  firstAlarmSettled: unknown;
  tryAgainPressed: unknown;
  /** After a failure, the person skips the step, or leaves the set-up if the step is necessary. */
  skipPressed: unknown;
  /** The set-up's page is visible. */
  attended: unknown;
  /** Another page covers the set-up's, or the application is in the background. */
  unattended: unknown;
  /** The person has left the set-up's pages. */
  closed: unknown;
}

/** Reports of phone, device and services. */
interface ReportedEventData {
  progressRead: { progress: SetUpProgress };
  permissionChecked: { isGranted: boolean };
  devicesReported: { devices: readonly DiscoveredDevice[] };
  networksReported: {
    configured: readonly NativeWifiNetwork[];
    others: readonly NativeWifiNetwork[];
    serialNumber?: string;
  };
  setUpFailed: { code: string };
  wifiFailed: { code: string };
  joined: unknown;
  associated: unknown;
  /** A call was rejected, or a service refused. */
  stepFailed: { failure: SetUpFailure };
  bluetoothMissed: unknown;

  // Events of the timers:
  autoConnectDelayPassed: unknown;
  successSeen: unknown;
  timedOut: unknown;
}

interface EventData extends PersonEventData, ReportedEventData {}

export type SetUpEvent = EventOf<EventData>;
export type PersonEvent = EventOf<PersonEventData>;

/** Steps that are reported to metrics, analytics or the log. */
export type Milestone =
  | 'started'
  | 'completed'
  | 'skipped'
  | 'searching'
  | 'searchTimedOut'
  | 'severalFound'
  | 'autoConnecting'
  | 'connecting'
  | 'connected'
  | 'connectionFailed'
  | 'passwordGiven'
  | 'savedPasswordTaken'
  | 'joining'
  | 'joined'
  | 'joiningFailed';

export type Effect =
  | {
      type:
        | 'checkBluetooth'
        | 'checkLocation'
        | 'search'
        | 'associate'
        | 'forgetPassword'
        /**
         * The set-up is over: the person continues to the next step, or returns to where they came
         * from.
         */
        | 'complete'
        | 'leave';
    }
  | { type: 'connect'; device: DiscoveredDevice }
  | { type: 'join'; network: ChosenNetwork; shouldSave: boolean }
  | { type: 'noteSideOfBed'; side: 'LEFT' | 'RIGHT' }
  | { type: 'noteSerialNumber'; serialNumber: string }
  | { type: 'report'; milestone: Milestone; code?: string };

export type SetUpChange = Change<SetUpState, Effect>;
export type SetUpRules = Rules<EventData, SetUpState, SetUpChange>;
