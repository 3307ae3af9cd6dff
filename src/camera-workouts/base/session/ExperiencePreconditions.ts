import type { RExperienceState } from '#camera-workouts/slice';
import type { WaiPrecondition } from '#camera-workouts/vocabulary';

/** What must be there before the set-up can end, and before the workout can go on. */
export interface ExperiencePreconditions {
  /** The registered ones, and whether they are met. The store holds them. */
  readonly preconditionsState: RExperienceState['waiPreconditions'];
  registerAll(): void;
  /** The work that will meet it begins. */
  startProcessing(precondition: WaiPrecondition): void;
  resolve(precondition: WaiPrecondition, recordsLatency?: boolean): void;
  dispose(): void;
}
