import type { BatteryStatus, ConnectivityEvent, LiveFitnessCategory } from '#native';

import type { BandState, BandWorkout, NamedStates } from './BandState';
import type { BandIdentity } from './models';

export type Write = { record: string } | { states: Partial<NamedStates> };

/** What comes by itself when its time is up, or in its place when its step fails. */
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
  // The application asks.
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

  // A person or fate acts.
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
  /** What the phone made of the band's request. Null is a refusal. */
  workoutAnswered: { requestId: string; accepted: { id: string; sequence: number } | null };
  /** What changes without any consequence. */
  adjusted: {
    to: Partial<
      Pick<BandState, 'heartRate' | 'minutesOfSitting' | 'firmware' | 'failsNextTransfer'>
    >;
  };
  /** The band begins paired and connected, without the events that lead there. */
  foundPaired: { accountId: string };
}

export type BandEvent<Type extends keyof BandEvents = keyof BandEvents> = {
  [Each in Type]: { type: Each } & BandEvents[Each];
}[Type];

/** Things that go on side by side. Each waits for one event at most. */
export type Track = 'connection' | 'keys' | 'introduction' | 'link' | 'update' | 'live';

export interface Upcoming {
  type: TimedEventType;
  afterMs: number;
  /** Makes it a step that can be stopped or refused, and tells what then happens instead. */
  step?: { name: string; orElse: TimedEventType };
}

type WithoutBand<Event> = Event extends unknown ? Omit<Event, 'accessory'> : never;

/** A connectivity event about the band at hand. */
export type Report = WithoutBand<ConnectivityEvent>;

export interface Surroundings {
  identity: BandIdentity;
  isBluetoothOn: boolean;
  /** Null while nobody is signed in or the network is gone. */
  reachableAccountId: string | null;
  now: number;
}

/** What a rule makes of an event. */
export interface Change {
  set?: Partial<Omit<BandState, 'upcoming'>>;
  /** Undefined calls off what a track was waiting for. */
  schedule?: BandState['upcoming'];
  report?: Report[];
  /** Events that follow at once. */
  next?: BandEvent[];
}

export type Rules<Type extends keyof BandEvents = keyof BandEvents> = {
  [Each in Type]: (band: BandState, event: BandEvents[Each], around: Surroundings) => Change;
};
