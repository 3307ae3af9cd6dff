import { downloadFile, FileTransferError, getFileSize, uploadFile } from '#native/files';
import { monotonicNow, ONE_MINUTE_MS, ONE_SECOND_MS } from '#platform/utilities';

import { isFinal, retryable } from './failures';

const DOWNLOAD_LIMIT_MS = ONE_MINUTE_MS;
const BASE_UPLOAD_LIMIT_MS = 30 * ONE_SECOND_MS;
/** A slower network counts as none. */
const SLOWEST_BYTES_PER_SECOND = 50_000;

/** The address of a file, with headers or a signature that are valid for a while. */
export interface Place {
  url: string;
  headers: Record<string, string> & { 'content-type': string };
}

export interface Transfer {
  /** The speed in bytes a second. */
  networkThroughput: number;
}

const isFinalRefusal = (error: unknown) =>
  error instanceof FileTransferError && isFinal(error.status);

/**
 * Tries to move a file. No other attempt follows after a final refusal, or when the owner has given
 * up. A running attempt isn't stopped: the host may have the whole file already, and deleting it
 * has to come afterwards.
 */
async function attempt(
  transfer: (signal: AbortSignal) => Promise<void>,
  limitMs: number,
  owner?: AbortSignal,
): Promise<void> {
  const controller = new AbortController();
  const giveUp = () => controller.abort();
  const timer = setTimeout(giveUp, limitMs);
  if (owner?.aborted) giveUp();
  try {
    await transfer(controller.signal);
  } catch (error) {
    throw isFinalRefusal(error) || owner?.aborted ? error : retryable(error);
  } finally {
    clearTimeout(timer);
  }
}

export async function sendFile(
  path: string,
  { url, headers }: Place,
  owner?: AbortSignal,
): Promise<Transfer> {
  const size = await getFileSize(path);
  if (size === null) throw new Error("The file isn't on this phone.");

  const limitMs = BASE_UPLOAD_LIMIT_MS + (size / SLOWEST_BYTES_PER_SECOND) * ONE_SECOND_MS;
  const startedAt = monotonicNow();
  await attempt(
    (signal) => uploadFile(path, url, { method: 'PUT', headers, signal }),
    limitMs,
    owner,
  );
  return { networkThroughput: throughputOf(size, startedAt) };
}

export const throughputOf = (size: number, startedAt: number): number =>
  (size * ONE_SECOND_MS) / Math.max(1, monotonicNow() - startedAt);

export function fetchFile(path: string, { url, headers }: Place): Promise<void> {
  return attempt((signal) => downloadFile(url, path, { headers, signal }), DOWNLOAD_LIMIT_MS);
}
