import { notBuiltYet } from '../../common/notBuiltYet';
import type { FullCorrectiveSet, RecommendedSet, SessionDataResult } from '../../common/records';

/** What these load goes into the store, as does an error. */
export const recommendationActions = {
  /** This week's set comes first. Without its id the service is asked. */
  loadCorrectiveExercises: (
    _sets: readonly RecommendedSet[],
    _options: { withInstructions: boolean; weeklySetId?: string },
  ): Promise<readonly FullCorrectiveSet[]> => notBuiltYet(),
  loadCorrectiveExerciseMedia: (_sets: readonly FullCorrectiveSet[]): Promise<void> =>
    notBuiltYet(),
  /** Both, for the newest result. Never rejects. */
  loadCorrectiveExercisesAndMedia: async (
    _results: readonly SessionDataResult[],
  ): Promise<void> => {},
  loadWorkoutDates: async (_options: { fastCache?: boolean } = {}): Promise<void> => {},

  /** Marks today. */
  setJustCompletedCorrectiveSessionDate: (): void => {},
  /** The toast, the feed, the session's end, and the next set if it's its week. */
  onCorrectiveSessionEnded: (): Promise<void> => notBuiltYet(),
};
