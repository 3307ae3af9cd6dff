import { NativeDeviceLogs, type LogFile } from '#native';
import { BuildInfo, fetchWithTimeoutAndRetry, ONE_SECOND_MS } from '#platform/utilities';

import {
  BAND_LOG_CONTENT_TYPE,
  createDETUploadUrl,
  DETDeviceType,
  RivuzeLogContentType,
} from './logUploadService';

const TIME_LIMIT_MS = 30 * ONE_SECOND_MS;

function authorOf({ band }: LogFile) {
  if (band) return { ...band, contentType: BAND_LOG_CONTENT_TYPE };

  return {
    deviceType: DETDeviceType,
    serialNumber: BuildInfo.getDeviceSerialNumber(),
    contentType: RivuzeLogContentType,
  };
}

/** Uploads a file. Resolves when the service has accepted it. */
export async function sendLogFile(file: LogFile): Promise<void> {
  const { deviceType, serialNumber, contentType } = authorOf(file);
  const headers: Record<string, string> = {
    'Content-Type': 'Application/Raw',
    'X-DSN': serialNumber,
    'X-DeviceType': deviceType,
    'X-Content-Type': contentType,
    // The service uses this id to recognize a file that is repeated because the answer was lost.
    'X-Upload-Id': file.id,
  };
  // The id comes from a web page, and may contain characters that a header can't.
  if (file.sessionId) headers['X-Upload-Tag'] = encodeURIComponent(file.sessionId);

  await fetchWithTimeoutAndRetry({
    url: createDETUploadUrl(serialNumber, deviceType),
    requestInit: { method: 'POST', headers, body: await NativeDeviceLogs.readLogFile(file.id) },
    timeoutMillis: TIME_LIMIT_MS,
    // There is no second attempt now, because somebody may be waiting, and the file stays on the
    // phone for a later one.
    maxAttempts: 0,
  });
}
