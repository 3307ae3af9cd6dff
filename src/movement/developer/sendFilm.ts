import { ChunkUploader, type ChunkUploaderStatus, isIOS, onChunkUploaderStatus } from '#native';
import { listFiles } from '#native/files';
import { describeStorageError, ONE_MINUTE_MS, timeout } from '#platform/utilities';

import type { UploadSettings } from '../base/records';
import {
  chunksMergeRequestWithRetry,
  fetchCloudStorageCredentials,
  openStorage,
  type Storage,
} from '../services/cloud-storage';

const MAX_CHUNK_SIZE = 1_000_000;

/** Sends a file in pieces. The phone cuts it, and reports when all of it is uploaded. */
async function sendFile(
  path: string,
  seconds: number,
  folder: string,
  { credentials, temporary }: UploadSettings,
): Promise<void> {
  const { region, bucket, prefix, cseCmkId, sseKeyId, disableCSE } = temporary;
  let stopListening = () => {};
  const ended = new Promise<ChunkUploaderStatus>((resolve) => {
    stopListening = onChunkUploaderStatus((status) => {
      if (status.outputPath === path) resolve(status);
    });
  });
  try {
    await ChunkUploader.startUpload({
      id: folder,
      localFilePath: path,
      maxChunkSize: String(MAX_CHUNK_SIZE),
      exercisePostfixKey: `${folder}/`,
      isStreamingOptimized: 'false',
      region,
      bucket,
      prefix,
      cseCmkId,
      sseKeyId,
      disableCSE,
      ...credentials,
    });
    await ChunkUploader.setVideoDuration(path, seconds);
    await ChunkUploader.stopUpload?.(path);
    const { status } = await timeout(ended, ONE_MINUTE_MS);
    if (status !== 'completed') throw new Error(`The phone's uploader has ${status}`);
  } finally {
    stopListening();
  }
}

/** Sends the clips in the order in which they were filmed. */
async function sendClips(directory: string, storage: Storage): Promise<void> {
  const clips = (await listFiles(directory)).map(({ name }) => name);
  clips.sort((a, b) => parseInt(a, 10) - parseInt(b, 10));
  for (const [index, name] of clips.entries()) {
    await storage.uploadLocalFile(`${storage.prefix}${index + 1}`, `${directory}/${name}`);
  }
}

/** Uploads a film in chunks, and has the service join them. Gives the key of the whole film. */
export async function sendFilm(outputPath: string, seconds: number): Promise<string> {
  const settings = await fetchCloudStorageCredentials();
  const folder = `developer/${Date.now()}`;
  try {
    if (isIOS()) await sendClips(outputPath, openStorage(settings, folder));
    else await sendFile(outputPath, seconds, folder, settings);
  } catch (error) {
    throw new Error(describeStorageError(error, settings.credentials));
  }
  const source = `${settings.temporary.prefix}${folder}`;
  await chunksMergeRequestWithRetry(source, `${source}/clip.mp4`);
  return `${source}/clip.mp4`;
}
