import { braskMetrics } from '#movement/for-workouts';
import { Authentication } from '#platform/authentication';
import {
  type Bail,
  createCustomError,
  ONE_DAY_MS,
  ONE_MINUTE_MS,
  ONE_SECOND_MS,
  retry,
} from '#platform/utilities';

import { SessionStatus } from '../../base/enums';
import { onPersonLeft } from '../../base/forPerson';
import { log } from '../../base/log';
import type { SessionDataResult } from '../../base/records';
import { trySeveralTimesSequential } from '../../services/trySeveralTimesSequential';
import { untilOnline } from '../../services/untilOnline';
import { isUnknownSession, pollGetSessionStatus, pollLatestSession } from '../history';

/** How often to ask while somebody watches. */
const ATTEMPTS = 15;
const PATIENCE_MS = 30 * ONE_SECOND_MS;

/**
 * How long to wait once people know that it takes longer. After that, the result counts as lost.
 */
const LONG_PATIENCE_MS = ONE_DAY_MS;

/** The result is late: the films are still being sent, or the service is still working. */
export const LateResultError = createCustomError('LateResultError');
/** There will never be a result: the service couldn't read the films, or has none any more. */
export const UnscoredError = createCustomError('UnscoredError');

/** Sessions that a page shows. It then says what came of them. */
export const shownSessions = new Set<string>();

async function askWhetherDone(sessionId: string): Promise<SessionStatus | null> {
  const status = await pollGetSessionStatus(sessionId);
  if (status !== SessionStatus.IN_PROGRESS) return status;
  braskMetrics.recordCounter('pollSessionStatus.InProgress', 'Count');
  return null;
}

async function readResult(sessionId: string, status: SessionStatus): Promise<SessionDataResult> {
  log.info(`The session ${sessionId} is ${status}`);
  if (status !== SessionStatus.COMPLETED) {
    throw new UnscoredError(`No session results, sessionStatus is: ${status}`);
  }
  const result = await pollLatestSession(sessionId);
  if (!result) throw new LateResultError('sessionResults is null');
  return result;
}

async function fetchResult(sessionId: string): Promise<SessionDataResult> {
  // Without a token, every attempt would fail, and the person would wait for nothing.
  await Authentication.getAccessToken();
  const status = await trySeveralTimesSequential(ATTEMPTS, PATIENCE_MS, () =>
    askWhetherDone(sessionId),
  );
  if (status === null) throw new LateResultError('Latest session not found');
  return readResult(sessionId, status);
}

const waits = new Map<string, Promise<SessionDataResult>>();

export const isAwaited = (sessionId: string): boolean => waits.has(sessionId);

/** Waits for a session's result. Callers that wait for the same session share the wait. */
export function waitForResult(sessionId: string): Promise<SessionDataResult> {
  const wait = waits.get(sessionId) ?? fetchResult(sessionId);
  waits.set(sessionId, wait);
  const forget = () => void waits.delete(sessionId);
  wait.then(forget, forget);
  return wait;
}

/**
 * Whether an error means that there is no result. A phone that is offline, or meets a service in
 * trouble, can't know.
 */
const isWithoutResult = (error: unknown) =>
  error instanceof LateResultError || isUnknownSession(error);

/**
 * Waits for a late result. `since` is when the service had all films, in epoch milliseconds. The
 * wait ends when the person leaves.
 */
export async function waitForLateResult(
  sessionId: string,
  since: number,
): Promise<SessionDataResult> {
  let hasLeft = false;
  const stopListening = onPersonLeft(() => (hasLeft = true));

  async function look(bail: Bail): Promise<SessionDataResult> {
    await untilOnline();
    if (hasLeft) bail(new Error('Nobody waits for it any more'));
    try {
      const status = await askWhetherDone(sessionId);
      if (status === null) throw new LateResultError('The service is still at it');
      return await readResult(sessionId, status);
    } catch (error) {
      if (!isWithoutResult(error) || Date.now() - since < LONG_PATIENCE_MS) throw error;
      throw new UnscoredError('The service has never finished it');
    }
  }
  try {
    return await retry(look, {
      retries: Infinity,
      factor: 1.5,
      minTimeout: 5 * ONE_SECOND_MS,
      maxTimeout: 30 * ONE_MINUTE_MS,
      shouldRetry: (error) => !(error instanceof UnscoredError),
    });
  } finally {
    stopListening();
  }
}
