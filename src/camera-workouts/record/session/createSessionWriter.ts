import { v4 as uuid } from 'uuid';

import { forgetWaitingWorkout, keepWorkout, sendKeptWorkouts } from '#activity';
import { noteStoredWorkout } from '#activity/data';
import {
  MutationManualCreateActivitySession,
  MutationManualUpdateActivitySession,
  type CreateActivitySessionInput,
  type StoredSession,
  type UpdateActivitySessionInput,
} from '#biometrics/requests';
import { rememberWorkoutOwner, type TaggedLogger } from '#camera-workouts/vocabulary';
import { AnswerDroppedError } from '#platform/authentication';
import { isRefusedForGood } from '#platform/health-data';
import { describeError, retry } from '#platform/utilities';

import { getSingleActivitySession, sendActivitySession } from './requests';

/** A workout as it is now. */
export interface WorkoutToStore {
  change: Omit<UpdateActivitySessionInput, 'id' | 'version'>;
  /** What can't be changed later. */
  first: Omit<CreateActivitySessionInput, 'id' | keyof UpdateActivitySessionInput>;
}

/** Two more, after one second and two. */
const RETRIES = 2;

/** Keeps one session of the service as the workout is, under an id that lasts for the whole workout. */
export function createSessionWriter(signal: AbortSignal, log: Pick<TaggedLogger, 'info' | 'warn'>) {
  const id = uuid();
  const owner = rememberWorkoutOwner();
  let stored: StoredSession | undefined;
  /** After a call without an answer: it may have been carried out all the same. */
  let isUncertain = false;
  let isOver = false;
  let kept: Promise<void> | undefined;

  const mayGoOn = () => !signal.aborted && !isOver && owner.isThere();

  async function change({ change: changed, first }: WorkoutToStore): Promise<StoredSession> {
    const { endTime, sessionSubtype } = changed;
    if (!stored) {
      log.info(`Create new TELVO session, [endTime=${endTime}, sessionType=${sessionSubtype}]`);
      const input = { ...changed, ...first, id };
      const data = await sendActivitySession(MutationManualCreateActivitySession, input);
      return data.manualCreateActivitySession;
    }
    const { version } = stored;
    log.info(`Update existing TELVO session, [endTime=${endTime}, latestSession=${id} ${version}]`);
    const input = { ...changed, id, version };
    const data = await sendActivitySession(MutationManualUpdateActivitySession, input);
    return data.manualUpdateActivitySession;
  }

  async function attempt(read: () => WorkoutToStore): Promise<StoredSession> {
    if (isUncertain) stored = (await getSingleActivitySession(id)) ?? undefined;
    // The call would go out with the token of whoever is current by then.
    if (!mayGoOn()) throw new AnswerDroppedError('The workout is over, or the person has changed.');
    isUncertain = true;
    stored = await change(read());
    isUncertain = false;
    return stored;
  }

  return {
    id,

    /** `read` is asked before each attempt, so that the workout goes out as it is then. */
    write: (read: () => WorkoutToStore): Promise<StoredSession> =>
      retry(() => attempt(read), {
        retries: RETRIES,
        shouldRetry: (error) => mayGoOn() && !isRefusedForGood(error),
      }),

    /** The workout has ended. From then on it gets to the service, whatever becomes of this run. */
    async keep({ change: changed, first }: WorkoutToStore): Promise<void> {
      const workout = { ...changed, ...first, id };
      kept = owner.personId.then((personId) => keepWorkout(workout, personId));
      await kept;
    },

    /** Either `write` has brought all of it there, or what was kept goes out by itself. */
    async finish(isWritten: boolean): Promise<void> {
      isOver = true;
      if (!isWritten) return sendKeptWorkouts();
      noteStoredWorkout(id);
      // Both may take a while.
      kept
        ?.then(() => forgetWaitingWorkout(id))
        .catch((error: unknown) =>
          log.warn(`The stored workout may go out once more: ${describeError(error)}`),
        );
    },
  };
}
