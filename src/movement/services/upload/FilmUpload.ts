import type { Storage } from '../cloud-storage';
import type { StartedExercise } from '../sessions';
import type { Throttler } from './createThrottler';
import type { UploadReport } from './createUploadReport';

/** One recording of one exercise. */
export interface Take {
  /** The index of the exercise in the group. */
  index: number;
  /** The directory, from `newTakeDirectory`. */
  directory: string;
  /** The orchestrator's answer. It may come later than the first clip. */
  started: Promise<StartedExercise>;
  /** The files of a take from an earlier run: its clips in their order, or its one recording. */
  paths?: readonly string[];
}

export interface Film {
  /** The path, as the camera has reported it. */
  outputPath: string;
  seconds: number;
  /** Metadata that is uploaded with the film. */
  metadata: object;
}

/** A recording with its film, in the form in which another run can send it. */
export interface WholeFilm extends Film {
  index: number;
  directory: string;
  paths: readonly string[];
  started: StartedExercise;
}

/** Everything that the upload of a take needs. */
export interface FilmUpload {
  take: Take;
  /**
   * Resolves when the film is complete and the exercise counts. Until then the take may be
   * abandoned.
   */
  film: Promise<Film>;
  /** Aborted when nothing more may be written. */
  signal: AbortSignal;
  /** Rejects when the signal is aborted. */
  closed: Promise<never>;
  /** Call this when all files that the camera has made for the take are known. */
  notePaths: (paths: readonly string[]) => void;
  storage: Storage;
  throttler: Throttler;
  report: UploadReport;
  onProgress: () => void;
}
