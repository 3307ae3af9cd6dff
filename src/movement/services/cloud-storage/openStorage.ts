import { braskMetrics } from '#movement/for-workouts';
import { BraskCloudStorage } from '#native';
import { createUploads } from '#platform/uploads';
import { describeStorageError, ONE_MINUTE_MS, ONE_SECOND_MS, timeout } from '#platform/utilities';

import type { UploadSettings } from '../../base/records';
import { fetchCloudStorageCredentials } from './storageCredentials';

/** They open the storage for an hour, and a film may wait for a network longer than that. */
const RENEWAL_MS = 45 * ONE_MINUTE_MS;
/** For some seconds of film. A slower network is as good as none. */
const LIMIT_MS = 45 * ONE_SECOND_MS;

/** One assessment's way to the person's place in the cloud. Keys are complete, and errors can be logged. */
export function openStorage(settings: UploadSettings) {
  let latest = settings;
  let fetchedAt = Date.now();
  const uploads = createUploads('Brask');

  async function getSettings(): Promise<UploadSettings> {
    if (Date.now() - fetchedAt > RENEWAL_MS) {
      latest = await fetchCloudStorageCredentials();
      fetchedAt = Date.now();
    }
    return latest;
  }

  async function send(write: (storage: UploadSettings) => Promise<unknown>) {
    const { credentials, temporary } = await getSettings();
    try {
      const place = { credentials, temporary: { ...temporary, prefix: '' } };
      await uploads.send(() => timeout(write(place), LIMIT_MS));
    } catch (error) {
      // They may be what is wrong.
      fetchedAt = -Infinity;
      throw new Error(describeStorageError(error, credentials));
    }
  }

  return {
    getSettings,
    /** For what another module of the phone sends. */
    uploads,
    /** Of all that is the person's. */
    prefix: settings.temporary.prefix,
    isTransferUtilEnabled: settings.temporary.isTransferUtilEnabled === 'true',

    uploadJson: braskMetrics.decorateAsync('uploadText')(
      (key: string, value: object, bucket?: string) =>
        send(({ credentials, temporary }) =>
          BraskCloudStorage.uploadText(
            credentials,
            { ...temporary, bucket: bucket ?? temporary.bucket },
            key,
            'application/json',
            JSON.stringify(value),
          ),
        ),
    ),
    uploadLocalFile: braskMetrics.decorateAsync('uploadLocalFile')((key: string, path: string) =>
      send(({ credentials, temporary }) =>
        BraskCloudStorage.uploadLocalFile(credentials, temporary, key, path),
      ),
    ),
  };
}

export type Storage = ReturnType<typeof openStorage>;
