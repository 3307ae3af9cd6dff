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
  /** As the application counts the exercises. */
  exerciseId: string;
  id: string;
  /** The folder of its files in the storage, without a slash at its end. */
  path: string;
  uploadProtocol: string;
  status: 'InProgress' | 'Completed' | 'Failed';
  errorType?: string;
  error?: string;
  /** More than once if it was reported again. */
  timesEnded: number;
}

export interface Session extends Owner {
  id: string;
  type: SessionType;
  startedAt: number;
  /** In the order in which they were started. An exercise that was interrupted has several. */
  takes: readonly Take[];
  /** What ended it. */
  endedBy?: 'end' | 'cancel' | 'fail';
  endedAt?: number;
  failureReason?: string;
  /** When the result comes, and whether it can be computed. */
  resultAt?: number;
  hasResult?: boolean;
  hasMoved?: boolean;
  isResultWritten?: boolean;
}

interface Computing {
  /** From a session's end to its result. */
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

/** Those that have arrived by now. */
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
  /** The next exercise that ends can't be read. */
  failNextExercise: (errorType = 'PersonNotVisible') => nextError.set(errorType),
};

export function putSession(session: Session): void {
  const all = sessions.get();
  const isKnown = all.some(({ id }) => id === session.id);
  sessions.set(
    isKnown ? all.map((one) => (one.id === session.id ? session : one)) : [...all, session],
  );
}

/** No timer does it, so that it holds after a jump and a reload too. */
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

/** The oldest first. */
export function sessionsOf(personId: string): readonly Session[] {
  carryOutDeletions();
  writeDueResults();
  return sessions.get().filter((one) => one.personId === personId);
}

/** The newest first. */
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

/** What comes of a take that has just ended. Who uploads has to have done so by then. */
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
