// Updates the rounds in a workout's record. None of these functions changes its arguments.

import type {
  WorkoutsAIExercise,
  WorkoutsAIMovementsRound,
  WorkoutsAIMovementV2,
} from '#biometrics/requests';
import {
  catalogExerciseFromExerciseState,
  getCurrentExercise,
  notFinishedRoundIndex,
  type FormErrors,
  type RExperienceState,
  type RRoundState,
} from '#camera-workouts/slice';
import {
  EXERCISE_TO_ERROR_INPUT,
  PREFIX_UNUSED_FORM_ERROR,
  type ExerciseTypeId,
  type TaggedLogger,
} from '#camera-workouts/vocabulary';

import { EXERCISE_TO_TELVO_MOVEMENT } from './exerciseMovements';
import { GATED } from './unavailable';

/**
 * A round's position here must match its position in the experience's state: addBegunRounds takes
 * the length as the number already recorded, and changeCurrentEntry uses the state's index to find
 * the round.
 */
export type Rounds = readonly WorkoutsAIMovementsRound[];
type RecordLog = Pick<TaggedLogger, 'warn' | 'error'>;

function findMovement(
  exerciseTypeId: ExerciseTypeId,
  log: RecordLog,
): WorkoutsAIExercise | undefined {
  // The table is partial, so an exercise without a name in the record gives undefined. Callers
  // then leave it out.
  const movement = EXERCISE_TO_TELVO_MOVEMENT[exerciseTypeId];
  if (!movement) log.warn(`Unknown exercise tag for TELVO movement, [tag=${exerciseTypeId}]`);
  return movement;
}

/**
 * An empty list means that errors can be reported but none has been yet. Gated means that the
 * exercise has no field for them.
 */
function createErrors(movement: WorkoutsAIExercise): WorkoutsAIMovementV2['errors'] {
  const field = EXERCISE_TO_ERROR_INPUT.get(movement);
  if (!field) return GATED;
  return { status: 'Available', workoutsAIMovementErrorsInput: { [field]: [] } };
}

/** Creates one entry for each movement, which several exercises of the round may share. */
function createEntries({ exercises }: RRoundState, log: RecordLog): WorkoutsAIMovementV2[] {
  // A map keeps the order of insertion, so the entries stay in the order in which the movements
  // first appear in the round.
  const entries = new Map<WorkoutsAIExercise, WorkoutsAIMovementV2>();
  for (const { exerciseTypeId, repetitionsRequired } of exercises.map(
    catalogExerciseFromExerciseState,
  )) {
    const exercise = findMovement(exerciseTypeId, log);
    if (!exercise) continue;
    // The front and side views of the squat both become "Squat". If each requires 10 repetitions,
    // the single entry ends up with 20. Replacing the entry loses nothing, since no repetition has
    // been recorded yet.
    const totalReps = (entries.get(exercise)?.totalReps ?? 0) + repetitionsRequired;
    const errors = createErrors(exercise);
    entries.set(exercise, { exercise, totalReps, completedReps: 0, errors });
  }
  return [...entries.values()];
}

/**
 * Adds the rounds that have begun. Future rounds are left out, as their exercises may still change.
 */
export function addBegunRounds(
  rounds: Rounds,
  { interactiveState }: RExperienceState,
  log: RecordLog,
): Rounds {
  const begun = interactiveState.rounds.filter(({ roundStage }) => roundStage !== 'INIT_ROUND');
  // Skips the rounds that are already recorded, so their counts aren't reset and repeated calls
  // add nothing twice. With 1 recorded and 2 begun, one round is added, with index 1.
  const added = begun.slice(rounds.length).map((round, index) => ({
    roundIndex: rounds.length + index,
    exercises: createEntries(round, log),
  }));
  // Returns the same array when there is nothing to add, as the other functions here do when they
  // change nothing.
  return added.length > 0 ? [...rounds, ...added] : rounds;
}

/** Changes the entry of the current exercise. */
function changeCurrentEntry(
  rounds: Rounds,
  experience: RExperienceState,
  log: RecordLog,
  change: (entry: WorkoutsAIMovementV2) => WorkoutsAIMovementV2,
): Rounds {
  const exercise = getCurrentExercise(experience);
  if (!exercise) {
    log.warn('Ignore TELVO upsert, no exercise is in progress');
    return rounds;
  }
  const movement = findMovement(catalogExerciseFromExerciseState(exercise).exerciseTypeId, log);
  if (!movement) return rounds;

  // This index refers to the state's rounds, so addBegunRounds must have added the current round
  // before a repetition or an error is recorded.
  const current = notFinishedRoundIndex(experience.interactiveState.rounds);
  const isMeant = (entry: WorkoutsAIMovementV2) => entry.exercise === movement;
  // Also covers an index outside the record. The change is then dropped and logged instead of
  // being put into another round.
  if (!rounds[current]?.exercises.some(isMeant)) {
    log.error(`Current round ${current} doesn't contain current exercise ${movement}`);
    return rounds;
  }
  // Copies only the current round and the entry that changes. Other rounds and entries remain the
  // same objects.
  return rounds.map((round, index) => {
    if (index !== current) return round;
    const exercises = round.exercises.map((entry) => (isMeant(entry) ? change(entry) : entry));
    return { ...round, exercises };
  });
}

/** Adds a repetition. A check-in has no required number, so it rises with each repetition. */
export function addRepetition(
  rounds: Rounds,
  experience: RExperienceState,
  log: RecordLog,
): Rounds {
  return changeCurrentEntry(rounds, experience, log, (entry) => {
    const completedReps = entry.completedReps + 1;
    // In a check-in, the third repetition makes both numbers 3. In other modes the total stays at
    // the number that createEntries added up.
    const totalReps = experience.workoutMode === 'CheckIn' ? completedReps : entry.totalReps;
    return { ...entry, completedReps, totalReps };
  });
}

/** Adds the form errors of the latest repetition in front of the earlier ones. */
export function addFormErrors(
  rounds: Rounds,
  experience: RExperienceState,
  formErrors: FormErrors,
  log: RecordLog,
): Rounds {
  // Filtered before the entry is looked up, so a repetition with nothing but unused errors leaves
  // the rounds as they are, without a warning.
  const reported = Object.entries(formErrors).filter(
    ([error]) => !error.startsWith(PREFIX_UNUSED_FORM_ERROR),
  );
  if (reported.length === 0) return rounds;

  return changeCurrentEntry(rounds, experience, log, (entry) => {
    const field = EXERCISE_TO_ERROR_INPUT.get(entry.exercise);
    if (!field) {
      log.warn(`Unknown error input key for TELVO movement: ${entry.exercise}`);
      return entry;
    }
    const known = entry.errors.workoutsAIMovementErrorsInput?.[field] ?? [];
    // The number of the latest repetition, counted from 1. It is only right if addRepetition has
    // already run for this repetition; otherwise the errors would be put down to the one before.
    const repIndex = entry.completedReps;
    const added = reported.map(([error, severity]) => ({ error, severity, repIndex }));
    return {
      ...entry,
      errors: {
        status: 'Available',
        workoutsAIMovementErrorsInput: { [field]: [...added, ...known] },
      },
    };
  });
}
