import { braskMetrics, metricsRecordFailure, metricsRecordSuccess } from '#movement/shared';
import { BraskCloudStorage } from '#native';
import { describeStorageError, ONE_SECOND_MS, retry, timeout } from '#platform/utilities';

import { describeObject, log } from '../../common/log';
import type { UploadSettings } from '../../common/records';
import { untilOnline } from '../untilOnline';
import { fetchCloudStorageCredentials } from './storageCredentials';

const METRIC = 'nativeUploadObjectAsText';
const TRIES = { retries: 10, factor: 1, minTimeout: 5 * ONE_SECOND_MS };
/** A slower network is as good as none. */
const LIMIT_MS = 45 * ONE_SECOND_MS;

/** Waits for the network as long as it's wanted. The key is complete. Never rejects. */
export async function uploadJson(
  value: object,
  { bucket, key }: { bucket: string; key: string },
  settings: UploadSettings,
  isWanted: () => boolean,
): Promise<void> {
  log.verbose(`${METRIC}: ${key} ${describeObject(value)}`);
  const text = JSON.stringify(value);
  let latest = settings;

  async function attempt(number: number): Promise<boolean> {
    await untilOnline();
    if (!isWanted()) return false;
    // The first ones may have run out while the phone was offline.
    if (number > 1) latest = await fetchCloudStorageCredentials();
    const { credentials, temporary } = latest;
    const place = { ...temporary, bucket, prefix: '' };
    // Not what was spent waiting.
    braskMetrics.startLatencyTimer(METRIC, key);
    await timeout(
      BraskCloudStorage.uploadText(credentials, place, key, 'application/json', text),
      LIMIT_MS,
    );
    return true;
  }

  try {
    if (!(await retry((_bail, number) => attempt(number), TRIES))) return;
    braskMetrics.stopTimerAndRecordForegroundOnlyLatency(METRIC, false, key);
    metricsRecordSuccess(METRIC);
  } catch (error) {
    metricsRecordFailure(METRIC);
    const reason = describeStorageError(error, latest.credentials);
    log.error(`Metadata upload to ${key} failed with ${reason}`);
  } finally {
    braskMetrics.clearLatencyStartEvent(METRIC, key);
  }
}
