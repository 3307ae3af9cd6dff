import type { Accessory } from '#connectivity/accessory';
import type { KeyAvailabilityState } from '#native';
import type { Change, EventOf, Rules } from '#platform/machine';

import type { PairingState } from './PairingState';

export const POST_LINK_RESULTS = [
  'Success',
  'StorageFailed',
  'NoDeviceInformation',
  'NoFirmwareInformation',
  'UnknownDeviceType',
] as const;

export type PostLinkResult = (typeof POST_LINK_RESULTS)[number];

/** The events with their data. Those of session, keys and link are about the chosen band. */
export interface EventData {
  // Events of the page and the application.
  started: { requiresReset: boolean };
  covered: unknown;
  uncovered: unknown;
  closed: unknown;
  appReturned: { wasInBackground: boolean };
  /** Also when a page of the system covers the application. */
  appLeft: unknown;

  // Events of the person.
  bandChosen: { band: Accessory };
  helpToggled: unknown;
  moreHelpAsked: unknown;
  retried: unknown;

  // Events of the phone and the band.
  bandFound: { band: Accessory };
  scanCompleted: unknown;
  scanCancelled: unknown;
  scanFailed: unknown;
  bonded: { band: Accessory };
  bondFailed: unknown;
  sessionConnected: unknown;
  sessionFailed: unknown;
  keysChanged: { keys: KeyAvailabilityState };
  linked: unknown;
  linkFailed: unknown;
  connectionFound: { standing: 'linked' | 'connected' | 'gone' };
  checked: { result: PostLinkResult };

  // Events of the timers.
  listDelayPassed: unknown;
  autoConnectDelayPassed: unknown;
  timedOut: unknown;
  nextPageDelayPassed: unknown;
}

export type PairingEvent = EventOf<EventData>;

/** Moments that are recorded as a metric, an analytics event or a line in the log. */
export type Milestone =
  | 'scanStarted'
  | 'scanEndedEmpty'
  | 'scanEndedWithBands'
  | 'scanFailed'
  | 'scanTimedOut'
  | 'scanTimedOutEmpty'
  | 'scanRetried'
  | 'scanInterrupted'
  | 'autoConnected'
  | 'chosenInList'
  | 'choiceLeftToSystem'
  | 'bondFailed'
  | 'connectionRequested'
  | 'sessionConnected'
  | 'sessionFailed'
  | 'sessionRecoveryStarted'
  | 'sessionRecoveryFailed'
  | 'reconnectedOnIOS'
  | 'linkRequested'
  | 'linked'
  | 'linkedAgain'
  | 'linkFailed'
  | 'linkRetried'
  | 'linkFailedAmongSeveral'
  | 'paired'
  | 'postLinkFailed'
  | 'helpOpened'
  | 'helpClosed'
  | 'wizardOpened';

export type Effect =
  | { type: 'startScan' | 'cancelScan' | 'checkPhone' | 'releaseUnstoredBand' | 'goToNextPage' }
  | { type: 'bond'; band?: Accessory }
  | {
      type:
        | 'connect'
        | 'findKeys'
        | 'link'
        | 'disconnect'
        | 'findConnection'
        | 'executePostLinkActions';
      band: Accessory;
    }
  | { type: 'report'; milestone: Milestone };

export interface Phone {
  isIOS: boolean;
  /** Also true while a page of the system covers the application, such as iOS's list of bands. */
  isAppInFront: boolean;
}

export type PairingChange = Change<PairingState, Effect>;
export type PairingRules = Rules<EventData, PairingState, PairingChange, [phone: Phone]>;
export type PairingRule<Type extends keyof EventData> = Required<PairingRules>[Type];
