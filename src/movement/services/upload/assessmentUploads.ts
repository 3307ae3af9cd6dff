import type { Storage } from '../cloud-storage';
import { createThrottler } from './createThrottler';
import type { Film, Take, WholeFilm } from './FilmUpload';
import { deleteFilm, uploadFilm, type UploadListener } from './uploadFilm';

/** More than all clips of an assessment: one that is refused would be lost. */
const MAX_WAITING = 1000;
const MAX_UPLOADS = 2;

/**
 * The films of one assessment on their way to the cloud: clip by clip on iOS, as one growing file on
 * Android. Each is written once, and deleted from the phone when it's up. None of it rejects.
 */
export interface AssessmentUploads {
  /** The camera films into the take's directory from now on. */
  beginTake: (take: Take) => void;
  /** The camera has ended the film. The exercise counts, so it's uploaded whatever happens. */
  endTake: (take: Take, film: Film) => void;
  /** The film is deleted, and nothing more of it is written. */
  abandonTake: (take: Take) => Promise<void>;
  /** The same for all: the assessment is over without a result. It waits for what is on its way. */
  stop: () => Promise<void>;
  /** Nothing more is written, and the films stay on the phone. */
  suspend: () => void;
  /** Those that aren't up yet. It waits until the last one is whole. */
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
      // The camera may have gone on after a sign-out.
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
