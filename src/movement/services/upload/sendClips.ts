import { braskMetrics } from '#movement/for-workouts';
import { CHUNK_METADATA_FILE_NAME, type MiniClipReport, NativeUtils, onMiniClip } from '#native';
import { getFileSize } from '#native/files';
import { monotonicNow } from '#platform/utilities';

import { describeObject, log } from '../../base/log';
import type { FilmUpload, Take } from './FilmUpload';

/** Gives the length of a film in seconds, or -1 if the phone doesn't know it. */
const getVideoDuration = (directory: string): Promise<number> =>
  braskMetrics
    .timedFunctionAsync('BraskNativeUtils.getVideoDuration')(() =>
      NativeUtils.getVideoDuration(directory),
    )()
    .catch(() => {
      braskMetrics.recordCounter('NativeUtils.getVideoDuration', 'Failure', 1);
      return -1;
    });

/** Reports each clip, as the camera does now or did in an earlier run. */
function hearOfClips({ directory, paths }: Take, hear: (clip: MiniClipReport) => void) {
  if (!paths) return onMiniClip((clip) => clip.outputDirectory === directory && hear(clip));
  for (const [place, chunkOutputPath] of paths.entries()) {
    const index = place + 1;
    hear({ outputDirectory: directory, chunkOutputPath, index, isLast: index === paths.length });
  }
  return () => {};
}

/**
 * Sends each clip. Resolves with their number when all are uploaded. Clips may be reported late,
 * twice and in any order.
 */
function sendEach(
  { take, closed, report, notePaths }: FilmUpload,
  send: (clip: MiniClipReport) => Promise<void>,
): Promise<number> {
  /** The clips' paths by their index. */
  const paths: string[] = [];
  let clipsUp = 0;
  let clipsTotal: number | undefined;
  let stopListening = () => {};

  const allUp = new Promise<number>((resolve, reject) => {
    stopListening = hearOfClips(take, (clip) => {
      log.debug(`Camera event payload: ${describeObject(clip)}`);
      const isRepeated = paths.includes(clip.chunkOutputPath);
      if (isRepeated) {
        log.warn(`The clip ${clip.chunkOutputPath} was told of twice`);
        braskMetrics.recordCounter('miniClipTaskQueue', 'duplicateTasks', 1);
      }
      if (paths.length === 0) report.begun();
      paths[clip.index - 1] = clip.chunkOutputPath;
      // Perhaps only the repeated report says that it's the last one.
      if (clip.isLast && clipsTotal === undefined) {
        report.filmed();
        clipsTotal = clip.index;
      }
      // The list has holes for clips that haven't been reported yet.
      if (Object.keys(paths).length === clipsTotal) notePaths(paths);
      const sent = isRepeated ? Promise.resolve() : send(clip).then(() => void (clipsUp += 1));
      sent.then(() => clipsUp === clipsTotal && resolve(clipsUp), reject);
    });
  });
  return Promise.race([allUp, closed]).finally(stopListening);
}

/**
 * Uploads a recording on iOS, where the camera cuts it into clips. Resolves when the service can
 * read it.
 */
export async function sendClips(upload: FilmUpload): Promise<void> {
  const { take, film, signal, storage, throttler, report, onProgress } = upload;
  const getKey = async (name: number | string) =>
    `${(await take.started).uploadedChunksPath.key}/${name}`;

  const chunks = await sendEach(upload, async ({ chunkOutputPath: path, index }) => {
    const key = await getKey(index);
    async function send() {
      const startedAt = monotonicNow();
      await storage.uploadLocalFile(key, path);
      const milliseconds = monotonicNow() - startedAt;
      report.clipUp((await getFileSize(path).catch(() => null)) ?? 0, milliseconds);
    }
    await throttler.addTask(() => storage.persist(send, { signal, onAttempt: report.clipTried }));
    onProgress();
  });

  // Until the film is complete, the service must not be told its number of clips.
  await film;
  const metadata = { chunks, videoDuration: await getVideoDuration(take.directory) };
  const key = await getKey(CHUNK_METADATA_FILE_NAME);
  await braskMetrics.successRateFunctionAsync('metadataUpload')(() =>
    storage.persist(() => storage.uploadJson(key, metadata), { signal }),
  )();
}
