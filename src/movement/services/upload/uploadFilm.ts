import { braskMetrics } from '#movement/for-workouts';
import { CHUNK_METADATA_FILE_NAME, isIOS } from '#native';
import { deleteFile } from '#native/files';
import {
  BuildInfo,
  describeError,
  isKnownToBeOffline,
  ONE_SECOND_MS,
  timeout,
} from '#platform/utilities';

import { log } from '../../base/log';
import { persist, type Storage } from '../cloud-storage';
import {
  braskSessionManager,
  isRefusal,
  type StartedExercise,
  uploadExerciseMetadata,
} from '../sessions';
import type { Throttler } from './createThrottler';
import { createUploadReport } from './createUploadReport';
import type { Film, Take, WholeFilm } from './FilmUpload';
import { sendClips } from './sendClips';
import { sendRecording } from './sendRecording';

export interface UploadListener {
  /** Called when an exercise is uploaded, and the orchestrator has been told that it has ended. */
  onExerciseUploaded: (index: number) => void;
  /** Called when something was written, so the upload isn't stuck. */
  onProgress: () => void;
  /** Called when an exercise was given up after all tries. */
  onExerciseFailed: (index: number) => void;
}

interface AssessmentStorage {
  sessionId: string;
  storage: Storage;
  throttler: Throttler;
}

/** How long people who leave an assessment wait at most. */
const CANCEL_LIMIT_MS = 5 * ONE_SECOND_MS;

/** Functions that abandon the films on their way. */
const abandons = new Set<() => Promise<void>>();

export async function abandonAllFilms(): Promise<void> {
  await Promise.all([...abandons].map((abandon) => abandon()));
}

/** Deletes a film. If that fails, the next start deletes it. */
export const deleteFilm = (directory: string): Promise<void> =>
  deleteFile(directory).catch((error: unknown) =>
    log.warn(`A film stays on the phone: ${describeError(error)}`),
  );

/** Tells the service that a recording has no clips. */
const uploadEmptyMetadata = braskMetrics.decorateAsync('uploadExerciseMetadataOnCancelSession')(
  async (storage: Storage, { uploadedChunksPath }: StartedExercise) => {
    const key = `${uploadedChunksPath.key}/${CHUNK_METADATA_FILE_NAME}`;
    await storage.uploadJson(key, { chunks: 0, videoDuration: 0 });
  },
);

/** Uploads one film, from its first clip until the service knows that it's there. */
export function uploadFilm(
  take: Take,
  { sessionId, storage, throttler }: AssessmentStorage,
  { onExerciseUploaded, onProgress, onExerciseFailed }: UploadListener,
) {
  const report = createUploadReport(storage.isTransferUtilEnabled);
  const controller = new AbortController();
  const { signal } = controller;
  const closed = new Promise<never>((_, reject) => {
    signal.addEventListener('abort', () => reject(new Error('It was abandoned')));
  });
  closed.catch(() => {});
  let end: (film: Film) => void = () => {};
  const film = new Promise<Film>((resolve) => (end = resolve));
  let notePaths: (paths: readonly string[]) => void = () => {};
  const paths = new Promise<readonly string[]>((resolve) => (notePaths = resolve));
  let isWhole = false;
  let isOver = false;

  function suspend(): void {
    isOver = true;
    controller.abort();
    abandons.delete(abandon);
  }

  async function close() {
    suspend();
    await deleteFilm(take.directory);
  }

  async function abandon(): Promise<void> {
    if (isOver) return;
    log.info(`The film of exercise ${take.index} is abandoned: ${take.directory}`);
    report.abandoned();
    await close();
  }

  async function sendEmptyMetadata(): Promise<void> {
    if (await isKnownToBeOffline()) return;
    await uploadEmptyMetadata(storage, await take.started);
  }

  /** Cancels the upload, as the assessment is over without a result. */
  async function cancel(): Promise<void> {
    const isFilming = !isOver && !isWhole;
    await abandon();
    if (!isFilming) return;
    await timeout(sendEmptyMetadata(), CANCEL_LIMIT_MS).catch((error: unknown) =>
      log.warn(`The service isn't told of an empty film: ${describeError(error)}`),
    );
  }

  /**
   * Sends the metadata. The service can do without it, so this rejects only if the film or the
   * start of the exercise has failed.
   */
  async function sendMetadata(): Promise<void> {
    const [{ metadata }, { uploadedVideoPath }] = await Promise.all([film, take.started]);
    const { bucket, key } = uploadedVideoPath;
    const place = { bucket, key: key.replace(/\.mp4$/, '.json') };
    await uploadExerciseMetadata(storage, metadata, place, signal);
  }

  /** Whether the service refuses this exercise, and not the whole session. */
  const isExerciseRefused = async (error: unknown) =>
    isRefusal(error) ||
    braskSessionManager.getSessionStatus(sessionId).then(
      () => true,
      () => false,
    );

  /** Sends the film. Tells whether the service can read it. */
  async function send(): Promise<boolean> {
    const upload = {
      take,
      film,
      signal,
      closed,
      storage,
      throttler,
      report,
      onProgress,
      notePaths,
    };
    try {
      if (BuildInfo.isSimulator()) throw new Error("A phone's simulator has no camera");
      await Promise.all([isIOS() ? sendClips(upload) : sendRecording(upload), sendMetadata()]);
      await persist(() => braskSessionManager.endEvaluationExercise(sessionId, take.index), {
        signal,
        isOwnFault: isExerciseRefused,
      });
      return true;
    } catch (error) {
      if (!isOver) log.error(`Exercise ${take.index} isn't uploaded: ${describeError(error)}`);
      // The rest of the film is of no use.
      controller.abort();
      return false;
    }
  }

  async function run() {
    const isUp = await send();
    // Until the film is complete, the exercise may be interrupted and filmed again.
    await film;
    if (isOver) return;
    await close();
    if (!isUp) {
      report.lost();
      onExerciseFailed(take.index);
      return;
    }
    log.info(`Exercise ${take.index} is uploaded`);
    report.up();
    onExerciseUploaded(take.index);
  }

  abandons.add(abandon);
  void run();

  return {
    end(whole: Film) {
      isWhole = true;
      end(whole);
    },
    abandon,
    cancel,
    suspend,
    /**
     * Describes the film for the next run, as soon as it's complete. Null if it's no longer on its
     * way.
     */
    describe: (): Promise<WholeFilm | null> =>
      Promise.race([
        closed.catch(() => null),
        Promise.all([film, paths, take.started]).then(([whole, files, started]) => ({
          ...whole,
          index: take.index,
          directory: take.directory,
          paths: files,
          started,
        })),
      ]),
  };
}
