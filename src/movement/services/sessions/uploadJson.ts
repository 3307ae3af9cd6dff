import { braskMetrics, metricsRecordFailure, metricsRecordSuccess } from '#movement/shared';
import { BraskCloudStorage } from '#native';
import { ONE_SECOND_MS, retry } from '#platform/utilities';

import { describeObject, log } from '../../common/log';
import type { UploadSettings } from '../../common/records';
import { untilOnline } from '../untilOnline';
import { describeStorageError } from './describeStorageError';

const METRIC = 'nativeUploadObjectAsText';
const TRIES = { retries: 4, factor: 1, minTimeout: 5 * ONE_SECOND_MS };

/** Waits for the network as long as it's wanted. The key is complete. Never rejects. */
export async function uploadJson(
  value: object,
  { bucket, key }: { bucket: string; key: string },
  { credentials, temporary }: UploadSettings,
  isWanted: () => boolean,
): Promise<void> {
  log.verbose(`${METRIC}: ${key} ${describeObject(value)}`);
  const settings = { ...temporary, bucket, prefix: '' };
  const text = JSON.stringify(value);

  async function attempt(): Promise<boolean> {
    await untilOnline();
    if (!isWanted()) return false;
    // Not what was spent waiting.
    braskMetrics.startLatencyTimer(METRIC, key);
    await BraskCloudStorage.uploadText(credentials, settings, key, 'application/json', text);
    return true;
  }

  try {
    if (!(await retry(attempt, TRIES))) return;
    braskMetrics.stopTimerAndRecordForegroundOnlyLatency(METRIC, false, key);
    metricsRecordSuccess(METRIC);
  } catch (error) {
    metricsRecordFailure(METRIC);
    const reason = describeStorageError(error, credentials);
    log.error(`Metadata upload to ${key} failed with ${reason}`);
  } finally {
    braskMetrics.clearLatencyStartEvent(METRIC, key);
  }
}
