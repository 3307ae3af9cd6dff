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

/** The present data of a workout. */
export interface WorkoutToStore {
  change: Omit<UpdateActivitySessionInput, 'id' | 'version'>;
  /** The fields that can't be changed later. */
  first: Omit<CreateActivitySessionInput, 'id' | keyof UpdateActivitySessionInput>;
}

/** The number of retries, which follow after one and two seconds. */
const RETRIES = 2;

/** Keeps a session in the service up to date with the workout. Its id stays the same. */
export function createSessionWriter(signal: AbortSignal, log: Pick<TaggedLogger, 'info' | 'warn'>) {
  const id = uuid();
  const owner = rememberWorkoutOwner();
  let stored: StoredSession | undefined;
  /** Whether a call had no answer, as it may have succeeded anyway. */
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
    // The call would use the token of a person who has signed in since.
    if (!mayGoOn()) throw new AnswerDroppedError('The workout is over, or the person has changed.');
    isUncertain = true;
    stored = await change(read());
    isUncertain = false;
    return stored;
  }

  return {
    id,

    /**
     * Writes the workout. `read` is called before each attempt, so that the latest data are sent.
     */
    write: (read: () => WorkoutToStore): Promise<StoredSession> =>
      retry(() => attempt(read), {
        retries: RETRIES,
        shouldRetry: (error) => mayGoOn() && !isRefusedForGood(error),
      }),

    /**
     * Stores the finished workout on the phone. From then on it reaches the service, even if the
     * application is killed.
     */
    async keep({ change: changed, first }: WorkoutToStore): Promise<void> {
      const workout = { ...changed, ...first, id };
      kept = owner.personId.then((personId) => keepWorkout(workout, personId));
      await kept;
    },

    /** Ends the writing. If `write` hasn't succeeded, the stored workout is sent later. */
    async finish(isWritten: boolean): Promise<void> {
      isOver = true;
      if (!isWritten) return sendKeptWorkouts();
      noteStoredWorkout(id);
      // Nobody waits for this, as it may take a while.
      kept
        ?.then(() => forgetWaitingWorkout(id))
        .catch((error: unknown) =>
          log.warn(`The stored workout may go out once more: ${describeError(error)}`),
        );
    },
  };
}
