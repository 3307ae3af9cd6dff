import type { NativeWifiNetwork } from '#native';
import type { Change, EventOf, Rules } from '#platform/machine';

import type {
  ChosenNetwork,
  DiscoveredDevice,
  SetUpFailure,
  SetUpProgress,
  SetUpState,
} from './SetUpState';

/** What the person does. The pages send these. */
interface PersonEventData {
  sideOfBedChosen: { side: 'LEFT' | 'RIGHT' };
  /** The page is read, or what it asked for is granted. */
  nextPressed: unknown;
  backPressed: unknown;
  deviceMarked: { index: number };
  /** Also by a touch outside the list. */
  deviceConfirmed: unknown;
  rescanPressed: unknown;
  networkChosen: { network: ChosenNetwork };
  /** The password is in the flow already: see `useWifiPassword`. */
  passwordEntered: { network: ChosenNetwork; shouldSave: boolean };
  /** The sheet that told of it is closed. */
  wifiProblemRead: unknown;
  /** "07:00". */
  wakeUpTimeChosen: { time: string };
  firstAlarmSettled: unknown;
  tryAgainPressed: unknown;
  /** After a failure: goes on without the step, or leaves the set-up if it can't do without. */
  skipPressed: unknown;
  /** The person has the set-up's page before them. */
  attended: unknown;
  /** Another page lies above it, or the application is in the background. */
  unattended: unknown;
  /** The person has left the set-up's pages. */
  closed: unknown;
}

/** What phone, device and services report. */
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

  // The timers.
  autoConnectDelayPassed: unknown;
  successSeen: unknown;
  timedOut: unknown;
}

interface EventData extends PersonEventData, ReportedEventData {}

export type SetUpEvent = EventOf<EventData>;
export type PersonEvent = EventOf<PersonEventData>;

/** What is worth a metric, an analytics event or a line in the log. */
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
        /** The set-up is over: the person goes on to what follows, or back to where they came from. */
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
