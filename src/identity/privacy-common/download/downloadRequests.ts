import { rememberPerson } from '#platform/authentication';
import {
  createLogger,
  describeError,
  HttpStatusCode,
  RivuzePersistentStorage,
} from '#platform/utilities';

import { BASE_LOGGING_TAG } from '../constants';
import { getString } from '../strings';
import { DataDeliveryServiceClient } from './DataDeliveryServiceClient';
import { DdsError } from './DdsError';

const log = createLogger(BASE_LOGGING_TAG);

/**
 * The key for the newest request's id and time, separated by a comma. They are only stored to
 * investigate problems.
 */
export const ddsRequestId = 'ddsRequestId';

/** Deletes the receipt of the person who leaves, so that the next one doesn't inherit it. */
export function forgetReceipt(): Promise<void> {
  return RivuzePersistentStorage.removeItem(ddsRequestId);
}

async function keepReceipt(requestId: string, requestTime: string): Promise<void> {
  log.debug(`created new download request with requestId: ${requestId}`);
  try {
    await RivuzePersistentStorage.setItem(ddsRequestId, `${requestId},${requestTime}`);
  } catch (error) {
    log.warn(`the receipt of ${requestId} can't be stored: ${describeError(error)}`);
  }
}

/** Whether the person has a request, which may be in preparation or ready. */
export async function isDownloadInProgress(accessToken: string): Promise<boolean> {
  const { exists, requestId } = await DataDeliveryServiceClient.checkDownloadStatus(accessToken);
  if (requestId) log.debug(`download in progress with requestId: ${requestId}`);
  return exists;
}

export async function initiateDownloadRequest(
  accessToken: string,
  requestTime: string,
): Promise<void> {
  const isSamePerson = rememberPerson();
  const { requestId, statusCode } = await DataDeliveryServiceClient.requestDataDownload(
    accessToken,
    requestTime,
  );
  if (requestId && isSamePerson()) await keepReceipt(requestId, requestTime);
  if (statusCode !== HttpStatusCode.OK) {
    const message = getString('privacy_health_data_dds_generic_download_request_error');
    throw new DdsError(message, statusCode);
  }
}
