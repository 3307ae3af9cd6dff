import { requestRosselDeviceLog, uploadDeviceLogs } from '#platform/device-logs';
import { createMetrics, DECORATED_METRICS, recordSuccessRate } from '#platform/metrics';
import { describeError, Log } from '#platform/utilities';

import { log } from './log';

const settingsHelpPageMetrics = createMetrics({
  serviceName: 'RivuzeAppSettingsHelpPage',
  metrics: { NativeLogUpload: DECORATED_METRICS, SKLogUpload: DECORATED_METRICS },
});

const uploadNatively = settingsHelpPageMetrics.decorateAsync('NativeLogUpload')(Log.uploadLogs);
const uploadOurselves = settingsHelpPageMetrics.decorateAsync('SKLogUpload')(uploadDeviceLogs);

async function fallBack(sessionId: string | undefined) {
  try {
    await uploadOurselves(sessionId);
    recordSuccessRate('deviceLogUpload', 1);
  } catch (error) {
    log.warn(`Uploading log from Shell Kit failed with error ${describeError(error)}`);
    recordSuccessRate('deviceLogUpload', 0);
  }
}

/** Uploads the logs. Never rejects, as the person's message has been sent in any case. */
export async function uploadAppAndAccessoryLogs(sessionId: string | undefined): Promise<void> {
  requestRosselDeviceLog().catch((error: unknown) =>
    log.warn(`The band gave no log: ${describeError(error)}`),
  );

  try {
    await uploadNatively(sessionId);
  } catch (error) {
    log.warn(`Uploading log from Native failed with error ${describeError(error)}`);
    await fallBack(sessionId);
  }
}
