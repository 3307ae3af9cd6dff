import type { CatalogVideo, FormErrors, RCatalogExercise } from '#camera-workouts/slice';
import type { ExerciseTypeId } from '#camera-workouts/vocabulary';

import type { AdaptionDecision } from '../adaption/ExerciseAdaptionRecord';
import type { WorkoutActivity } from './WorkoutActivityMonitor';

/** Times are readings of `perfNow`, and -1 until they are known. */
export interface PastSequencedVideo {
  catalogVideo: CatalogVideo;
  insertedAtMs: number;
  /** Why it was inserted. */
  triggerInfo: string;
  startedPlayingAtMs: number;
  stoppedPlayingAtMs: number;
}

export interface TriggerEvent {
  eventType: 'exercise_intro_start' | 'rep_count' | 'form_errors';
  eventAtMs: number;
  eventInfo: string;
}

/** Chooses the trainer's clips during an exercise. The playlist stands in the store. */
export interface VideoSequencer {
  onExerciseIntroStart(exercise: RCatalogExercise, collection: readonly CatalogVideo[]): void;
  onVideoStarted(): void;
  onVideoDone(): void;
  onWorkoutActivityStateChange(activity: WorkoutActivity, count: number): void;
  onRepCountChanged(count: number): void;
  onFormErrorsUpdated(errors: FormErrors): void;
  onExerciseOutro(): void;
  /** Asked while a clip plays. A yes cuts it. */
  shouldEndVideoNow(): boolean;
  /** Of the clip that plays, in seconds. */
  currentVideoTime: number;
  /** Called when the clips of an exercise's stage are over. */
  onExperienceStageVideosEnd?: () => void;

  reportAdaptiveDecision(decision: AdaptionDecision, exerciseTypeId: ExerciseTypeId): void;
  readonly pastTriggerEvents: readonly TriggerEvent[];
  readonly pastSequencedVideos: readonly PastSequencedVideo[];
  dispose(): void;
}
