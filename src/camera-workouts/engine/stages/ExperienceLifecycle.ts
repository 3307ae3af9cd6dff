import type { FinishedSubFlowStatus } from '#camera-workouts/base';
import type { ExperienceStage } from '#camera-workouts/vocabulary';

/** Leads from stage to stage, and to the page of each. */
export interface ExperienceLifecycle {
  completeStage(stage: ExperienceStage, status: FinishedSubFlowStatus): void;
  /** The one after it. */
  moveToNextStage(stage: ExperienceStage): void;
  returnToSetupPages(): void;
  continueWorkoutAfterInterrupt(): Promise<void>;
  recordAnalyticsOnExperienceEnd(stage: ExperienceStage, isEngaged: boolean): void;
  /** Gives the phone its bars and its orientation back. */
  endExperience(): void;
}
