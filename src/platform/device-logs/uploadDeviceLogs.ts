import { NativeDeviceLogs, type LogFile } from '#native';
import { platformMetricRecorder } from '#platform/metrics';
import {
  createCustomError,
  createSerialQueue,
  describeError,
  HttpStatusError,
} from '#platform/utilities';

import { whenBandHasAnswered } from './bandLog';
import { sendLogFile } from './sendLogFile';

const LogUploadError = createCustomError('LogUploadError');

/**
 * The statuses for a file that is malformed or too large, so that the service would never accept
 * it.
 */
const FINAL_REFUSALS = new Set([400, 413]);

// Only one upload runs at a time. Otherwise, two would send the same files.
const inTurn = createSerialQueue();

/**
 * Uploads a file, and deletes it from the phone once the service has accepted it, or has refused it
 * permanently.
 */
async function upload(file: LogFile): Promise<void> {
  try {
    await sendLogFile(file);
  } catch (error) {
    if (error instanceof HttpStatusError && FINAL_REFUSALS.has(error.status)) {
      await NativeDeviceLogs.deleteLogFile(file.id);
    }
    throw error;
  }
  await NativeDeviceLogs.deleteLogFile(file.id);
}

/** Uploads all files. If one fails, the others are still sent. */
const uploadAll = platformMetricRecorder.decorateAsync('LogsUpload')(async (files: LogFile[]) => {
  const outcomes = await Promise.allSettled(files.map(upload));
  const failure = outcomes.find((outcome) => outcome.status === 'rejected');
  if (failure) {
    const reason: unknown = failure.reason;
    throw new LogUploadError(`A log was not uploaded: ${describeError(reason)}`, reason);
  }
});

/**
 * Uploads the application's log, and the band's if it was requested, labeled with a support
 * session's id. If that fails it rejects, and the files stay on the phone for a retry.
 */
export async function uploadDeviceLogs(sessionId?: string): Promise<void> {
  // Callers request the band's log and upload immediately, so this waits for that log.
  await whenBandHasAnswered();
  await inTurn(async () => uploadAll(await NativeDeviceLogs.collectLogFiles(sessionId ?? null)));
}

/** Uploads files that earlier uploads have left on the phone. */
export function uploadPendingLogs(): Promise<void> {
  return inTurn(async () => {
    const files = await NativeDeviceLogs.listLogFiles();
    if (files.length > 0) await uploadAll(files);
  });
}
