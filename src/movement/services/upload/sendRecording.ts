import { CameraManager, ChunkUploader, onChunkUploaderStatus } from '#native';
import {
  describeStorageError,
  isKnownToBeOffline,
  ONE_SECOND_MS,
  sleep,
} from '#platform/utilities';

import type { FilmUpload } from './FilmUpload';

/** The size in bytes of some seconds of film. */
const MAX_CHUNK_SIZE = 1_000_000;
const LOOK_MS = ONE_SECOND_MS / 2;
const SIGN_OF_LIFE_MS = 30 * ONE_SECOND_MS;
/** How much longer than the film its upload may take. A slower network counts as none. */
const LONGEST_UPLOAD = 5;

/** Finds the file that the camera writes, as soon as there is one. */
async function findRecording({ take, signal, closed }: FilmUpload): Promise<string> {
  while (!signal.aborted) {
    const path = await CameraManager.getOutputUrl().catch(() => null);
    if (path?.startsWith(`${take.directory}/`)) return path;
    await sleep(LOOK_MS);
  }
  return closed;
}

/** Waits for the phone's final report. It has retried several times itself. */
function untilEnded(
  path: string,
  { closed }: FilmUpload,
  interrupted: AbortSignal,
): Promise<'completed' | 'skipped'> {
  let stopListening = () => {};
  const ended = new Promise<'completed' | 'skipped'>((resolve, reject) => {
    stopListening = onChunkUploaderStatus(({ outputPath, status }) => {
      if (outputPath !== path) return;
      if (status === 'failed') reject(new Error("The phone couldn't send it"));
      else resolve(status);
    });
    interrupted.addEventListener('abort', () =>
      reject(new Error('Movement data is being deleted')),
    );
  });
  return Promise.race([ended, closed]).finally(stopListening);
}

/** Reports progress for as long as an upload may take, as the phone doesn't tell how far it is. */
async function tellSignsOfLife(upload: FilmUpload): Promise<void> {
  const { film, signal, report, onProgress } = upload;
  const { seconds } = await film;
  report.filmed();
  let leftMs = seconds * LONGEST_UPLOAD * ONE_SECOND_MS;
  while (leftMs > 0) {
    await sleep(SIGN_OF_LIFE_MS);
    if (signal.aborted) return;
    if (await isKnownToBeOffline()) continue;
    leftMs -= SIGN_OF_LIFE_MS;
    onProgress();
  }
}

/**
 * Uploads a recording on Android, where the phone sends the file while it grows. Resolves when all
 * of it is uploaded.
 */
export async function sendRecording(upload: FilmUpload): Promise<void> {
  const { take, film, signal, storage, throttler, report, onProgress, notePaths } = upload;
  const { id, uploadedVideoPath } = await take.started;
  // The prefix contains the first two parts, and the last one is the film's own name.
  const exercisePostfixKey = `${uploadedVideoPath.key.split('/').slice(2, -1).join('/')}/`;
  const path = await Promise.race([
    findRecording(upload),
    film.then(({ outputPath }) => outputPath),
  ]);
  notePaths([path]);

  async function start() {
    const { credentials, temporary } = await storage.getSettings();
    const isOptimized = (await CameraManager.getSupportedStreamingType()) === 'optimized';
    const parameters = {
      id,
      localFilePath: path,
      maxChunkSize: String(MAX_CHUNK_SIZE),
      exercisePostfixKey,
      isStreamingOptimized: String(isOptimized),
      region: temporary.region,
      bucket: temporary.bucket,
      prefix: temporary.prefix,
      cseCmkId: temporary.cseCmkId,
      sseKeyId: temporary.sseKeyId,
      disableCSE: temporary.disableCSE,
      ...credentials,
    };
    try {
      await ChunkUploader.startUpload(parameters);
      report.begun(true);
    } catch (error) {
      report.begun(false);
      throw new Error(describeStorageError(error, credentials));
    }
  }

  async function send(interrupted: AbortSignal) {
    let hasEnded = false;
    const ended = untilEnded(path, upload, interrupted).finally(() => (hasEnded = true));

    async function finish() {
      const { seconds } = await film;
      if (hasEnded) return;
      await ChunkUploader.setVideoDuration(path, seconds);
      await ChunkUploader.stopUpload?.(path);
    }
    try {
      // The upload may end with its file before it's told to.
      await Promise.race([ended, start().then(finish)]);
      return await ended;
    } catch (error) {
      await ChunkUploader.abortUpload?.(path).catch(() => {});
      throw error;
    }
  }

  const status = await throttler.addTask(() => {
    void tellSignsOfLife(upload);
    return storage.persist(() => storage.uploads.send(send), { signal });
  });
  if (status === 'skipped') throw new Error('Nothing was filmed');
  onProgress();
}
