import type {
  CatalogVideo,
  RCContextualRepCount,
  RExperienceState,
  SequencedVideo,
} from '#camera-workouts/slice';
import type { ExerciseTypeId, ReportedFormError } from '#camera-workouts/vocabulary';

import type { WorkoutActivity } from '../sequencer/WorkoutActivityMonitor';

/** For developers: why a clip wasn't chosen. */
export interface CueDebugRecorder {
  onVideoFiltered(video: CatalogVideo, reason: string, details?: unknown): void;
  onVideoNotFiltered(video: CatalogVideo): void;
}

export type FormErrorAverages = Readonly<Partial<Record<ReportedFormError, number>>>;

/** All that the rules for cues look at. The sequencer makes it for each decision. */
export interface ConstraintProps {
  repCount: number;
  repCountSinceLastInterrupt: number;
  repsLeft: number;
  isShortExercise: boolean;
  formErrorAverages: FormErrorAverages;
  /** Of this exercise type. */
  pastFormErrorsMaxima: FormErrorAverages;
  /** Of this exercise, the newest last. The caller chooses whether it holds what is queued. */
  recentVideos: readonly SequencedVideo[];
  /** Of the workout. */
  allPlayedVideos: readonly SequencedVideo[];
  allPlayedVideosAndCurrent: readonly SequencedVideo[];
  isUserSlowPaced: boolean;
  isUserFastPaced: boolean;
  experienceState: RExperienceState;
  workoutActivity: WorkoutActivity;
  /** A queued clip is looked at again. */
  isRevalidating: boolean;
  workoutReps: readonly RCContextualRepCount[];
  exerciseTypeId: ExerciseTypeId;
  debug: CueDebugRecorder;
}
