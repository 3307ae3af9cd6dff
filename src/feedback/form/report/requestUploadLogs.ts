import { requestRosselDeviceLog, uploadDeviceLogs } from '#platform/device-logs';
import { describeError, Log } from '#platform/utilities';

import { METRICS_REQUEST_UPLOAD_LOGS, nordixFeedbackFormMetrics } from '../metrics';

async function succeeds(stepName: string, step: () => Promise<void>): Promise<boolean> {
  try {
    await step();
    return true;
  } catch (error) {
    nordixFeedbackFormMetrics.recordError(METRICS_REQUEST_UPLOAD_LOGS, stepName);
    Log.error('FeedbackFormRequestLogs', `${stepName}: ${describeError(error)}`);
    return false;
  }
}

/**
 * Uploads the logs. Returns whether the band has sent its log and the upload has worked. Never
 * rejects.
 */
export async function requestUploadLogs(): Promise<boolean> {
  const outcomes = await Promise.all([
    succeeds('RequestRosselDeviceLog', requestRosselDeviceLog),
    succeeds('UploadDeviceLogsError', uploadDeviceLogs),
  ]);
  return outcomes.every(Boolean);
}
