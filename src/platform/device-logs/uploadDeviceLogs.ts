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

/** Malformed, or too large: the service would never take this file. */
const FINAL_REFUSALS = new Set([400, 413]);

// One upload at a time, or two would send the same files.
const inTurn = createSerialQueue();

/** Takes the file off the phone once the service has it, or has refused it for good. */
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

/** A file that fails doesn't hold the others back. */
const uploadAll = platformMetricRecorder.decorateAsync('LogsUpload')(async (files: LogFile[]) => {
  const outcomes = await Promise.allSettled(files.map(upload));
  const failure = outcomes.find((outcome) => outcome.status === 'rejected');
  if (failure) {
    const reason: unknown = failure.reason;
    throw new LogUploadError(`A log was not uploaded: ${describeError(reason)}`, reason);
  }
});

/**
 * Uploads the application's log, and the band's if it has been asked for, labelled with a support
 * session's id. When that fails it rejects, and the files wait on the phone for a retry.
 */
export async function uploadDeviceLogs(sessionId?: string): Promise<void> {
  // Callers ask the band and upload in one breath, and mean its log to go along.
  await whenBandHasAnswered();
  await inTurn(async () => uploadAll(await NativeDeviceLogs.collectLogFiles(sessionId ?? null)));
}

/** Uploads the files that earlier uploads have left on the phone. */
export function uploadPendingLogs(): Promise<void> {
  return inTurn(async () => {
    const files = await NativeDeviceLogs.listLogFiles();
    if (files.length > 0) await uploadAll(files);
  });
}
