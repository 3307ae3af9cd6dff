/*
 * Turns the rounds of a camera workout into one item per exercise, and opens an exercise's page
 * from such an item. The entries are first grouped by exercise, then each group is summed into
 * repetitions, a percentage and counts of form errors, and the items are sorted by name. The page
 * gets what it needs from the item and the media as parameters, so nothing is calculated again
 * there.
 */
import type {
  WorkoutsAIExercise,
  WorkoutsAIMovementsV2,
  WorkoutsAIMovementV2,
} from '#biometrics/requests';
import {
  ERROR_TO_DISPLAY_NAME,
  findFormErrors,
  getPerfectRepsCount,
  isSevere,
  MOVEMENT_TYPE_TO_DISPLAY_NAME,
} from '#camera-workouts/vocabulary';
import { navigate } from '#core/navigation';
import { liveWorkoutLocalization } from '#live-workout/strings';
import type { VideoMetadata } from '#platform/media-metadata';

import { logTap } from './logTap';

/** One exercise of a camera workout, with all its rounds. */
export interface ExerciseItem {
  key: WorkoutsAIExercise;
  exerciseName: string;
  /** Whether the exercise's form was judged. */
  errorSupport: boolean;
  completedReps: number;
  /** The number of repetitions in good form. */
  perfectReps: number;
  /** The percentage of repetitions in good form, as a whole number. */
  goodFormPercentage: number;
  /** How many repetitions showed each form error, by its name. */
  results: Readonly<Record<string, number>>;
}

const getUnknownName = () => liveWorkoutLocalization.getString('activity_details_unknown_type');

/**
 * Without form errors to go by, no repetition counts as good. This is 0 and not completedReps, so
 * unjudged form isn't mistaken for perfect form.
 */
function countPerfectReps(entry: WorkoutsAIMovementV2): number {
  const errors = findFormErrors(entry);
  return errors ? getPerfectRepsCount(errors, entry.completedReps) : 0;
}

/**
 * Counts by display name, so errors without a known name share one entry. An entry without error
 * data adds nothing.
 */
function countFormErrors(entries: readonly WorkoutsAIMovementV2[]): Record<string, number> {
  const counts = new Map<string, number>();
  for (const entry of entries) {
    for (const { error } of findFormErrors(entry)?.filter(isSevere) ?? []) {
      const name = ERROR_TO_DISPLAY_NAME.get(entry.exercise)?.get(error) ?? getUnknownName();
      counts.set(name, (counts.get(name) ?? 0) + 1);
    }
  }
  return Object.fromEntries(counts);
}

const sum = (counts: readonly number[]) => counts.reduce((total, count) => total + count, 0);

function createItem(
  key: WorkoutsAIExercise,
  entries: readonly WorkoutsAIMovementV2[],
): ExerciseItem {
  // The status of the last entry decides for the whole exercise. If it isn't available, the
  // results stay empty, even if an earlier round had errors to count.
  const errorSupport = entries.at(-1)?.errors.status === 'Available';
  const completedReps = sum(entries.map((entry) => entry.completedReps));
  const perfectReps = sum(entries.map(countPerfectReps));
  // The percentage comes from the sums and isn't an average over rounds: 16 of 20 gives 80. With
  // no completed repetitions it's 0, which avoids a division by zero.
  return {
    key,
    exerciseName: MOVEMENT_TYPE_TO_DISPLAY_NAME.get(key) ?? getUnknownName(),
    errorSupport,
    completedReps,
    perfectReps,
    goodFormPercentage: completedReps > 0 ? Math.round((perfectReps * 100) / completedReps) : 0,
    results: errorSupport ? countFormErrors(entries) : {},
  };
}

/** The exercises of a workout, sorted by name. */
export function createExerciseItems({ rounds }: WorkoutsAIMovementsV2): ExerciseItem[] {
  // The map has one list per exercise, with the entries in the order of the rounds. createItem
  // relies on that order when it reads the last entry.
  const entriesByExercise = new Map<WorkoutsAIExercise, WorkoutsAIMovementV2[]>();
  for (const entry of rounds.flatMap(({ exercises }) => exercises)) {
    const entries = entriesByExercise.get(entry.exercise);
    if (entries) entries.push(entry);
    else entriesByExercise.set(entry.exercise, [entry]);
  }
  return Array.from(entriesByExercise, ([key, entries]) => createItem(key, entries)).sort((a, b) =>
    a.exerciseName.localeCompare(b.exerciseName),
  );
}

interface ExerciseMedia {
  video?: VideoMetadata | null;
  /** The address of a still picture. */
  frame?: string | null;
}

/** Logs the press, and opens the exercise's page. */
export function openExercise(item: ExerciseItem, { video, frame }: ExerciseMedia): void {
  const { exerciseName, errorSupport, completedReps, perfectReps, results } = item;
  logTap({
    eventId: 'interactive_workout_exercise_click',
    objectName: 'exercise',
    objectValue: exerciseName,
  });
  // Null media becomes undefined, so the page has one form of "missing" to handle. An exercise
  // with no completed repetitions isn't perfect, although its 0 good ones equal its 0 completed
  // ones.
  navigate('InteractiveExerciseInformationPage', {
    exerciseDescriptiveName: exerciseName,
    frameMediaId: frame ?? undefined,
    videoAssetLocation: video?.location,
    videoAssetId: video?.id,
    errorSupport,
    isPerfectExercise: completedReps > 0 && perfectReps === completedReps,
    results,
  });
}
