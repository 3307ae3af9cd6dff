import { DateTime } from 'luxon';
import { v5 as createUuidOf } from 'uuid';

import { Authentication, failureAsJson } from '#platform/authentication';
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';
import { ONE_DAY_MS, RivuzePersistentStorage } from '#platform/utilities';

import { errorLog } from '../telemetry';
import { insightsWidgetReadCacheClient } from './readCache';

const KEY_NAMESPACE = '0f4b8f0e-5c0a-4c0e-9a51-3b7d6d2f8c11';

/** How long the insights service may take to delete what it holds. */
const TIME_TO_DELETE_SLA = ONE_DAY_MS;

const insightsDeleteDataMetricsRecorder = createMetrics({
  serviceName: 'InsightsDeleteDataMetrics',
  metrics: {
    insightsDeleteRequestHandledSuccess: ['Count'],
    insightsSetClearTimestamp: DECORATED_METRICS,
    insightsGetClearTimestamp: DECORATED_METRICS,
  },
});
const { recordCounter, successRateFunctionAsync, timedFunctionAsync } =
  insightsDeleteDataMetricsRecorder;

/** The success rate always counts, but the time only in the foreground. */
function measured<Result>(method: string, call: () => Promise<Result>) {
  return timedFunctionAsync(method, false)(successRateFunctionAsync(method)(call));
}

/**
 * The stored time outlives a sign-out, so its key names the person: the next person's data isn't
 * being deleted. The key can't be the person's id, as nothing may tell of a person who has deleted
 * everything.
 */
async function findKey(): Promise<string> {
  const personId = (await Authentication.getCurrentPersonId()) ?? '';
  return `insightsClearTimestamp:${createUuidOf(personId, KEY_NAMESPACE)}`;
}

const saveClearTimestamp = measured('insightsSetClearTimestamp', async () =>
  RivuzePersistentStorage.setItem(await findKey(), new Date().toISOString()),
);

const getClearTimestamp = measured(
  'insightsGetClearTimestamp',
  async () =>
    (await RivuzePersistentStorage.getItem(await findKey())) ??
    // The earlier application's, which named nobody.
    RivuzePersistentStorage.getItem('insightsClearTimestamp'),
);

/** Handles a deletion, whatever its scope. It never rejects. */
export async function handleDataDeletion(): Promise<void> {
  insightsWidgetReadCacheClient.clear();
  try {
    await saveClearTimestamp();
    recordCounter('insightsDeleteRequestHandledSuccess', 'Count', 1);
  } catch (error) {
    errorLog.error(`Failed to execute delete data callback after deletion ${failureAsJson(error)}`);
    recordCounter('insightsDeleteRequestHandledSuccess', 'Count', 0);
  }
}

/** Whether the current person's data is being deleted. Rejects when the storage can't be read. */
export async function isWithinDataDeletionPeriod(): Promise<boolean> {
  const requestedAt = DateTime.fromISO((await getClearTimestamp()) ?? '', { zone: 'utc' });
  return requestedAt.isValid && Date.now() - requestedAt.toMillis() < TIME_TO_DELETE_SLA;
}
