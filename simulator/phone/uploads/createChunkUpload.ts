import type { CHUNK_METADATA_FILE_NAME, ChunkUpload, ChunkUploaderStatus } from '#native';

import { wait } from '../band/wait';
import { fileAt } from '../modules/files/fileStore';
import { network } from '../modules/network';
import { sendObject } from './sendObject';

const METADATA_FILE_NAME: typeof CHUNK_METADATA_FILE_NAME = 'metadata.json';
const LOOK_MS = 500;
const TRIES = 4;
const RETRY_MS = 2000;

export type RunningUpload = ReturnType<typeof createChunkUpload>;

/** Sends one recording, from its beginning to its end. */
export function createChunkUpload(upload: ChunkUpload, getSeconds: () => number) {
  const { localFilePath, maxChunkSize, prefix, exercisePostfixKey, isStreamingOptimized } = upload;
  const chunkSize = Number(maxChunkSize);
  const abortion = new AbortController();
  const { signal } = abortion;
  let hasEnded = false;
  /** The film's duration, as it was known at the end. -1 if it wasn't. */
  let videoDuration = -1;
  let chunks = 0;
  let bytesSent = 0;

  /** Sends one part. Waiting for the network doesn't count as an attempt. */
  async function send(name: string, type: string, body: string) {
    const key = prefix + exercisePostfixKey + name;
    const destination = { credentials: upload, settings: upload, key };
    for (let triesLeft = TRIES; ;) {
      try {
        await sendObject(destination, { type, body }, signal);
        return;
      } catch (error) {
        if (network.isOnline()) triesLeft -= 1;
        if (signal.aborted || triesLeft === 0) throw error;
        await wait(RETRY_MS);
      }
    }
  }

  async function sendChunk(size: number) {
    const { shows } = fileAt(localFilePath);
    const end = bytesSent + size;
    await send(`${chunks + 1}`, 'application/octet-stream', `${shows} ${bytesSent}-${end}`);
    chunks += 1;
    bytesSent = end;
  }

  async function run(): Promise<ChunkUploaderStatus['status']> {
    for (;;) {
      const rest = fileAt(localFilePath).size - bytesSent;
      const canSend = hasEnded || isStreamingOptimized === 'true';
      if (canSend && rest >= chunkSize) await sendChunk(chunkSize);
      else if (!hasEnded) await wait(LOOK_MS);
      else if (rest > 0) await sendChunk(rest);
      else break;
      signal.throwIfAborted();
    }
    if (chunks === 0) return 'skipped';

    const metadata = JSON.stringify({ chunks, videoDuration });
    await send(METADATA_FILE_NAME, 'application/json', metadata);
    return 'completed';
  }

  return {
    outcome: run().catch(() => 'failed' as const),
    end() {
      if (!hasEnded) videoDuration = getSeconds();
      hasEnded = true;
    },
    abort: () => abortion.abort(),
  };
}
