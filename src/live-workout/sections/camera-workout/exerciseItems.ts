import type { WorkoutsAIExercise, WorkoutsAIMovementsV2 } from '#biometrics/requests';
import type { VideoMetadata } from '#platform/media-metadata';

/** One exercise of a camera workout, over all its rounds. */
export interface ExerciseItem {
  key: WorkoutsAIExercise;
  exerciseName: string;
  /** Whether its form was judged. */
  errorSupport: boolean;
  completedReps: number;
  /** Those in good form. */
  perfectReps: number;
  /** A whole number. */
  goodFormPercentage: number;
  /** How many repetitions showed each form error, by its name. */
  results: Readonly<Record<string, number>>;
}

/** Sorted by name. Not built yet: there are none. */
export function createExerciseItems(_movements: WorkoutsAIMovementsV2): ExerciseItem[] {
  return [];
}

interface ExerciseMedia {
  video?: VideoMetadata | null;
  /** The address of a still picture. */
  frame?: string | null;
}

/** Logs the press, and opens the exercise's page. Not built yet: nothing opens. */
export function openExercise(_item: ExerciseItem, _media: ExerciseMedia): void {}
