import type { ExerciseLevel } from '#camera-workouts/vocabulary';

/** The next harder level. Undefined after the last one. */
export const nextExerciseLevelOf = (level: ExerciseLevel): ExerciseLevel | undefined =>
  ({ BASIC: 'MEDIUM', MEDIUM: 'ADVANCED', ADVANCED: undefined } as const)[level];

export const prevExerciseLevelOf = (level: ExerciseLevel): ExerciseLevel | undefined =>
  ({ BASIC: undefined, MEDIUM: 'BASIC', ADVANCED: 'MEDIUM' } as const)[level];
