import type { Storage } from '../cloud-storage';
import { createThrottler } from './createThrottler';
import type { Film, Take, WholeFilm } from './FilmUpload';
import { deleteFilm, uploadFilm, type UploadListener } from './uploadFilm';

/** More than all clips of an assessment, as a refused one would be lost. */
const MAX_WAITING = 1000;
const MAX_UPLOADS = 2;

/**
 * Uploads the films of one assessment: clip by clip on iOS, as one growing file on Android. Each is
 * written once, and deleted from the phone when it's uploaded. None of it rejects.
 */
export interface AssessmentUploads {
  /** Call this when the camera begins to film into the take's directory. */
  beginTake: (take: Take) => void;
  /**
   * Call this when the camera has ended the film. The exercise then counts, and is uploaded
   * whatever happens.
   */
  endTake: (take: Take, film: Film) => void;
  /** Deletes the film. Nothing more is written for it. */
  abandonTake: (take: Take) => Promise<void>;
  /**
   * Deletes all films, when the assessment is over without a result. It waits for those that are on
   * their way.
   */
  stop: () => Promise<void>;
  /** Stops all uploads, and leaves the films on the phone. */
  suspend: () => void;
  /** Gives the films that aren't uploaded yet. It waits until the last one is complete. */
  describe: () => Promise<WholeFilm[]>;
}

export function createAssessmentUploads({
  sessionId,
  storage,
  ...listener
}: UploadListener & { sessionId: string; storage: Storage }): AssessmentUploads {
  const assessment = {
    sessionId,
    storage,
    throttler: createThrottler(MAX_WAITING, MAX_UPLOADS),
  };
  const films = new Map<string, ReturnType<typeof uploadFilm>>();

  return {
    beginTake: (take) => void films.set(take.directory, uploadFilm(take, assessment, listener)),
    endTake: ({ directory }, film) => films.get(directory)?.end(film),
    async abandonTake({ directory }) {
      await films.get(directory)?.abandon();
      // The camera may have gone on filming after a sign-out.
      await deleteFilm(directory);
    },
    async stop() {
      await Promise.all([...films.values()].map(({ cancel }) => cancel()));
      await storage.uploads.stop();
    },
    suspend() {
      for (const { suspend } of films.values()) suspend();
    },
    async describe() {
      const known = await Promise.all([...films.values()].map(({ describe }) => describe()));
      return known.filter((film) => film !== null);
    },
  };
}
