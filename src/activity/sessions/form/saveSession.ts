// Functions that save a workout. They reject only if the service hasn't confirmed it, and always
// refresh the figures.

import { DateTime } from 'luxon';

import { changeWaitingWorkout } from '#activity';
import {
  activitySessionDomain,
  activitySessionModificationAdd,
  activitySessionModificationUpdate,
  ActivityWorkoutDataSilo,
  describeWaitingWorkout,
  findWaitingWorkout,
  recordActivityEditingByOrigin,
  updateDataSiloPostSessionMutation,
} from '#activity/data';
import {
  manualCreateActivitySession,
  manualUpdateActivitySession,
  type CreateActivitySessionInput,
  type StoredSession,
  type UpdateActivitySessionInput,
} from '#biometrics/requests';
import { MeshLineError } from '#platform/health-data';
import {
  createCustomError,
  createLogger,
  describeError,
  getNetworkStatus,
  localTimeOffsetAt,
  ONE_SECOND_MS,
} from '#platform/utilities';
import { updateLabsForManualSession } from '#programs';

import { isSameWorkout } from './entries';

const log = createLogger('CreateOrUpdateActivityModal');

const OfflineError = createCustomError('OfflineError');

export function isNetworkFailure(error: unknown): boolean {
  return error instanceof OfflineError || (error instanceof MeshLineError && !!error.networkError);
}

/** Throws if there's no network. If the phone can't tell, the request will fail by itself. */
export async function requireInternet(): Promise<void> {
  const status = await getNetworkStatus().catch(() => null);
  if (status?.isInternetReachable === false) {
    throw new OfflineError('Network error: create/update session while internet not reachable');
  }
}

/** Runs a step after a save. If it fails, the save still counts as successful. */
export async function afterwards(name: string, step: () => unknown): Promise<void> {
  try {
    await step();
  } catch (error) {
    log.error(`After a save, ${name} failed: ${describeError(error)}`);
  }
}

function tellPrograms(start: DateTime, modification: string) {
  return afterwards('telling the programs', () =>
    updateLabsForManualSession(start.toUTC(), activitySessionDomain, modification),
  );
}

async function update(input: UpdateActivitySessionInput, startBefore: DateTime) {
  const start = DateTime.fromISO(input.startTime);
  try {
    return await manualUpdateActivitySession(input);
  } finally {
    updateDataSiloPostSessionMutation(start);
    if (!start.hasSame(startBefore.toLocal(), 'day')) {
      updateDataSiloPostSessionMutation(startBefore);
    }
  }
}

/**
 * Creates a workout. `isCorrection` means that other entries were sent with this id, and no answer
 * came.
 */
export async function createSession(
  input: CreateActivitySessionInput,
  isCorrection: boolean,
): Promise<StoredSession> {
  const start = DateTime.fromISO(input.startTime);
  const created = await manualCreateActivitySession(input).finally(() =>
    updateDataSiloPostSessionMutation(start),
  );
  let session = created.manualCreateActivitySession;

  // If the service knows the id, it returns the stored workout, which may need the correction.
  if (isCorrection && !isSameWorkout(session, input)) {
    const { id, startTime, endTime, sessionSubtype, localTimeOffset } = input;
    const corrected = await update(
      { id, version: session.version, startTime, endTime, sessionSubtype, localTimeOffset },
      DateTime.fromISO(session.startTime ?? startTime),
    );
    session = corrected.manualUpdateActivitySession;
  }

  void tellPrograms(start, activitySessionModificationAdd);
  return session;
}

interface UpdateOptions {
  startBefore: DateTime;
  isRetry: boolean;
  refreshWorkoutDataSilo?: () => Promise<unknown>;
}

/**
 * Changes a workout that still waits. It's sent in its new form as soon as the service can be
 * reached.
 */
async function updateWaiting(
  waiting: CreateActivitySessionInput,
  input: UpdateActivitySessionInput,
): Promise<StoredSession> {
  const { version: _, ...changes } = input;
  const session = { ...waiting, ...changes };
  await changeWaitingWorkout(session);
  return describeWaitingWorkout(session);
}

const findKnown = (id: string) =>
  findWaitingWorkout(id) ?? ActivityWorkoutDataSilo.getCachedData({ sessionId: id })?.data?.session;

type Known = ReturnType<typeof findKnown>;

/**
 * The time zone's offset. A workout keeps that of the place where it was done, unless the person
 * changes its start.
 */
function findOffset(known: Known, startTime: string, startBefore: DateTime): number {
  const isSameStart = DateTime.fromISO(startTime).toMillis() === startBefore.toMillis();
  return (isSameStart ? known?.localTimeOffset : null) ?? localTimeOffsetAt(startTime);
}

/**
 * Adjusts the pauses to new times. If the length stays the same, the pauses move with the workout.
 * Otherwise, they are kept as far as they are within its new times.
 */
function changePauses(known: Known, startTime: string, endTime: string) {
  if (!known?.activityPause?.length || !known.startTime || !known.endTime) return undefined;
  const times = [startTime, endTime, known.startTime.toString(), known.endTime.toString()];
  const [start = 0, end = 0, startBefore = 0, endBefore = 0] = times.map(Date.parse);
  if (start === startBefore && end === endBefore) return undefined;
  const isMoved = Math.abs(end - start - (endBefore - startBefore)) < ONE_SECOND_MS;
  const move = isMoved ? start - startBefore : 0;

  const activityPause = known.activityPause
    .map(({ pauseStartTime, pauseEndTime }) => ({
      from: Math.max(start, Date.parse(pauseStartTime) + move),
      until: Math.min(end, (pauseEndTime ? Date.parse(pauseEndTime) : endBefore) + move),
    }))
    .filter(({ from, until }) => from < until)
    .map(({ from, until }) => ({
      pauseStartTime: new Date(from).toISOString(),
      pauseEndTime: new Date(until).toISOString(),
    }));
  return { activityPause };
}

export async function updateSession(
  changes: Omit<UpdateActivitySessionInput, 'localTimeOffset'>,
  { startBefore, isRetry, refreshWorkoutDataSilo }: UpdateOptions,
): Promise<StoredSession> {
  const known = findKnown(changes.id);
  const input = {
    ...changes,
    localTimeOffset: findOffset(known, changes.startTime, startBefore),
    ...changePauses(known, changes.startTime, changes.endTime),
  };
  const waiting = findWaitingWorkout(input.id);
  if (waiting) return updateWaiting(waiting, input);

  // The workout is also reloaded after a failure, as a change without an answer has given it a new
  // version.
  const data = await update(input, startBefore)
    .catch((error: unknown) => {
      if (isRetry) log.warn(`UpdateError : ${describeError(error)}`);
      throw error;
    })
    .finally(() => afterwards('refreshing the workout', () => refreshWorkoutDataSilo?.()));

  void tellPrograms(DateTime.fromISO(input.startTime), activitySessionModificationUpdate);
  if (!isRetry) recordActivityEditingByOrigin(data);
  return data.manualUpdateActivitySession;
}
