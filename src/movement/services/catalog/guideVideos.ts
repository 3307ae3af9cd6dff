import {
  braskMetrics,
  metricsRecordFailure,
  metricsRecordSuccess,
  type Exercise,
  type ExerciseVideo,
} from '#movement/for-workouts';
import { deleteFile, downloadFile, getFileSize, openDirectory } from '#native/files';
import {
  createLogger,
  createSerialQueue,
  describeError,
  ONE_SECOND_MS,
  timeout,
  withoutQuery,
} from '#platform/utilities';

import { VideoManagerException } from '../../base/errors';

const ASSESSMENT_VIDEO_DIR = 'assessment_videos';
const FETCH_LIMIT_MS = 10 * ONE_SECOND_MS;

const log = createLogger('BraskVideoManager');

/** By its address, the path of each film and picture that is on the phone. */
const paths = new Map<string, string>();
/** Of the latest load. */
let loading: AbortController | undefined;
/** Nothing is deleted while it's being written. */
const inTurn = createSerialQueue();

async function getVideoDirectory(): Promise<string> {
  try {
    const directory = await openDirectory(ASSESSMENT_VIDEO_DIR);
    metricsRecordSuccess('getBraskDomainStoragePath');
    return directory;
  } catch (error) {
    log.error(`Failed getting domain storage directory - ex: ${describeError(error)}`);
    metricsRecordFailure('getBraskDomainStoragePath');
    throw error;
  }
}

/** The last part of the address, without what a path can't hold. */
const getFilenameFromUrl = (url: string): string =>
  withoutQuery(url).split('/').at(-1)?.replaceAll('%', '_') ?? '';

async function fetchFile(url: string, directory: string, signal: AbortSignal): Promise<void> {
  const path = `${directory}/${getFilenameFromUrl(url)}`;
  if ((await getFileSize(path)) === null) {
    await timeout(downloadFile(url, path, { signal }), FETCH_LIMIT_MS);
    log.info(`Successfully fetched ${withoutQuery(url)}`);
  }
  paths.set(url, path);
}

const fetchVideo = braskMetrics.decorateAsync('fetchVideo')(async (
  url: string,
  directory: string,
  signal: AbortSignal,
) => {
  const name = getFilenameFromUrl(url);
  if (!name.endsWith('.mp4')) throw new VideoManagerException(`Won't fetch non mp4 video: ${name}`);
  await fetchFile(url, directory, signal);
});

const fetchVideoLastFrameImage = braskMetrics.decorateAsync('fetchLastFrameImage')(fetchFile);

/** One after the other, in the order in which they will play. */
async function fetchAll(videos: readonly ExerciseVideo[], signal: AbortSignal): Promise<void> {
  const directory = await getVideoDirectory();
  for (const { id, videoUrl, lastFrameImageUrl } of videos) {
    if (!videoUrl) {
      log.warn(`loadExercises: ${id} is missing url`);
      continue;
    }
    await fetchVideo(videoUrl, directory, signal);
    if (lastFrameImageUrl) await fetchVideoLastFrameImage(lastFrameImageUrl, directory, signal);
  }
}

function abortWork(): void {
  loading?.abort();
}

/** Keeps the films of an assessment on the phone while it runs. */
export const braskVideoManager = {
  /** In the background. Never rejects; a load that is under way ends. */
  loadExercises: braskMetrics.decorateAsync('loadExercises')(
    async (exercises: readonly Exercise[], skipsInstructions: boolean): Promise<void> => {
      abortWork();
      const own = new AbortController();
      loading = own;
      const videos = exercises.flatMap(({ instructionVideos, captureVideo }) =>
        skipsInstructions ? captureVideo : [...instructionVideos, captureVideo],
      );
      try {
        await inTurn(() => fetchAll(videos, own.signal));
      } catch (error) {
        log.warn(`loadExercises ended: ${describeError(error)}`);
        // Also the file whose time was up.
        own.abort();
      }
    },
  ),

  /** The file's path, or null if it isn't on the phone. */
  getUriWithoutAbort: (url: string): string | null => paths.get(url) ?? null,

  /** The file's path. If it isn't on the phone, the address itself, and all loading ends. */
  getUri(url: string): string {
    const path = paths.get(url);
    if (path === undefined) abortWork();
    return path ?? url;
  },

  abortWork,
};

/** Deletes all of them, when no assessment runs. */
export async function clearVideos(): Promise<void> {
  abortWork();
  await inTurn(async () => {
    paths.clear();
    await deleteFile(await getVideoDirectory());
  });
}
