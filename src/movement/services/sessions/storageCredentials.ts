import { notBuiltYet } from '../../common/notBuiltYet';
import type { UploadSettings } from '../../common/records';

/** For one assessment of the current person. */
export const fetchCloudStorageCredentials = (): Promise<UploadSettings> => notBuiltYet();

/** Has the service join uploaded chunks into one object. Both are keys of the storage. */
export const chunksMergeRequestWithRetry = (
  _chunksSource: string,
  _destination: string,
): Promise<void> => notBuiltYet();
