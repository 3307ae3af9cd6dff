import { braskMetrics } from '#movement/for-workouts';
import { CHUNK_METADATA_FILE_NAME, type MiniClipReport, NativeUtils, onMiniClip } from '#native';
import { getFileSize } from '#native/files';
import { monotonicNow } from '#platform/utilities';

import { describeObject, log } from '../../base/log';
import type { FilmUpload, Take } from './FilmUpload';

/** In seconds, or -1 if the phone can't tell. */
const getVideoDuration = (directory: string): Promise<number> =>
  braskMetrics
    .timedFunctionAsync('BraskNativeUtils.getVideoDuration')(() =>
      NativeUtils.getVideoDuration(directory),
    )()
    .catch(() => {
      braskMetrics.recordCounter('NativeUtils.getVideoDuration', 'Failure', 1);
      return -1;
    });

/** The camera tells of each clip, or did so in an earlier run. */
function hearOfClips({ directory, paths }: Take, hear: (clip: MiniClipReport) => void) {
  if (!paths) return onMiniClip((clip) => clip.outputDirectory === directory && hear(clip));
  for (const [place, chunkOutputPath] of paths.entries()) {
    const index = place + 1;
    hear({ outputDirectory: directory, chunkOutputPath, index, isLast: index === paths.length });
  }
  return () => {};
}

/** Answers how many there were, once all are up. They may be told of late, twice and in any order. */
function sendEach(
  { take, closed, report, notePaths }: FilmUpload,
  send: (clip: MiniClipReport) => Promise<void>,
): Promise<number> {
  /** By their index. */
  const paths: string[] = [];
  let clipsUp = 0;
  let clipsTotal: number | undefined;
  let stopListening = () => {};

  const allUp = new Promise<number>((resolve, reject) => {
    stopListening = hearOfClips(take, (clip) => {
      log.debug(`Camera event payload: ${describeObject(clip)}`);
      if (paths.includes(clip.chunkOutputPath)) {
        log.warn(`The clip ${clip.chunkOutputPath} was told of twice`);
        braskMetrics.recordCounter('miniClipTaskQueue', 'duplicateTasks', 1);
        return;
      }
      if (paths.length === 0) report.begun();
      paths[clip.index - 1] = clip.chunkOutputPath;
      if (clip.isLast) {
        report.filmed();
        clipsTotal = clip.index;
      }
      // Those that nobody has told of yet are holes.
      if (Object.keys(paths).length === clipsTotal) notePaths(paths);
      send(clip).then(() => {
        clipsUp += 1;
        if (clipsUp === clipsTotal) resolve(clipsUp);
      }, reject);
    });
  });
  return Promise.race([allUp, closed]).finally(stopListening);
}

/** For iOS, where the camera cuts a recording into clips. Resolves when the service can read it. */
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

  // Until then the service must not take it for a whole one.
  await film;
  const metadata = { chunks, videoDuration: await getVideoDuration(take.directory) };
  const key = await getKey(CHUNK_METADATA_FILE_NAME);
  await braskMetrics.successRateFunctionAsync('metadataUpload')(() =>
    storage.persist(() => storage.uploadJson(key, metadata), { signal }),
  )();
}
