import type {
  CatalogVideo,
  RCContextualRepCount,
  RExperienceState,
  SequencedVideo,
} from '#camera-workouts/slice';
import type { ExerciseTypeId, ReportedFormError } from '#camera-workouts/vocabulary';

import type { WorkoutActivity } from '../sequencer/WorkoutActivityMonitor';

/** Records why clips weren't chosen, for developers. */
export interface CueDebugRecorder {
  onVideoFiltered(video: CatalogVideo, reason: string, details?: unknown): void;
  onVideoNotFiltered(video: CatalogVideo): void;
}

export type FormErrorAverages = Readonly<Partial<Record<ReportedFormError, number>>>;

/** The values that the rules for cues use. The sequencer creates them for each decision. */
export interface ConstraintProps {
  repCount: number;
  repCountSinceLastInterrupt: number;
  repsLeft: number;
  isShortExercise: boolean;
  formErrorAverages: FormErrorAverages;
  /** The highest averages so far for this type of exercise. */
  pastFormErrorsMaxima: FormErrorAverages;
  /**
   * The clips of this exercise, with the newest last. The caller decides whether queued ones are
   * included.
   */
  recentVideos: readonly SequencedVideo[];
  /** The clips of the whole workout. */
  allPlayedVideos: readonly SequencedVideo[];
  allPlayedVideosAndCurrent: readonly SequencedVideo[];
  isUserSlowPaced: boolean;
  isUserFastPaced: boolean;
  experienceState: RExperienceState;
  workoutActivity: WorkoutActivity;
  /** Whether a queued clip is checked again. */
  isRevalidating: boolean;
  workoutReps: readonly RCContextualRepCount[];
  exerciseTypeId: ExerciseTypeId;
  debug: CueDebugRecorder;
}
