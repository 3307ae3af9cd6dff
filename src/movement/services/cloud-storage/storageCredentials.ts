import * as v from 'valibot';

import { braskMetrics } from '#movement/for-workouts';
import { createPersonCheck } from '#platform/authentication';
import { apiToImplementation, ResponseNotOkError } from '#platform/signed-requests';
import { NonTimeout, retryableAsync, RetryableError } from '#platform/utilities';

import {
  braskOperation,
  braskServices,
  clientConfigParams,
  fetchRemoteConfig,
} from '../../base/configuration';
import { isDebugFlagOverride } from '../../base/debugFlags';
import { log } from '../../base/log';
import type { UploadSettings } from '../../base/records';
import { withoutAnswer } from '../withoutAnswer';

const CALLER = 'movement';

const Text = v.pipe(v.string(), v.nonEmpty());

const requestCredentials = apiToImplementation(
  {
    ...braskOperation,
    name: 'fetchCloudStorageCredentials',
    method: 'GET',
    path: '/storage-credentials/v1',
    onArgs: () => ({}),
    attempts: 1,
    answer: v.object({
      credentials: v.object({ accessKeyId: Text, secretAccessKey: Text, sessionToken: Text }),
      // The phone's storage module gets all of these fields.
      temporary: v.looseObject({
        region: Text,
        bucket: Text,
        prefix: v.string(),
        cseCmkId: v.string(),
        sseKeyId: v.string(),
      }),
    }),
  },
  ...braskServices,
);

const requestMerge = apiToImplementation(
  {
    ...braskOperation,
    name: 'chunksMergerRequest',
    method: 'POST',
    path: '/merge-chunks/v1',
    onArgs: (chunksSource: string, destination: string) => ({
      body: JSON.stringify({ destination, chunksSource }),
    }),
    answer: v.unknown(),
    attempts: 1,
    // A long film needs more time.
    getTimeLimitMs: () => NonTimeout,
  },
  ...braskServices,
);

/** Repeats a request while the service is at fault, as long as the person is the same. */
function repeatOnFault<Result>(name: string, send: () => Promise<Result>): Promise<Result> {
  const ensureSamePerson = createPersonCheck();
  async function attempt() {
    ensureSamePerson();
    try {
      return await send();
    } catch (error) {
      if (!(error instanceof ResponseNotOkError)) throw error;
      throw error.status >= 500 ? new RetryableError('Service Fault') : new Error('Bad Request');
    }
  }
  const { clientRetryCount: retries, clientRetryTimeout: minTimeout } = clientConfigParams;
  return retryableAsync(attempt, name, { retries, minTimeout })();
}

/** Fetches credentials for one assessment of the current person. */
export async function fetchCloudStorageCredentials(): Promise<UploadSettings> {
  const [{ credentials, temporary }, { isTransferUtilEnabled }] = await Promise.all([
    repeatOnFault('fetchCloudStorageCredentials', () => requestCredentials(CALLER)),
    fetchRemoteConfig(),
  ]);
  const isCseDisabled = isDebugFlagOverride('DISABLE_CSE');
  log.info(
    `disableCSE is set to: ${isCseDisabled}, isTransferUtilEnabled is set to: ${isTransferUtilEnabled}`,
  );
  return {
    credentials,
    temporary: {
      ...temporary,
      cseCmkId: isCseDisabled ? '' : temporary.cseCmkId,
      disableCSE: String(isCseDisabled),
      isTransferUtilEnabled: String(isTransferUtilEnabled),
    },
  };
}

/** Has the service join uploaded chunks into one object. Both arguments are keys of the storage. */
export const chunksMergeRequestWithRetry = braskMetrics.decorateAsync('chunksMergerRequest')((
  chunksSource: string,
  destination: string,
): Promise<void> => {
  log.info(`Calling chunks merger, uploadKeyDestination:${destination}`);
  return repeatOnFault('chunksMergerRequest', () =>
    withoutAnswer(requestMerge(CALLER, chunksSource, destination)),
  );
});
