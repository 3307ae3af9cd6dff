// The workouts that this run of the application knows, and the one that is live.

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
  /** The id of the workout's person. Null if the phone couldn't find it out. */
  readonly personId: Promise<string | null>;
  /**
   * The band that measures the workout, or none. Null if the phone doesn't know the band well
   * enough yet.
   */
  readonly dataSource: Promise<SessionDataSource | null>;

  /** Whether nothing of the workout was ever sent to the service. */
  isNew: boolean;
  timer?: ReturnType<typeof setInterval>;
  isUpdating: boolean;
  /** The number of updates until the band syncs. */
  updatesUntilSync: number;
  lastUpdateTime?: number;
  /** The service's record after the last update that succeeded. */
  latestSummary: StoredSession | null;
  didLastUpdateFail: boolean;

  /** The id under which the workout's record is stored. */
  recordId?: string;
  /** Lets passes send the record again. It's set while the last update is under way. */
  letPassSendIt?: () => void;
  /** Resolves when the last update has ended, or there won't be one. */
  readonly end: Promise<void>;
  noteEnd: () => void;
}

let held: Workout | null = null;

/**
 * All workouts except those that have ended or only wait. One that is being saved may come before
 * the live one.
 */
export const unfinishedWorkouts = new BehaviorSubject<readonly Workout[]>([]);

export const getHeldWorkout = () => held;

export const isInTraining = ({ phase }: Workout) => phase === 'running' || phase === 'paused';

/**
 * Creates a workout that begins now. For one from an earlier run, the caller sets `isNew` to false,
 * as it may have been sent.
 */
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
