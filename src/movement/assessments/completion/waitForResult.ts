import { braskMetrics } from '#movement/for-workouts';
import { Authentication } from '#platform/authentication';
import { createCustomError, ONE_SECOND_MS } from '#platform/utilities';

import { SessionStatus } from '../../base/enums';
import { log } from '../../base/log';
import type { SessionDataResult } from '../../base/records';
import { trySeveralTimesSequential } from '../../services/trySeveralTimesSequential';
import { pollGetSessionStatus, pollLatestSession } from '../history';

interface Patience {
  attempts: number;
  limitMs: number;
}

/** Somebody watches. */
const USUAL_PATIENCE: Patience = { attempts: 15, limitMs: 30 * ONE_SECOND_MS };
/** They know that it takes longer. */
const LONG_PATIENCE: Patience = { attempts: 40, limitMs: 600 * ONE_SECOND_MS };

/** Its films are still being sent, or the service is still at it. */
export const LateResultError = createCustomError('LateResultError');
/** There will never be a result: the service couldn't read the films, or has none any more. */
export const UnscoredError = createCustomError('UnscoredError');

async function askWhetherDone(sessionId: string): Promise<SessionStatus | null> {
  const status = await pollGetSessionStatus(sessionId);
  if (status !== SessionStatus.IN_PROGRESS) return status;
  braskMetrics.recordCounter('pollSessionStatus.InProgress', 'Count');
  return null;
}

async function fetchResult(
  sessionId: string,
  { attempts, limitMs }: Patience,
): Promise<SessionDataResult> {
  // Without a token every attempt would fail, and the person would wait for nothing.
  await Authentication.getAccessToken();
  const status = await trySeveralTimesSequential(attempts, limitMs, () =>
    askWhetherDone(sessionId),
  );
  if (status === null) throw new LateResultError('Latest session not found');
  log.info(`The session ${sessionId} is ${status}`);
  if (status !== SessionStatus.COMPLETED) {
    throw new UnscoredError(`No session results, sessionStatus is: ${status}`);
  }
  const result = await pollLatestSession(sessionId);
  if (!result) throw new Error('sessionResults is null');
  return result;
}

const waits = new Map<string, Promise<SessionDataResult>>();

export const isAwaited = (sessionId: string): boolean => waits.has(sessionId);

/** Whoever waits for the same session at the same time shares the wait. */
export function waitForResult(sessionId: string): Promise<SessionDataResult> {
  const wait = waits.get(sessionId) ?? fetchResult(sessionId, USUAL_PATIENCE);
  waits.set(sessionId, wait);
  const forget = () => void waits.delete(sessionId);
  wait.then(forget, forget);
  return wait;
}

/** For a result that has been waited for in vain. */
export const waitForLateResult = (sessionId: string): Promise<SessionDataResult> =>
  fetchResult(sessionId, LONG_PATIENCE);
