import type { ExerciseGroup } from './exercises';

/**
 * What camera workouts and programs ask of the assessment, which imports programs itself. It fills
 * these in at a start; until then they do nothing and know nothing.
 */
export const braskInjectedMethods: {
  onCorrectiveSessionStarted: (group: ExerciseGroup) => void;
  onCorrectiveSessionEnded: () => Promise<void>;
  onCorrectiveSessionCanceled: () => Promise<void>;
  /** Loads them for the latest result. */
  loadCorrectives: () => Promise<void>;
  getCorrectiveExerciseGroups: () => readonly ExerciseGroup[] | undefined;
  localSessionId: string;
} = {
  onCorrectiveSessionStarted: () => {},
  onCorrectiveSessionEnded: async () => {},
  onCorrectiveSessionCanceled: async () => {},
  loadCorrectives: async () => {},
  getCorrectiveExerciseGroups: () => undefined,
  localSessionId: '',
};
