import type { Storage } from '../cloud-storage';
import type { StartedExercise } from '../sessions';
import type { Throttler } from './createThrottler';
import type { UploadReport } from './createUploadReport';

/** One recording of one exercise. */
export interface Take {
  /** Of the exercise in the group. */
  index: number;
  /** From `newTakeDirectory`. */
  directory: string;
  /** The orchestrator's answer, which may come later than the first clip. */
  started: Promise<StartedExercise>;
  /** Of one that an earlier run has filmed: its clips in their order, or its one recording. */
  paths?: readonly string[];
}

export interface Film {
  /** As the camera has told it. */
  outputPath: string;
  seconds: number;
  /** Goes beside it. */
  metadata: object;
}

/** A recording with its film, as another run can send it. */
export interface WholeFilm extends Film {
  index: number;
  directory: string;
  paths: readonly string[];
  started: StartedExercise;
}

/** A take's way to the cloud. */
export interface FilmUpload {
  take: Take;
  /** It's whole, and the exercise counts. Until then the take may be abandoned. */
  film: Promise<Film>;
  /** Nothing more is to be written. */
  signal: AbortSignal;
  /** Rejects at that signal. */
  closed: Promise<never>;
  /** All files that the camera has made of it are known now. */
  notePaths: (paths: readonly string[]) => void;
  storage: Storage;
  throttler: Throttler;
  report: UploadReport;
  onProgress: () => void;
}
