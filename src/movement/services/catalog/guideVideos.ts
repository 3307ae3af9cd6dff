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

/** The paths of the films and pictures on the phone, by their addresses. */
const paths = new Map<string, string>();
/** Ends the latest load. */
let loading: AbortController | undefined;
/** Tasks run in turn, so that nothing is deleted while it's being written. */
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

/** Gives the last part of the address, without characters that a path can't have. */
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

/** Downloads the videos one by one, in the order in which they will play. */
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
  /** Downloads an assessment's films in the background. An earlier load ends. Never rejects. */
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
        // This also ends the download that took too long.
        own.abort();
      }
    },
  ),

  /** Gives the file's path, or null if it isn't on the phone. */
  getUriWithoutAbort: (url: string): string | null => paths.get(url) ?? null,

  /**
   * Gives the file's path. If it isn't on the phone, this gives the address itself, and ends all
   * downloads.
   */
  getUri(url: string): string {
    const path = paths.get(url);
    if (path === undefined) abortWork();
    return path ?? url;
  },

  abortWork,
};

/** Deletes all films, when no assessment runs. */
export async function clearVideos(): Promise<void> {
  abortWork();
  await inTurn(async () => {
    paths.clear();
    await deleteFile(await getVideoDirectory());
  });
}
