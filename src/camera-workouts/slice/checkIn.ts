// A check-in is a single video. Its position, in milliseconds, tells what is happening.

import type {
  CheckInGoal,
  CheckInLevel,
  ExerciseTypeId,
  VideoType,
  WorkoutMode,
  WorkoutVideoType,
} from '#camera-workouts/vocabulary';

export interface RChcekInTime {
  startAt: number;
  duration: number;
}

export interface RChcekInVideoSegment {
  videoType: VideoType | WorkoutVideoType;
  timing: RChcekInTime;
}

export interface RCheckInExercise {
  exerciseId: string;
  exerciseTypeId: ExerciseTypeId;
  intro: RChcekInTime;
  active: RChcekInTime;
  outro: RChcekInTime;
}

export interface RCheckInRound {
  roundId: string;
  intro: RChcekInTime;
  exercises: readonly RCheckInExercise[];
}

export interface RCheckInState {
  workoutVideoMediaId: string;
  workoutGoal: CheckInGoal;
  workoutLevel: CheckInLevel;
  workoutWeek: number;
  rounds: readonly RCheckInRound[];
  /** The parts before and after the rounds, and the pauses within them. */
  workoutVideos: readonly RChcekInVideoSegment[];
}

/** A check-in in the catalog's format. */
export interface CheckInCatalogWorkout {
  workoutMetadata: RCheckInState & { workoutMode: typeof WorkoutMode.CheckIn };
  workoutProperties: { workoutId: string; title: string; instructor: string };
}
