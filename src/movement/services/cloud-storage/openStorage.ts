import { braskMetrics } from '#movement/for-workouts';
import { BraskCloudStorage } from '#native';
import { createUploads } from '#platform/uploads';
import { describeStorageError, ONE_MINUTE_MS, ONE_SECOND_MS, timeout } from '#platform/utilities';

import type { UploadSettings } from '../../base/records';
import { persist, type Persistence } from './persist';
import { fetchCloudStorageCredentials } from './storageCredentials';

/**
 * Credentials are renewed after this time. They are valid for an hour, and a film may wait for a
 * network longer than that.
 */
const RENEWAL_MS = 45 * ONE_MINUTE_MS;
/** The time limit for some seconds of film. A slower network counts as none. */
const LIMIT_MS = 45 * ONE_SECOND_MS;

/**
 * Opens an assessment's folder in the person's cloud storage. Keys are complete, and errors can be
 * logged.
 */
export function openStorage(settings: UploadSettings, folder: string) {
  const prefix = `${settings.temporary.prefix}${folder}/`;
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
      // The credentials may be the reason, so new ones are fetched.
      fetchedAt = -Infinity;
      throw new Error(describeStorageError(error, credentials));
    }
  }

  const sendText = (key: string, text: string, bucket?: string) =>
    send(({ credentials, temporary }) =>
      BraskCloudStorage.uploadText(
        credentials,
        { ...temporary, bucket: bucket ?? temporary.bucket },
        key,
        'application/json',
        text,
      ),
    );

  /** Whether the storage accepts anything. If not, a failure says nothing about the film. */
  const takesAnything = () =>
    sendText(`${prefix}open.json`, '{}').then(
      () => true,
      () => false,
    );

  return {
    getSettings,
    /** The uploads of another native module. */
    uploads,
    /** The beginning of all keys of the assessment. */
    prefix,
    isTransferUtilEnabled: settings.temporary.isTransferUtilEnabled === 'true',

    uploadJson: braskMetrics.decorateAsync('uploadText')(
      (key: string, value: object, bucket?: string) => sendText(key, JSON.stringify(value), bucket),
    ),
    uploadLocalFile: braskMetrics.decorateAsync('uploadLocalFile')((key: string, path: string) =>
      send(({ credentials, temporary }) =>
        BraskCloudStorage.uploadLocalFile(credentials, temporary, key, path),
      ),
    ),
    /** Repeats something that is sent to the storage. */
    persist: <Result>(act: () => Promise<Result>, persistence: Persistence) =>
      persist(act, { ...persistence, isOwnFault: takesAnything }),
  };
}

export type Storage = ReturnType<typeof openStorage>;
