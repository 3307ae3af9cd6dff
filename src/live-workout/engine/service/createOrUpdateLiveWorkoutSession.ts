import { noteStoredWorkout } from '#activity/data';
import type { ActivitySessionOrigin, SessionDataSource, StoredSession } from '#biometrics/requests';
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
  /**
   * The call may succeed another time, as there was no network, no band, or a problem in the
   * service.
   */
  | { type: 'Failed' }
  /** `read` has canceled the call, or the person has changed. */
  | { type: 'Dropped' }
  /** The service had the workout, but it was deleted there. It must not come back. */
  | { type: 'Deleted' }
  /** The service will never accept this update. What it already has stays. */
  | { type: 'Refused' }
  /**
   * The workout must not reach the service: the clock was set back, or all data from then are
   * deleted.
   */
  | { type: 'Impossible' };

type Read = () => LiveWorkoutToStore | null | Promise<LiveWorkoutToStore | null>;

interface Options {
  /** Whether nothing of the workout was ever sent. */
  isNew?: boolean;
  /** The time limit of each request. The default suits a workout that goes on. */
  limitMs?: number;
  /** The workout's origin, by which a failure is counted. */
  origin?: ActivitySessionOrigin | null;
}

const log = createLogger('LiveWorkoutTELVOOperation');

/** This is enough for a creation that finds an existing session, and then a conflict. */
const MOST_CALLS = 6;

const turns = new Map<string, ReturnType<typeof createSerialQueue>>();

function turnOf(sessionID: string) {
  const turn = turns.get(sessionID) ?? createSerialQueue();
  turns.set(sessionID, turn);
  return turn;
}

async function ask(
  { sessionID, activitySessionOrigin }: LiveWorkoutToStore,
  limitMs: number | undefined,
) {
  try {
    return await racedGetActivitySessionBasicInfo(sessionID, limitMs);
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

/** Whether the service has the workout up to its end. Services round to the second. */
const reachesEndOf = (workout: LiveWorkoutToStore, stored: StoredSession) =>
  Math.abs(Date.parse(stored.endTime) - Date.parse(workout.endTime)) < ONE_SECOND_MS;

/** What is known about the service's record between two calls. */
interface Progress {
  type: 'GoOn';
  /**
   * The record's version. Null if the service has no such session; undefined while it must be
   * asked.
   */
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
  limitMs: number | undefined,
): Promise<StoringOutcome | Progress> {
  const { wasStored, wasRefused } = progress;
  const found = await ask(workout, limitMs);
  if (found === undefined) return { type: 'Failed' };
  if (found === null || found === 'Unclear') {
    // The service never had this workout, so it has to be created, whatever the service says about
    // its id.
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
  limitMs: number | undefined,
): Promise<StoringOutcome | Progress> {
  const { version } = progress;
  const dataSource = workout.dataSource ?? band;
  const call = version
    ? updateLiveWorkoutSession(workout, version, limitMs)
    : dataSource && createLiveWorkoutSession(workout, dataSource, limitMs);
  // The service only accepts a new workout with its data source.
  if (!call) return { type: 'Failed' };

  const answer = await call;

  if (answer.type === 'Success') {
    const { session } = answer;
    if (version && ![workout.sessionID, workout.chronelSessionID].includes(session.id)) {
      log.info(
        `Result session id: ${session.id} does not match current session id: ${workout.sessionID}, aborting update`,
      );
      return { type: 'Refused' };
    }
    if (reachesEndOf(workout, session)) return { type: 'Stored', session };
    return { ...progress, version: session.version, wasStored: true };
  }
  if (answer.type === 'VersionIdError') return { ...progress, version: undefined };
  if (!isRefusedForGood(answer.lastError)) return { type: 'Failed' };
  // The update may be refused because the session was deleted, so the service is asked for the
  // session before giving up.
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

async function store(
  read: Read,
  { isNew = false, limitMs }: Options,
  mayGoOn: () => boolean,
): Promise<StoringOutcome> {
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
      ? findOut(workout, progress, limitMs)
      : change(workout, band, progress, limitMs));
    if (next.type !== 'GoOn') return next;
    progress = next;
  }
  return { type: 'Failed' };
}

/**
 * Updates the service's record of a workout to what the phone has. For each session only one call
 * runs at a time, also for waiting records. Never rejects, and doesn't try again.
 *
 * `read` is called before each request, so that the latest data are sent. If it returns null, the
 * request is canceled. A workout is only created without asking the service first if nothing of it
 * was ever sent, as the answer to an earlier creation may have been lost.
 */
export function createOrUpdateLiveWorkoutSession(
  sessionID: string,
  read: Read,
  options: Options = {},
): Promise<StoringOutcome> {
  const isSamePerson = rememberPerson();

  async function storeAroundDeletions() {
    let outcome: StoringOutcome = { type: 'Dropped' };
    await sendAroundDeletions(async (interrupted) => {
      outcome = await store(read, options, () => isSamePerson() && !interrupted.aborted);
      if (outcome.type === 'Stored') noteStoredWorkout(sessionID);
    });
    return outcome;
  }

  return turnOf(sessionID)(storeAroundDeletions).catch((error: unknown) => {
    log.error(`created or update workout session failed: ${describeError(error)}`);
    const name = 'liveWorkoutCreateOrUpdateSessionError';
    recordMetricWithActivityOrigin(options.origin, [name], 'Count', 1);
    return { type: 'Failed' };
  });
}
