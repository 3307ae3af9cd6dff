/*
 * Picks one destination for feedback and opens it. The routing is asked first, so people who go to
 * Nordix don't need Previa, and without Previa its installation page opens instead. Logs are
 * uploaded only once the Previa form is open.
 */
import { NativeLinks, PreviaIntegration, type BuildSetting } from '#native';
import { requestRosselDeviceLog, uploadDeviceLogs } from '#platform/device-logs';
import { platformMetricRecorder } from '#platform/metrics';
import { buildSettings, describeError } from '#platform/utilities';

import { log } from './log';
import { openPreviaForm } from './openPreviaForm';
import { goesToNordix } from './routing';

/**
 * The result can only be true, as a failure to open the address is thrown.
 */
async function openAddress(setting: BuildSetting): Promise<true> {
  await NativeLinks.openURL(buildSettings.get(setting));
  return true;
}

const sendFeedbackViaNordix = () => openAddress('feedbackToolAddress');
const launchPreviaInstallationURL = () => openAddress('feedbackPreviaInstallationAddress');

/**
 * The device log is requested without waiting for it. A failed upload is counted and logged but
 * not thrown, so it can't change the caller's result.
 */
async function uploadLogs(): Promise<void> {
  void requestRosselDeviceLog();
  try {
    await uploadDeviceLogs();
  } catch (error) {
    platformMetricRecorder.recordError('LogsUpload', 'PreviaForm.uploadDeviceLogsError');
    log.error(`uploadDeviceLogs: ${describeError(error)}`);
  }
}

/**
 * Leaves the application for a feedback form, or for a page where people can get one. Returns
 * whether anything has opened.
 */
export async function sendFeedbackViaPrevia(): Promise<boolean> {
  if (await goesToNordix()) return sendFeedbackViaNordix();
  if (!(await PreviaIntegration.isPreviaInstalled())) return launchPreviaInstallationURL();

  const hasOpened = await openPreviaForm();
  if (hasOpened) await uploadLogs();
  return hasOpened;
}
