import { noteStoredWorkout } from '#activity/data';
import type { SessionDataSource, StoredSession } from '#biometrics/requests';
import { recordMetricWithActivityOrigin } from '#live-workout/heart-rate';
import { Authentication, rememberPerson } from '#platform/authentication';
import { isRefusedForGood } from '#platform/health-data';
import { findLastDeletion, sendAroundDeletions } from '#platform/uploads';
import { createLogger, createSerialQueue, describeError, ONE_SECOND_MS } from '#platform/utilities';

import { isWorkoutDurationValid } from '../stored/times';
import { findDataSource } from './findDataSource';
import {
  createLiveWorkoutSession,
  updateLiveWorkoutSession,
  type LiveWorkoutToStore,
} from './liveWorkoutCalls';
import { racedGetActivitySessionBasicInfo } from './sessionRequests';

export type StoringOutcome =
  /** The service has the workout up to the end that was sent. */
  | { type: 'Stored'; session: StoredSession }
  /** It may go well another time: no network, no band, a service that is ill. */
  | { type: 'Failed' }
  /** `read` has called it off, or the person has changed. */
  | { type: 'Dropped' }
  /** The service had it, and knows it no longer. It must not come back. */
  | { type: 'Deleted' }
  /** The service says that it would never take it. What it has stays. */
  | { type: 'Refused' }
  /** Nothing of it is to reach the service: the clock was set back, or all data from then is deleted. */
  | { type: 'Impossible' };

type Read = () => LiveWorkoutToStore | null | Promise<LiveWorkoutToStore | null>;

const log = createLogger('LiveWorkoutTELVOOperation');

/** Enough for a create that meets the session after all, and then for a conflict. */
const MOST_CALLS = 6;

const turns = new Map<string, ReturnType<typeof createSerialQueue>>();

function turnOf(sessionID: string) {
  const turn = turns.get(sessionID) ?? createSerialQueue();
  turns.set(sessionID, turn);
  return turn;
}

async function ask({ sessionID, activitySessionOrigin }: LiveWorkoutToStore) {
  try {
    return await racedGetActivitySessionBasicInfo(sessionID);
  } catch (error) {
    log.error(`resetCurrentSessionVersion failed: ${describeError(error)}`);
    recordMetricWithActivityOrigin(
      activitySessionOrigin,
      ['resetCurrentSessionVersionError'],
      'Count',
      1,
    );
    return isRefusedForGood(error) ? 'Unclear' : undefined;
  }
}

/** To the second, as services round. */
const reachesEndOf = (workout: LiveWorkoutToStore, stored: StoredSession) =>
  Math.abs(Date.parse(stored.endTime) - Date.parse(workout.endTime)) < ONE_SECOND_MS;

/** What is known of the service's record between two calls. */
interface Progress {
  type: 'GoOn';
  /** Null if the service has no such session; undefined while it has to be asked. */
  version: string | null | undefined;
  wasStored: boolean;
  wasRefused: boolean;
}

const beginWith = (
  { chronelSessionID, version }: LiveWorkoutToStore,
  isNew: boolean,
): Progress => ({
  type: 'GoOn',
  version: (chronelSessionID && version) || (isNew ? null : undefined),
  wasStored: chronelSessionID !== null,
  wasRefused: false,
});

async function findOut(
  workout: LiveWorkoutToStore,
  progress: Progress,
): Promise<StoringOutcome | Progress> {
  const { wasStored, wasRefused } = progress;
  const found = await ask(workout);
  if (found === undefined) return { type: 'Failed' };
  if (found === null || found === 'Unclear') {
    // Whatever the service says of an id that it never had, the workout has to get there.
    if (!wasStored) return { ...progress, version: null };
    if (found === null) return { type: 'Deleted' };
    return { type: wasRefused ? 'Refused' : 'Failed' };
  }
  if (reachesEndOf(workout, found)) return { type: 'Stored', session: found };
  return { ...progress, version: found.version, wasStored: true };
}

async function change(
  workout: LiveWorkoutToStore,
  band: SessionDataSource | null,
  progress: Progress,
): Promise<StoringOutcome | Progress> {
  const { version } = progress;
  const dataSource = workout.dataSource ?? band;
  const call = version
    ? updateLiveWorkoutSession(workout, version)
    : dataSource && createLiveWorkoutSession(workout, dataSource);
  // The service takes no new workout without what it comes from.
  if (!call) return { type: 'Failed' };

  const answer = await call;

  if (answer.type === 'Success') {
    const { session } = answer;
    if (reachesEndOf(workout, session)) return { type: 'Stored', session };
    return { ...progress, version: session.version, wasStored: true };
  }
  if (answer.type === 'VersionIdError') return { ...progress, version: undefined };
  if (!isRefusedForGood(answer.lastError)) return { type: 'Failed' };
  // It may be refused because it is gone, which the service tells who asks.
  return progress.wasRefused
    ? { type: 'Refused' }
    : { ...progress, version: undefined, wasRefused: true };
}

function giveUp({ sessionID, activitySessionOrigin }: LiveWorkoutToStore): StoringOutcome {
  log.error(`The length of live workout ${sessionID} is impossible.`);
  const name = 'incorrectLiveWorkoutDuration';
  recordMetricWithActivityOrigin(activitySessionOrigin, [name], 'Count', 1);
  return { type: 'Impossible' };
}

async function store(read: Read, isNew: boolean, mayGoOn: () => boolean): Promise<StoringOutcome> {
  const [band, personId] = await Promise.all([
    findDataSource(),
    Authentication.getCurrentPersonId(),
  ]);
  const deletedUntil = personId ? await findLastDeletion(personId) : 0;
  let progress: Progress | undefined;

  for (let call = 1; call <= MOST_CALLS; call += 1) {
    const workout = await read();
    if (!workout || !mayGoOn()) return { type: 'Dropped' };
    if (Date.parse(workout.startTime) <= deletedUntil) return { type: 'Impossible' };
    if (!isWorkoutDurationValid(workout.startTime, workout.endTime)) return giveUp(workout);

    progress ??= beginWith(workout, isNew);
    const next = await (progress.version === undefined
      ? findOut(workout, progress)
      : change(workout, band, progress));
    if (next.type !== 'GoOn') return next;
    progress = next;
  }
  return { type: 'Failed' };
}

/**
 * Brings the service's record of a workout to what the phone has. One runs at a time for each
 * session, those of the waiting records included. It never rejects, and doesn't try again.
 *
 * `read` is asked before each call, so that the workout goes out as it is then. Null calls it off.
 * Only one that is new, of which nothing was ever sent, is created without asking for it first: the
 * answer to an earlier creation may have been lost.
 */
export function createOrUpdateLiveWorkoutSession(
  sessionID: string,
  read: Read,
  { isNew = false } = {},
): Promise<StoringOutcome> {
  const isSamePerson = rememberPerson();

  async function storeAroundDeletions() {
    let outcome: StoringOutcome = { type: 'Dropped' };
    await sendAroundDeletions(async (interrupted) => {
      outcome = await store(read, isNew, () => isSamePerson() && !interrupted.aborted);
      if (outcome.type === 'Stored') noteStoredWorkout(sessionID);
    });
    return outcome;
  }

  return turnOf(sessionID)(storeAroundDeletions).catch((error: unknown) => {
    log.error(`created or update workout session failed: ${describeError(error)}`);
    recordMetricWithActivityOrigin(null, ['liveWorkoutCreateOrUpdateSessionError'], 'Count', 1);
    return { type: 'Failed' };
  });
}
