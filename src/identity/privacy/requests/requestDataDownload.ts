import { dispatch } from '#core/store';
import { DdsError, ensureDataDownloadRequested } from '#identity/privacy-common';
import { createPersonCheck } from '#platform/authentication';
import { describeError } from '#platform/utilities';

import { privacyActionCreators as actions } from '../actions';
import { log } from '../log';
import { checkConnection } from './checkConnection';

/**
 * Requests a copy of the data. Resolves when the service has a request for the current person, even
 * if it's an earlier one.
 */
export async function requestDataDownload(): Promise<void> {
  dispatch(actions.setRequestingDataDownload());
  const ensureSamePerson = createPersonCheck();
  try {
    await ensureDataDownloadRequested();
    ensureSamePerson();
    dispatch(actions.setDataDownloadRequestSuccess());
  } catch (error) {
    const statusCode = error instanceof DdsError ? ` ${error.statusCode}` : '';
    log.error(`could not initiate privacy data download: ${describeError(error)}${statusCode}`);
    await checkConnection(actions.setDataDownloadRequestError, ensureSamePerson);
    dispatch(actions.setDataDownloadRequestError(error));
    throw error;
  }
}
