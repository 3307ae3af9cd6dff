import { DateTime } from 'luxon';

import {
  expectsBandBiometricsAsync,
  MutationDeleteActivityScoreGoal,
  MutationPutActivityScoreGoal,
  QueryActivityScoreGoal,
  refreshActivitySummaryDataSilo,
} from '#activity/data';
import { createPersonMemory } from '#platform/authentication';
import { meshLineClient } from '#platform/health-data';
import { createLogger, describeError, isKnownToBeOffline } from '#platform/utilities';

import { activityScoreGoalsApiMetrics as metrics, measured } from '../metrics';
import { GoalSyncError, syncBand, type SyncFailureReason } from './syncBand';

const log = createLogger('ActivityScoreGoalsHelper');

type RequestFailure = 'Offline' | 'RequestFailed';

export interface GoalChangeCallbacks {
  onIsPendingCallback: () => void;
  onIsDoneCallback: () => void;
  onSyncFailedCallback: (reason: SyncFailureReason | RequestFailure) => void;
}

export type GoalChangeResult = { type: 'Success' } | { type: RequestFailure; lastError: unknown };

type Change = 'Update' | 'Deleted';

/**
 * Counts changes of the goal, as only the latest one of the present person may report its progress.
 */
const changes = createPersonMemory(() => ({ count: 0 }));

async function readVersion(): Promise<string | undefined> {
  const { data } = await measured(metrics, 'getWeeklyScore', () =>
    meshLineClient.query({ query: QueryActivityScoreGoal, fetchPolicy: 'no-cache' }),
  );
  return data.activityScoreGoal?.version;
}

async function putGoal(goalValue: number): Promise<void> {
  const variables = { goalValue, version: await readVersion() };
  await measured(metrics, 'setWeeklyScore', () =>
    meshLineClient.mutate({ mutation: MutationPutActivityScoreGoal, variables }),
  );
}

async function deleteGoal(): Promise<void> {
  const version = await readVersion();
  if (!version) return metrics.recordCounter('deleteWithNoVersion', 'SuccessRate', 1);

  await measured(metrics, 'deleteWeeklyScore', () =>
    meshLineClient.mutate({ mutation: MutationDeleteActivityScoreGoal, variables: { version } }),
  );
}

async function tellBand(change: Change, callbacks: GoalChangeCallbacks): Promise<void> {
  const ofPerson = changes.get();
  const number = (ofPerson.count += 1);
  const isLatest = () => changes.get() === ofPerson && ofPerson.count === number;

  try {
    if (await expectsBandBiometricsAsync()) {
      callbacks.onIsPendingCallback();
      await measured(metrics, 'uiResyncTotalDuration', () =>
        measured(metrics, `uiSyncDurationAfterGoal${change}`, syncBand).catch((error: unknown) => {
          if (!isLatest()) throw error;
          return measured(metrics, `uiResyncDurationAfterGoal${change}`, syncBand);
        }),
      );
    }
    if (isLatest()) callbacks.onIsDoneCallback();
  } catch (error) {
    log.warn(describeError(error));
    const reason = error instanceof GoalSyncError ? error.code : 'SyncFailed';
    if (isLatest()) callbacks.onSyncFailedCallback(reason);
  }
}

async function changeGoal(
  change: Change,
  request: () => Promise<void>,
  callbacks: GoalChangeCallbacks,
): Promise<GoalChangeResult> {
  try {
    await request();
    void tellBand(change, callbacks);
    return { type: 'Success' };
  } catch (lastError) {
    log.error(`The goal wasn't changed: ${describeError(lastError)}`);
    const type = (await isKnownToBeOffline()) ? 'Offline' : 'RequestFailed';
    callbacks.onSyncFailedCallback(type);
    return { type, lastError };
  } finally {
    // The figures are also refreshed after a failure, as the service may have changed the goal
    // without an answer.
    refreshActivitySummaryDataSilo(DateTime.now());
  }
}

/**
 * Changes the weekly goal. The functions resolve with the service's answer, and never reject. The
 * callbacks report the rest.
 */
export const ActivityScoreGoalsHelper = {
  setWeeklyScoreGoal: (goal: number, callbacks: GoalChangeCallbacks) =>
    changeGoal('Update', () => putGoal(goal), callbacks),
  deleteWeeklyScoreGoal: (callbacks: GoalChangeCallbacks) =>
    changeGoal('Deleted', deleteGoal, callbacks),
};
