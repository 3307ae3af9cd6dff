import type {
  AccessorySessionStatus,
  AccessoryStatus,
  BatteryStatus,
  BooleanStateName,
  DeviceInformation,
  IntegerStateName,
  KeyAvailabilityState,
  LiveFitnessCategory,
  UnhealthyReason,
} from '#native';

import type { Track, Upcoming, Write } from './BandEvent';
import { NEWEST_FIRMWARE, type BandIdentity } from './models';

export type NamedStates = Record<BooleanStateName, boolean> & Record<IntegerStateName, number>;

export interface BandWorkout {
  /** The id of the request that told the phone of the workout. */
  requestId: string;
  /** The workout's id. It is the band's own until the phone has answered. */
  sessionId: string;
  activityType: string;
  state: 'Active' | 'Paused' | 'Idle';
  /** The number of the latest change. Each pause, resume and stop adds one. */
  sequence: number;
  startedAt: number;
  /** When the workout was last started, paused, resumed or stopped. */
  changedAt: number;
  /** How long the workout was active, up to the latest change. */
  activeMs: number;
  /** The pauses that have ended. */
  pauses: { from: number; until: number }[];
}

/** A band, and what the phone knows of it. Plain JSON: it survives a reload of the preview. */
export interface BandState {
  isInReach: boolean;
  isWorn: boolean;
  /** How long the wearer has hardly moved while awake. */
  minutesOfSitting: number;
  batteryLevel: number;
  batteryStatus: BatteryStatus;
  /** The wearer's heart rate. Null for one that varies a little, and that only workouts raise. */
  heartRate: number | null;

  isBonded: boolean;
  isCompanion: boolean;
  connection: AccessoryStatus;
  /** How many connections there have been, which distinguishes one from the next. */
  connectionCount: number;
  keys: KeyAvailabilityState;
  /** The account that has the band on its list. */
  linkedTo: string | null;
  /** When the band was first linked. It records from then on. */
  firstLinkedAt: number | null;
  trouble: UnhealthyReason | 'AttentionRequired' | null;

  firmware: number;
  update:
    | { phase: 'transferring'; partsSent: number }
    | { phase: 'transferred' | 'rebooting' }
    | null;
  failsNextTransfer: boolean;

  /** The record of each feature in Base64, by the feature's number. */
  settings: Partial<Record<number, string>>;
  /** The latest settings records as the application wrote them. */
  receivedSettings: string[];
  states: NamedStates;
  /** Writes that the phone holds back until the next connection. */
  waitingWrites: Write[];

  live: { categories: LiveFitnessCategory[]; secondsLeft: number; secondsRun: number } | null;

  /** The latest workout that was begun on the band itself. */
  workout: BandWorkout | null;

  /** Events that will come by themselves. Those that are removed don't happen. */
  upcoming: Partial<Record<Track, Upcoming>>;
}

export const FULL_BATTERY = 100;

/** Bits of the state "AudioCapturePossible". */
export const MUTED_BIT = 1;
export const OFF_WRIST_BIT = 8;
export const ASLEEP_BIT = 16;
export const DELETING_BIT = 32;

export const FACTORY_STATES: NamedStates = {
  AudioCaptureIntended: false,
  AudioCaptureOngoing: false,
  AudioCapturePossible: 0,
  BiomarkerCadence: 0,
  ExternalMicrophoneEnabled: false,
  ExerciseProfile: 0,
  MessageAccessProfileConnected: false,
  SayraSupportEnabled: false,
  BleHeartRateBroadcastEnabled: false,
  BleHeartRatePairedDevices: 0,
};

export const NEW_BAND: BandState = {
  isInReach: false,
  isWorn: true,
  minutesOfSitting: 0,
  batteryLevel: 80,
  batteryStatus: 'DISCHARGING',
  heartRate: null,
  isBonded: false,
  isCompanion: false,
  connection: 'Disconnected',
  connectionCount: 0,
  keys: 'KeyNecessityUnknown',
  linkedTo: null,
  firstLinkedAt: null,
  trouble: null,
  firmware: NEWEST_FIRMWARE,
  update: null,
  failsNextTransfer: false,
  settings: {},
  receivedSettings: [],
  states: FACTORY_STATES,
  waitingWrites: [],
  live: null,
  workout: null,
  upcoming: {},
};

export const isConnected = (band: BandState) => band.connection === 'Connected';

export const isPaired = (band: BandState) => band.isBonded && band.linkedTo !== null;

/** Whether a phone with its Bluetooth on can hear the band. */
export function isOnAir(band: BandState): boolean {
  return band.isInReach && band.batteryLevel > 0 && band.update?.phase !== 'rebooting';
}

export function sessionStatusOf(band: BandState): AccessorySessionStatus {
  if (band.trouble) return band.trouble;
  return isConnected(band) && isPaired(band) ? 'ConnectedAndHealthy' : 'Disconnected';
}

/** Whether the band measures its wearer. */
export const isMeasuring = ({ isWorn, batteryLevel, batteryStatus }: BandState) =>
  isWorn && batteryLevel > 0 && batteryStatus === 'DISCHARGING';

/** Whether the band expects a workout's movements. */
export const isTraining = ({ states }: BandState) => states.ExerciseProfile !== 0;

/** What the band measures at that time, for the phone's screen and for its own records. */
export const pulseAt = (band: BandState, time: number) =>
  band.heartRate ?? (isTraining(band) ? 125 : 68) + Math.round(4 * Math.sin(time / 5000));

export function deviceInformationOf(identity: BandIdentity, band: BandState): DeviceInformation {
  return {
    name: identity.accessory.name,
    serialNumber: identity.serialNumber,
    deviceType: identity.model.deviceType,
    batteryLevel: band.batteryLevel,
    batteryScale: FULL_BATTERY,
    batteryStatus: band.batteryStatus,
    devicePresence: band.isWorn ? 'ACTIVE' : 'INACTIVE',
  };
}
