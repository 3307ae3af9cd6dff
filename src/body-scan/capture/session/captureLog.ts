import { getPlatformName, nativeFetch } from '#native';
import { DETDeviceType, RivuzeLogContentType } from '#platform/device-logs';
import {
  BuildInfo,
  DEFAULT_NON_ARVEX_TIMEOUT_MILLIS,
  RetryableError,
  timeout,
  toError,
} from '#platform/utilities';

const toLines = (lines: readonly string[]) => lines.map((line) => `${line}\n`).join('');

/**
 * Writes a log in the format of the log upload service: what the log is about, and the log itself.
 */
function createEnvelope(log: string, algorithmMetadata: string): string {
  const content = toLines([
    '[Metadata]',
    `DeviceType: ${DETDeviceType}`,
    `DeviceSerialNumber: ${BuildInfo.getDeviceSerialNumber()}`,
    `Version: ${BuildInfo.getApplicationVersion()}`,
    `ContentType: ${RivuzeLogContentType}`,
    '',
    '[Events]',
    `OS: ${getPlatformName()}`,
    `OS Version: ${BuildInfo.getOSVersion()}`,
    `Package Name: ${BuildInfo.getPackageName()}`,
    `Device model: ${BuildInfo.getDeviceModel()}`,
    `Build Type: ${BuildInfo.getAppBuildType()}`,
    `Build Number: ${BuildInfo.getApplicationBuildNumber()}`,
    '',
    '[Session Log]',
    log,
    '',
    '[Algorithm Metadata]',
    algorithmMetadata,
  ]);
  const head = ['ZRBS/1.0 1', 'Content-Encoding: text', `Content-Length: ${content.length}`, ''];
  return toLines(head) + content;
}

interface CaptureLog {
  sessionId: string;
  log: string;
  algorithmMetadata: string;
}

/** Sends the log. Any answer counts as success. */
export async function sendCaptureLog(
  url: string,
  { sessionId, log, algorithmMetadata }: CaptureLog,
): Promise<void> {
  const headers = {
    'Accept-Encoding': 'utf-8',
    'Content-Type': 'Application/Raw',
    'X-DSN': BuildInfo.getDeviceSerialNumber(),
    'X-DeviceType': DETDeviceType,
    'X-Content-Type': RivuzeLogContentType,
    'X-Upload-Tag': `[VBC]:${sessionId}`,
  };
  const body = createEnvelope(log, algorithmMetadata);
  try {
    await timeout(
      nativeFetch(url, { method: 'POST', headers, body }),
      DEFAULT_NON_ARVEX_TIMEOUT_MILLIS,
    );
  } catch (error) {
    throw new RetryableError(toError(error).message);
  }
}
