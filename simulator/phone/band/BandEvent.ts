import type { BatteryStatus, ConnectivityEvent, LiveFitnessCategory } from '#native';

import type { BandState, BandWorkout, NamedStates } from './BandState';
import type { BandIdentity } from './models';

export type Write = { record: string } | { states: Partial<NamedStates> };

/** Events that come by themselves after some time, or when the step before them fails. */
export type TimedEventType =
  | 'connected'
  | 'reconnected'
  | 'connectingFailed'
  | 'keysRequested'
  | 'keysExchanged'
  | 'keyExchangeFailed'
  | 'introduced'
  | 'linked'
  | 'linkFailed'
  | 'partSent'
  | 'transferCompleted'
  | 'transferFailed'
  | 'rebootBegan'
  | 'rebooted'
  | 'secondPassed';

/** Each event that can befall a band, with what it carries. */
export interface BandEvents extends Record<TimedEventType, object> {
  // These events come from the application.
  bonded: { isCompanion: boolean };
  connect: object;
  link: object;
  disconnect: object;
  resetConnection: object;
  unlink: object;
  deregister: object;
  unbond: object;
  clearKeys: object;
  removeCompanion: object;
  startUpdate: object;
  startLiveData: { categories: LiveFitnessCategory[] };
  stopLiveData: { categories: LiveFitnessCategory[] };
  write: { write: Write };

  // These events come from people or by chance.
  moved: { isInReach: boolean };
  /** Bluetooth, reach or power has changed, or the application has started. */
  circumstancesChanged: object;
  dropped: { forMs: number };
  connectionLost: object;
  batteryChanged: { level: number; status: BatteryStatus };
  wornChanged: { isWorn: boolean };
  confirmed: { isAccepted: boolean };
  troubled: { trouble: NonNullable<BandState['trouble']> };
  factoryReset: object;
  settingChanged: { record: string };
  statesChanged: { states: Partial<NamedStates> };
  liveDataEnded: object;
  workoutStarted: { requestId: string; activityType: string };
  workoutChanged: { to: BandWorkout['state'] };
  /** The phone's answer to the band's request. Null is a refusal. */
  workoutAnswered: { requestId: string; accepted: { id: string; sequence: number } | null };
  /** Changes without any consequence. */
  adjusted: {
    to: Partial<
      Pick<BandState, 'heartRate' | 'minutesOfSitting' | 'firmware' | 'failsNextTransfer'>
    >;
  };
  /** Starts the band as paired and connected, without the events that lead there. */
  foundPaired: { accountId: string };
}

export type BandEvent<Type extends keyof BandEvents = keyof BandEvents> = {
  [Each in Type]: { type: Each } & BandEvents[Each];
}[Type];

/** Processes that run side by side. Each waits for one event at most. */
export type Track = 'connection' | 'keys' | 'introduction' | 'link' | 'update' | 'live';

export interface Upcoming {
  type: TimedEventType;
  afterMs: number;
  /**
   * Makes the event a step that can be stopped or refused, and names the event that follows a
   * failure.
   */
  step?: { name: string; orElse: TimedEventType };
}

type WithoutBand<Event> = Event extends unknown ? Omit<Event, 'accessory'> : never;

/** A connectivity event about the band at hand. */
export type Report = WithoutBand<ConnectivityEvent>;

export interface Surroundings {
  identity: BandIdentity;
  isBluetoothOn: boolean;
  /**
   * The account that the phone can reach. Null while nobody is signed in or the network is gone.
   */
  reachableAccountId: string | null;
  now: number;
}

/** The changes that a rule answers an event with. */
export interface Change {
  set?: Partial<Omit<BandState, 'upcoming'>>;
  /** The events that will come by themselves, by track. Undefined cancels the one that was due. */
  schedule?: BandState['upcoming'];
  report?: Report[];
  /** Events that follow at once. */
  next?: BandEvent[];
}

export type Rules<Type extends keyof BandEvents = keyof BandEvents> = {
  [Each in Type]: (band: BandState, event: BandEvents[Each], around: Surroundings) => Change;
};
