import { DateTime } from 'luxon';

import { simulatedState } from '#simulator/state';

import { carryOutDeletions, whenDeleted } from '../healthData/slices/dataDeletion';
import { deleteObjects, storedObjects } from '../objectStorage/objectStore';
import type { Owner } from './access';
import {
  createAssessment,
  createResult,
  putResult,
  storedResults,
  type SessionType,
} from './results';
import { prefixOf } from './storage';

/** One recording of one exercise. */
export interface Take {
  /** The number that the application gives the exercise. */
  exerciseId: string;
  id: string;
  /** The folder of its files in the storage, without a slash at its end. */
  path: string;
  uploadProtocol: string;
  status: 'InProgress' | 'Completed' | 'Failed';
  errorType?: string;
  error?: string;
  /** How often the end was reported. More than once means that it was reported again. */
  timesEnded: number;
}

export interface Session extends Owner {
  id: string;
  type: SessionType;
  startedAt: number;
  /**
   * The recordings in the order in which they were started. An interrupted exercise has several.
   */
  takes: readonly Take[];
  /** The request that ended the session. */
  endedBy?: 'end' | 'cancel' | 'fail';
  endedAt?: number;
  failureReason?: string;
  /** When the result is due. `hasResult` tells whether it can be computed. */
  resultAt?: number;
  hasResult?: boolean;
  hasMoved?: boolean;
  isResultWritten?: boolean;
}

interface Computing {
  /** How long a session's result takes after its end, in milliseconds. */
  takesMs: number;
  fails: boolean;
  /** Whether the camera saw any movement. If not, the scores are 0. */
  seesMovement: boolean;
}

const sessions = simulatedState<readonly Session[]>('cloud.movement.sessions', () => []);
const computing = simulatedState<Computing>('cloud.movement.computing', () => ({
  takesMs: 1000,
  fails: false,
  seesMovement: true,
}));
const nextError = simulatedState<string | null>('cloud.movement.nextError', () => null);

/** Deletes those films of a session that have arrived by now. */
export const deleteFilms = (session: Session) =>
  deleteObjects(`${prefixOf(session)}${session.id}/`);

whenDeleted('BRASK_SESSIONS', (personId, before) => {
  const isGone = (one: Session) => one.personId === personId && one.startedAt <= before;
  sessions.get().filter(isGone).forEach(deleteFilms);
  sessions.update((all) => all.filter((one) => !isGone(one)));
});

export const computingOfResults = {
  get: computing.get,
  set: (change: Partial<Computing>) => computing.update((before) => ({ ...before, ...change })),
  /** Makes the next exercise that ends unreadable. */
  failNextExercise: (errorType = 'PersonNotVisible') => nextError.set(errorType),
};

export function putSession(session: Session): void {
  const all = sessions.get();
  const isKnown = all.some(({ id }) => id === session.id);
  sessions.set(
    isKnown ? all.map((one) => (one.id === session.id ? session : one)) : [...all, session],
  );
}

/**
 * Writes the results that are due. No timer does it, so that it also works after a clock jump or a
 * reload.
 */
function writeDueResults() {
  for (const session of sessions.get()) {
    const { id, personId, type, startedAt, endedAt = 0, resultAt = Infinity } = session;
    if (!session.hasResult || session.isResultWritten || resultAt > Date.now()) continue;

    putSession({ ...session, isResultWritten: true });
    const told = { id, start: DateTime.fromMillis(startedAt), end: DateTime.fromMillis(endedAt) };
    const result =
      type === 'EVALUATION'
        ? createAssessment(personId, { ...told, hasMoved: session.hasMoved })
        : createResult({ ...told, type, sessionSummary: { exercises: [] } });
    putResult(personId, result, startedAt);
  }
}

/** The person's sessions, the oldest first. */
export function sessionsOf(personId: string): readonly Session[] {
  carryOutDeletions();
  writeDueResults();
  return sessions.get().filter((one) => one.personId === personId);
}

/** The person's results, the newest first. */
export function resultsOf(personId: string) {
  carryOutDeletions();
  writeDueResults();
  return storedResults(personId);
}

export function statusOf({ id, personId, endedBy, hasResult, resultAt = 0 }: Session) {
  if (endedBy === 'cancel') return 'Canceled';
  if (endedBy === 'fail') return 'Failed';
  if (!endedBy || resultAt > Date.now()) return 'InProgress';
  if (!hasResult) return 'Failed';
  return resultsOf(personId).some((one) => one.id === id) ? 'Completed' : 'Deleted';
}

/** Judges a recording that has just ended. Its upload has to be complete by then. */
function judge({ path, uploadProtocol }: Take): Pick<Take, 'status' | 'errorType' | 'error'> {
  const errorType = nextError.get();
  if (errorType) {
    nextError.set(null);
    return { status: 'Failed', errorType, error: 'The exercise could not be read.' };
  }
  const hasFilm = storedObjects(`${path}/`).some(
    ({ contentType }) => contentType !== 'application/json',
  );
  if (hasFilm || uploadProtocol === 'NoUpload') return { status: 'Completed' };
  return { status: 'Failed', errorType: 'FilmMissing', error: `Nothing was filmed at ${path}.` };
}

export function endTake(session: Session, take: Take): void {
  const outcome = take.timesEnded > 0 ? {} : judge(take);
  const ended = { ...take, ...outcome, timesEnded: take.timesEnded + 1 };
  putSession({ ...session, takes: session.takes.map((one) => (one === take ? ended : one)) });
}

export function endSession(session: Session): void {
  const { takesMs, fails, seesMovement } = computing.get();
  const isAssessment = session.type === 'EVALUATION';
  putSession({
    ...session,
    endedBy: 'end',
    endedAt: Date.now(),
    resultAt: Date.now() + (isAssessment ? takesMs : 0),
    hasResult: !isAssessment || !fails,
    hasMoved: seesMovement,
  });
}
