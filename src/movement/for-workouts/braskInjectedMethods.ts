import type { ExerciseGroup } from './exercises';

/**
 * Functions of the assessment for camera workouts and programs. The assessment imports programs
 * itself, so it fills these in at a start. Until then they do nothing.
 */
export const braskInjectedMethods: {
  onCorrectiveSessionStarted: (group: ExerciseGroup) => void;
  onCorrectiveSessionEnded: () => Promise<void>;
  onCorrectiveSessionCanceled: () => Promise<void>;
  /** Loads the correctives for the latest result. */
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
