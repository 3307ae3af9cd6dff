import type { ExerciseAdaptionRecord } from '../adaption/ExerciseAdaptionRecord';

/** Makes exercises harder or easier between rounds. A check-in has none. */
export interface AdaptiveWorkoutManager {
  setupAndSubscribeToState(ingestData: (record: ExerciseAdaptionRecord) => Promise<void>): void;
  dispose(): void;
}
