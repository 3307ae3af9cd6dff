import { braskMetrics, metricsRecordFailure, metricsRecordSuccess } from '#movement/for-workouts';
import { describeError } from '#platform/utilities';

import { describeObject, log } from '../../base/log';
import type { Storage } from '../cloud-storage';

const METRIC = 'nativeUploadObjectAsText';

export interface StoragePlace {
  /** The storage's bucket. By default it's the person's own. */
  bucket?: string;
  /** The complete key. */
  key: string;
}

/**
 * Uploads metadata. It waits for the network, until the signal says that nobody wants it any more.
 * Never rejects.
 */
export async function uploadMetadata(
  storage: Storage,
  value: object,
  { bucket, key }: StoragePlace,
  signal: AbortSignal,
): Promise<void> {
  log.verbose(`${METRIC}: ${key} ${describeObject(value)}`);

  async function upload() {
    // Started here, so as not to include the wait.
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

/** Uploads the metadata of one exercise's film. */
export const uploadExerciseMetadata =
  braskMetrics.decorateAsync('uploadExerciseMetadata')(uploadMetadata);
