import { braskMetrics, metricsRecordFailure, metricsRecordSuccess } from '#movement/for-workouts';
import { describeError } from '#platform/utilities';

import { describeObject, log } from '../../base/log';
import type { Storage } from '../cloud-storage';

const METRIC = 'nativeUploadObjectAsText';

export interface StoragePlace {
  /** The person's own, unless the service has named another. */
  bucket?: string;
  /** Complete. */
  key: string;
}

/** Waits for the network until the signal says that nobody wants it any more. Never rejects. */
export async function uploadMetadata(
  storage: Storage,
  value: object,
  { bucket, key }: StoragePlace,
  signal: AbortSignal,
): Promise<void> {
  log.verbose(`${METRIC}: ${key} ${describeObject(value)}`);

  async function upload() {
    // Not what was spent waiting.
    braskMetrics.startLatencyTimer(METRIC, key);
    await storage.uploadJson(key, value, bucket);
    braskMetrics.stopTimerAndRecordForegroundOnlyLatency(METRIC, false, key);
  }

  try {
    await storage.persist(upload, { signal });
    metricsRecordSuccess(METRIC);
  } catch (error) {
    if (signal.aborted) return;
    metricsRecordFailure(METRIC);
    log.error(`Metadata upload to ${key} failed with ${describeError(error)}`);
  } finally {
    braskMetrics.clearLatencyStartEvent(METRIC, key);
  }
}

/** What tells of one exercise's film. */
export const uploadExerciseMetadata =
  braskMetrics.decorateAsync('uploadExerciseMetadata')(uploadMetadata);
