import { createLogger, HttpStatusCode } from '#platform/utilities';

import { BASE_LOGGING_TAG } from '../constants';
import { getString } from '../strings';
import { DataDeliveryServiceClient } from './DataDeliveryServiceClient';
import { DdsError } from './DdsError';

const log = createLogger(BASE_LOGGING_TAG);

/** Whether the person has a request, be it being prepared or ready. */
export async function isDownloadInProgress(accessToken: string): Promise<boolean> {
  const { exists, requestId } = await DataDeliveryServiceClient.checkDownloadStatus(accessToken);
  if (requestId) log.debug(`download in progress with requestId: ${requestId}`);
  return exists;
}

export async function initiateDownloadRequest(
  accessToken: string,
  requestTime: string,
): Promise<void> {
  const { requestId, statusCode } = await DataDeliveryServiceClient.requestDataDownload(
    accessToken,
    requestTime,
  );
  if (requestId) log.debug(`created new download request with requestId: ${requestId}`);
  if (statusCode !== HttpStatusCode.OK) {
    const message = getString('privacy_health_data_dds_generic_download_request_error');
    throw new DdsError(message, statusCode);
  }
}
