import { afterFirstFigures, hasBeenSeen } from '#core/lifecycle';
import { TelvoUploadQueueManager, type TelvoUploadEvent, type TelvoUploadResult } from '#native';
import { createLogger, createSerialQueue, describeError } from '#platform/utilities';

import { uploadItem } from './uploadItem';

const log = createLogger('VbmTELVOUpload');

const MOST_AT_ONCE = 4;
const lanes = Array.from({ length: MOST_AT_ONCE }, createSerialQueue);
let begun = 0;

interface Upload {
  event: Required<TelvoUploadEvent>;
  result: Promise<TelvoUploadResult>;
}

/** Running uploads by queue item, including those that wait for their turn. */
const running = new Map<string, Upload>();

/**
 * Delays uploads after a start, which has more urgent requests, unless the phone has only started
 * the application for the band.
 */
let quiet: Promise<void> | undefined;

async function uploadAndAnswer(event: Required<TelvoUploadEvent>): Promise<TelvoUploadResult> {
  quiet ??= hasBeenSeen() ? afterFirstFigures() : Promise.resolve();
  await quiet;
  const result = await uploadItem(event);
  try {
    await TelvoUploadQueueManager.setUploadResult?.(result);
  } catch (error) {
    log.error(`The queue didn't take the answer, and will ask again: ${describeError(error)}`);
  }
  return result;
}

/**
 * Uploads a conversation. Null if an earlier call is still doing that: the queue gets its answer.
 */
export async function upload(event: Required<TelvoUploadEvent>): Promise<TelvoUploadResult | null> {
  const { queueItemId } = event;
  if (running.has(queueItemId)) return null;

  const inTurn = lanes[begun % MOST_AT_ONCE] ?? createSerialQueue();
  begun += 1;
  const result = inTurn(() => uploadAndAnswer(event));
  running.set(queueItemId, { event, result });
  return result.finally(() => running.delete(queueItemId));
}

export const isUploading = (sessionId: string): boolean =>
  [...running.values()].some(
    ({ event: { session } }) =>
      typeof session === 'object' &&
      session !== null &&
      'sessionId' in session &&
      session.sessionId === sessionId,
  );

export const areUploadsRunning = (): boolean => running.size > 0;

export async function untilUploadsEnd(): Promise<void> {
  await Promise.allSettled([...running.values()].map(({ result }) => result));
}
