// The workouts that this run of the application knows, and which of them the phone holds.

import { BehaviorSubject } from 'rxjs';

import type { SessionDataSource, StoredSession } from '#biometrics/requests';
import { Authentication } from '#platform/authentication';

import { heldSession } from './heldSession';
import type { LiveWorkoutSession } from './LiveWorkout';
import { findDataSource } from './service/findDataSource';
import type { LiveWorkoutPhase } from './steps';

export interface Workout {
  session: LiveWorkoutSession;
  phase: LiveWorkoutPhase;
  /** Whose it is. Null if the phone couldn't tell. */
  readonly personId: Promise<string | null>;
  /** The band that measures it, or none. Null if the phone doesn't know it well enough yet. */
  readonly dataSource: Promise<SessionDataSource | null>;

  /** Nothing of it was ever sent to the service. */
  isNew: boolean;
  timer?: ReturnType<typeof setInterval>;
  isUpdating: boolean;
  /** At 0 the band syncs with the next one. */
  updatesUntilSync: number;
  lastUpdateTime?: number;
  /** The service's record, as the last update that succeeded has left it. */
  latestSummary: StoredSession | null;
  didLastUpdateFail: boolean;

  /** Where its record is stored, once it is. */
  recordId?: string;
  /** While its last update is under way. */
  letPassSendIt?: () => void;
  /** Its last update has ended, or there will be none. */
  readonly end: Promise<void>;
  noteEnd: () => void;
}

let held: Workout | null = null;

/** All but those that have ended, or that only wait. One that is being saved may precede the held. */
export const unfinishedWorkouts = new BehaviorSubject<readonly Workout[]>([]);

export const getHeldWorkout = () => held;

export const isInTraining = ({ phase }: Workout) => phase === 'running' || phase === 'paused';

/** One that begins. An earlier run's was sent, perhaps. */
export function createWorkout(
  session: LiveWorkoutSession,
  personId = Authentication.getCurrentPersonId().catch(() => null),
  dataSource = findDataSource().catch(() => null),
): Workout {
  let noteEnd = () => {};
  const end = new Promise<void>((resolve) => (noteEnd = resolve));
  return {
    session,
    phase: 'none',
    personId,
    dataSource,
    isNew: true,
    isUpdating: false,
    updatesUntilSync: 0,
    latestSummary: null,
    didLastUpdateFail: false,
    end,
    noteEnd,
  };
}

export function holdWorkout(workout: Workout | null): void {
  held = workout;
  heldSession.next(workout?.session ?? null);
}

export function setSession(workout: Workout, session: LiveWorkoutSession): void {
  workout.session = session;
  if (workout === held) heldSession.next(session);
}
