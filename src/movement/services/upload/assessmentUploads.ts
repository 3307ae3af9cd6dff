import type { UploadSettings } from '../../common/records';
import type { StartedExercise } from '../sessions';

/** One recording of one exercise. */
export interface Take {
  /** Of the exercise in the group. */
  index: number;
  /** From `newTakeDirectory`. */
  directory: string;
  /** The orchestrator's answer, which may come later than the first clip. */
  started: Promise<StartedExercise>;
}

/**
 * The films of one assessment on their way to the cloud: clip by clip on iOS, as one growing file on
 * Android. Each is written once, and deleted from the phone when it's up. None of it rejects.
 */
export interface AssessmentUploads {
  /** The camera films into the take's directory from now on. */
  beginTake: (take: Take) => void;
  /** The camera has ended the film. The exercise counts, so it's uploaded whatever happens. */
  endTake: (take: Take, film: { outputPath: string; seconds: number }) => void;
  /** The film is deleted, and nothing more of it is written. */
  abandonTake: (take: Take) => Promise<void>;
  /** The same for all: the assessment is over without a result. */
  stop: () => Promise<void>;
}

export const createAssessmentUploads = (_assessment: {
  sessionId: string;
  settings: UploadSettings;
  /** All of it is up, and the orchestrator has been told that it has ended. */
  onExerciseUploaded: (index: number) => void;
  /** Something was written: the upload isn't stuck. */
  onProgress: () => void;
  /** It was given up after all its tries. */
  onExerciseFailed: (index: number) => void;
}): AssessmentUploads => ({
  beginTake: () => {},
  endTake: () => {},
  abandonTake: async () => {},
  stop: async () => {},
});
