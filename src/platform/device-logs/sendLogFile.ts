import { NativeDeviceLogs, type LogFile } from '#native';
import { BuildInfo, fetchWithTimeoutAndRetry, ONE_SECOND_MS } from '#platform/utilities';

import {
  BAND_LOG_CONTENT_TYPE,
  createDETUploadUrl,
  DETDeviceType,
  RivuzeLogContentType,
  UNKNOWN_SERIAL_NUMBER,
} from './logUploadService';

const TIME_LIMIT_MS = 30 * ONE_SECOND_MS;

function authorOf({ band }: LogFile) {
  if (band) return { ...band, contentType: BAND_LOG_CONTENT_TYPE };

  return {
    deviceType: DETDeviceType,
    serialNumber: BuildInfo.getDeviceSerialNumber() || UNKNOWN_SERIAL_NUMBER,
    contentType: RivuzeLogContentType,
  };
}

/** Resolves when the service has taken the file. */
export async function sendLogFile(file: LogFile): Promise<void> {
  const { deviceType, serialNumber, contentType } = authorOf(file);
  const headers: Record<string, string> = {
    'Content-Type': 'Application/Raw',
    'X-DSN': serialNumber,
    'X-DeviceType': deviceType,
    'X-Content-Type': contentType,
    // By this the service knows a file that comes again because the answer was lost.
    'X-Upload-Id': file.id,
  };
  // The id comes from a web page, and may hold what no header can.
  if (file.sessionId) headers['X-Upload-Tag'] = encodeURIComponent(file.sessionId);

  await fetchWithTimeoutAndRetry({
    url: createDETUploadUrl(serialNumber, deviceType),
    requestInit: { method: 'POST', headers, body: await NativeDeviceLogs.readLogFile(file.id) },
    timeoutMillis: TIME_LIMIT_MS,
    // Somebody may be waiting, and the file stays on the phone for a later attempt.
    maxAttempts: 0,
  });
}
