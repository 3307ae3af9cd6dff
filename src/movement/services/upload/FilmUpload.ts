import type { StartedExercise } from '../sessions';
import type { Storage } from '../storage';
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
}

export interface Film {
  /** As the camera has told it. */
  outputPath: string;
  seconds: number;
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
  storage: Storage;
  throttler: Throttler;
  report: UploadReport;
  onProgress: () => void;
}
