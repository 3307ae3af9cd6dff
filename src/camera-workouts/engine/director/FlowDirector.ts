import type { CaptionsParser, FinishedSubFlowStatus, SubFlow } from '#camera-workouts/base';
import type { CaptureServices } from '#camera-workouts/capture';
import type { LoadedWorkout } from '#camera-workouts/content';
import type { CheckInCatalogWorkout, StageVideoDescriptions } from '#camera-workouts/slice';
import type { WorkoutCancellation, WorkoutCompletionResult } from '#camera-workouts/vocabulary';

import type { InterruptHandlers } from '../interrupts/InterruptHandlers';
import type { ExperienceLifecycle } from '../stages/ExperienceLifecycle';
import type { CatalogAdaptor } from './CatalogAdaptor';

/** All that is built for one workout, in the order in which it's built. */
export interface WorkoutServices extends CaptureServices {
  catalogAdaptor: CatalogAdaptor;
  captionsParser: CaptionsParser;
  interruptHandlers: InterruptHandlers;
  experienceLifecycle: ExperienceLifecycle;
}

export type WorkoutStart = {
  catalogId: string;
  workoutTitle: string;
  /** One of the two is called, once. */
  onWorkoutCompleted: (result: WorkoutCompletionResult) => void;
  onWorkoutCanceled?: (result: WorkoutCancellation) => void;
} & (
  | { workoutMode: 'Interactive'; workout: LoadedWorkout; workoutVideos: StageVideoDescriptions }
  | { workoutMode: 'CheckIn'; workout: CheckInCatalogWorkout }
);

/** One workout, from its start to the hand-back of its result. */
export interface WorkoutRun {
  readonly services: WorkoutServices;
  finishedSubFlow(subFlow: SubFlow, status?: FinishedSubFlowStatus): void;
  exit(status: FinishedSubFlowStatus): Promise<void>;
}

/** Not built yet. */
export const FlowDirector = {
  /** The workout that runs. */
  get instance(): WorkoutRun | undefined {
    return undefined;
  },
  /** Builds a new run, and returns at once. */
  start(_workout: WorkoutStart): void {
    throw new Error('Not built yet');
  },
};
