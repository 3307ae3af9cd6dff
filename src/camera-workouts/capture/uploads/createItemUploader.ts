/*
 * Uploads records, clips and results, and gets the credentials right before each upload. Records
 * and clips pass through send(), which requests access for one item. sendResults requests it for
 * several files and hands it to the caller's `report`, which does the upload. Both ways meet in
 * uploadAndRecordMetricsAndBI, which limits, measures and counts the upload and rethrows its
 * errors. They are caught and logged one level further up.
 */
import type { AlgoIngestionMetrics, AnalyticsEventLogger } from '#camera-workouts/base';
import { Ingestion, perfNow } from '#camera-workouts/vocabulary';
import { AiwCloudStorageV2, type CloudStorageResult } from '#native';
import { createUploads } from '#platform/uploads';
import {
  describeError,
  describeObject,
  describeStorageError,
  ONE_MINUTE_MS,
  timeout,
} from '#platform/utilities';

import {
  createCredentialsClient,
  type CredentialsServices,
  type ItemAccess,
  type ItemAccesses,
} from './createCredentialsClient';
import type { Item, ResultItems } from './items';

const KILOBYTE = 1000;
/** The limit for uploading a clip of an exercise. If it takes longer, the network is too slow. */
const LIMIT_MS = 5 * ONE_MINUTE_MS;

export interface UploaderServices extends CredentialsServices {
  analyticsEventLogger: Pick<AnalyticsEventLogger, 'logStatusError'>;
}

/**
 * Uploads items. The functions never reject: if an upload fails, it's logged, counted and left out.
 */
export function createItemUploader(services: UploaderServices) {
  const { logger: log, metrics, analyticsEventLogger: analytics } = services;
  const { getCredentialsAndRecordMetrics, getFilesCredentials } = createCredentialsClient(services);
  const uploads = createUploads('All');

  async function uploadAndRecordMetricsAndBI(
    metric: AlgoIngestionMetrics,
    upload: () => Promise<CloudStorageResult>,
  ): Promise<void> {
    const startedAt = perfNow();
    try {
      // The time limit begins when uploads.send calls this function, whereas the measured time
      // began before, so it includes any wait inside send.
      const { objectSize } = await uploads.send(() => timeout(upload(), LIMIT_MS));
      // A size that is 0 or missing counts as a failure, even if the upload itself has resolved.
      if (!objectSize) throw new Error(`Bad upload size: ${objectSize}`);
      const elapsed = perfNow() - startedAt;
      metrics.client.recordSuccess(metric);
      metrics.client.recordLatency(metric, elapsed);
      // 3,000,000 bytes in 2,000 ms give a size of 3000 and a speed of 1500. Below, an elapsed
      // time under 1 ms is taken as 1, which avoids dividing by 0.
      metrics.client.recordCounter(metric, 'UploadSize', objectSize / KILOBYTE);
      // Bytes per millisecond are the same as kilobytes per second.
      metrics.client.recordCounter(metric, 'UploadSpeed', objectSize / Math.max(elapsed, 1));
    } catch (error) {
      metrics.client.recordFailure(metric);
      const elapsed = Math.round(perfNow() - startedAt);
      const reason = describeError(error);
      analytics.logStatusError('IngestionUpload', 'IngestionUploadError', metric, reason, elapsed);
      throw error;
    }
  }

  async function send(
    { name, metric }: Item,
    instanceId: string | undefined,
    upload: (access: ItemAccess) => Promise<CloudStorageResult>,
  ): Promise<void> {
    try {
      // If this fails, no upload has begun, so the upload's metric isn't touched.
      const access = await getCredentialsAndRecordMetrics(name, instanceId);
      await uploadAndRecordMetricsAndBI(metric, () =>
        upload(access).catch((error: unknown) => {
          // Replaces the storage error before it gets any further, so the logs and analytics
          // receive this description and not the error itself.
          throw new Error(describeStorageError(error, access.credentials));
        }),
      );
    } catch (error) {
      log.error(`skipping ingestion of file ${name} due to an error: ${describeError(error)}`);
    }
  }

  return {
    sendRecord(item: Item, record: object, instanceId?: string): Promise<void> {
      log.debug(`Upload ${item.name}, [id=${instanceId}, data=${describeObject(record)}]`);
      // Turned into text at once, before the wait for credentials, so later changes to the record
      // don't get into the upload.
      const text = JSON.stringify(record);
      return send(item, instanceId, ({ credentials, temporary }) =>
        AiwCloudStorageV2.uploadText(credentials, temporary, Ingestion.JSON_UPLOAD_TYPE, text, {}),
      );
    },

    sendClip(item: Item, path: string, instanceId: string): Promise<void> {
      log.debug(`Upload ${item.name}, [id=${instanceId}, path=${path}]`);
      return send(item, instanceId, ({ credentials, temporary }) =>
        AiwCloudStorageV2.uploadLocalFile(credentials, temporary, path, {}),
      );
    },

    async sendResults(
      { names, metric }: ResultItems,
      instanceId: string,
      report: (accesses: ItemAccesses) => Promise<CloudStorageResult>,
    ): Promise<void> {
      const accesses = await getFilesCredentials(names, instanceId);
      // Files without credentials don't stop the others: the report goes ahead with a partial map,
      // and only an empty one ends it here.
      if (accesses.size === 0) {
        log.warn(`Failed to get any credentials for ${names.join()}. Aborting`);
        return;
      }
      try {
        // One metric covers all the files, as `report` is a single call with a single size.
        await uploadAndRecordMetricsAndBI(metric, () => report(accesses));
      } catch (error) {
        log.error(`skipping ingestion of ${names.join()} due to an error: ${describeError(error)}`);
      }
    },
  };
}
