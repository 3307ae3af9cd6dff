/*
 * Tests the insights through addInsights, from recorded rounds to the finished percentage, trend,
 * highlight and focus area. The helpers build entries and rounds, and describeWorkout runs the
 * earlier workouts through the same function to create a realistic history. The expected values
 * therefore depend on the whole chain of calculations and not on single functions.
 */
import { describe, expect, test } from 'vitest';

import type { WorkoutsAIExercise, WorkoutsAIMovementV2 } from '#biometrics/requests';
import { EXERCISE_TO_ERROR_INPUT } from '#camera-workouts/vocabulary';

import type { Rounds } from '../movements/rounds';
import { GATED } from '../movements/unavailable';
import { addInsights } from './addInsights';

const silent = { debug: () => {}, warn: () => {} };

/**
 * Maps an error's name to the repetitions it spoiled, which are counted from 1.
 */
type FormErrors = Readonly<Record<string, readonly number[]>>;

/** An exercise with the repetitions that had each error. All others were perfect. */
function done(
  exercise: WorkoutsAIExercise,
  completedReps: number,
  spoiled: FormErrors = {},
): WorkoutsAIMovementV2 {
  // An exercise without an error field, such as PowerJack, gets gated errors, so its form counts
  // as not judged.
  const field = EXERCISE_TO_ERROR_INPUT.get(exercise);
  const entry = { exercise, totalReps: 10, completedReps };
  if (!field) return { ...entry, errors: GATED };

  // Every repetition gets an entry for each error, with severity 2 if it is listed and 1 if not.
  // The default IncompleteDescent makes sure that a flawless exercise has mild entries too.
  // Without them its form would count as not judged, and it could never be the highlight.
  const judged = Object.entries<readonly number[]>({ IncompleteDescent: [], ...spoiled }).flatMap(
    ([error, reps]) =>
      Array.from({ length: completedReps }, (_, index) => ({
        error,
        severity: reps.includes(index + 1) ? 2 : 1,
        repIndex: index + 1,
      })),
  );
  return {
    ...entry,
    errors: { status: 'Available', workoutsAIMovementErrorsInput: { [field]: judged } },
  };
}

/**
 * The index comes from the position, so rounds must be passed in the order in which they were
 * done.
 */
const roundsOf = (...rounds: WorkoutsAIMovementV2[][]): Rounds =>
  rounds.map((exercises, roundIndex) => ({ roundIndex, exercises }));

/** Creates workouts at different times, with the newest first. */
function describeWorkout(rounds: Rounds, ...earlier: Rounds[]) {
  // Goes from the oldest workout to the newest and puts each in front, so that each one sees only
  // those before it. For earlier workouts [A, B], B is calculated with an empty history and A with
  // [B]. This matters because the choice of exercise depends on what was chosen before.
  const history = earlier.toReversed().reduce<Parameters<typeof addInsights>[0]['history']>(
    (before, one) => [
      {
        labsHealthContentId: 'mine',
        movements: addInsights(
          { rounds: one, history: before, labCatalogId: 'mine', isPartial: false },
          silent,
        ),
      },
      ...before,
    ],
    [],
  );
  const movements = addInsights(
    { rounds, history, labCatalogId: 'mine', isPartial: false },
    silent,
  );
  return {
    percentage: movements.perfectRepsPercentage,
    trend: movements.overview.workoutsAIMovementsOverview?.trend,
    highlight: movements.highlight.workoutsAIMovementsHighlight,
    focus: movements.focusArea.workoutsAIMovementsFocusArea,
  };
}

test('a repetition is spoiled once, and only by what is bad enough', () => {
  // Repetitions 1 and 2 are spoiled, the second by two errors, and 9 doesn't exist. That leaves 2
  // of 4 squats and 4 of 4 jacks, so 6 of 8, or 75%. Counting repetition 2 twice would give 5 of
  // 8.
  const squats = done('Squat', 4, { HeelsOffFloorSquat: [1, 2, 9], TorsoTilt: [2] });
  expect(describeWorkout(roundsOf([squats, done('PowerJack', 4)])).percentage).toBe(75);
  // With no repetitions the result is 0, not a division by zero.
  expect(describeWorkout(roundsOf([done('Squat', 0)])).percentage).toBe(0);
});

describe('what to work on', () => {
  test('is the movement with the weakest form, in words', () => {
    // The squat has 2 of 5 good repetitions and the push-up 4 of 5. The mild IncompleteDescent
    // entries must not show up in the text.
    const weak = done('Squat', 5, { HeelsOffFloorSquat: [1, 2, 3], KneeInsideMidlineOfFoot: [3] });
    expect(describeWorkout(roundsOf([done('Pushup', 5, { X: [1] }), weak])).focus).toEqual({
      exercise: 'Squat',
      message:
        'Your heels came off the floor in 3 reps and your knees fell inwards in 1 rep. Things to remember: Push through your heels and keep your knees above your toes.',
    });
  });

  test('is found although it was skipped in the first round', () => {
    // The entry with 0 repetitions is passed over, so the squat is judged by the second round
    // alone, with 1 of 2.
    const spoiled = done('Squat', 2, { TorsoTilt: [1] });
    expect(describeWorkout(roundsOf([done('Squat', 0)], [spoiled])).focus?.exercise).toBe('Squat');
  });

  test('changes from one workout to the next where two are as weak', () => {
    // Both are at 50%. The first time the earlier entry wins, and after that the one that wasn't
    // chosen last time.
    const tied = roundsOf([done('Squat', 2, { TorsoTilt: [1] }), done('Pushup', 2, { X: [2] })]);
    expect(describeWorkout(tied).focus?.exercise).toBe('Squat');
    expect(describeWorkout(tied, tied).focus?.exercise).toBe('Pushup');
  });

  test('is nothing when all was flawless', () => {
    expect(describeWorkout(roundsOf([done('Squat', 3)])).focus).toBeUndefined();
  });
});

describe('the highlight', () => {
  // PowerJack is here to show that an exercise without judged form isn't chosen, although none of
  // its repetitions was spoiled.
  const flawless = roundsOf([done('Squat', 3), done('Pushup', 3), done('PowerJack', 3)]);
  const half = done('Squat', 2, { TorsoTilt: [1] });

  // The percentages by round are cumulative: 1 of 2 is 50%, and 3 of 4 after the second round is
  // 75%, not 100%. In the last case the newest workout has no squats, so the one before it counts,
  // with 1 of 4. The oldest, at 100%, is no longer looked at.
  test.each([
    ['is a flawless movement', flawless, [], 'Squat', 'Perfect form'],
    ['is another one than last time', flawless, [flawless], 'Pushup', 'Perfect form'],
    [
      'is else one that got better from round to round',
      roundsOf([half], [done('Squat', 2)]),
      [],
      'Squat',
      'from 50% good reps to 75%',
    ],
    [
      'is else one that was weaker the last time it was done',
      roundsOf([half]),
      [
        roundsOf([done('Pushup', 2)]),
        roundsOf([done('Squat', 4, { TorsoTilt: [1, 2, 3] })]),
        roundsOf([done('Squat', 4)]),
      ],
      'Squat',
      '50% good reps, up from 25%',
    ],
  ])('%s', (_, rounds, earlier, exercise, message) => {
    expect(describeWorkout(rounds, ...earlier).highlight).toEqual({
      exercise,
      message: expect.stringContaining(message),
    });
  });

  test('is nothing when nothing stands out', () => {
    // One round can't show progress within the workout, and 50% after 50% isn't an improvement
    // either.
    expect(describeWorkout(roundsOf([half]), roundsOf([half])).highlight).toBeUndefined();
    expect(describeWorkout(roundsOf([done('PowerJack', 3)])).highlight).toBeUndefined();
  });
});

// The current workout is at 50%. The second case has an earlier result of 0%, which getTrend
// treats like no data. In the last case the newest earlier workout, at 50%, decides, and not the
// older one at 100%. The index in the title tells the two cases with the same trend apart.
test.each([
  ['NoPreviousData', []],
  ['NoPreviousData', [roundsOf([done('Squat', 1, { TorsoTilt: [1] })])]],
  ['Improvement', [roundsOf([done('Squat', 4, { TorsoTilt: [1, 2, 3] })])]],
  ['Deterioration', [roundsOf([done('Squat', 4)])]],
  ['NoChange', [roundsOf([done('Squat', 2, { TorsoTilt: [2] })]), roundsOf([done('Squat', 4)])]],
])('the trend is %s (%#)', (trend, earlier) => {
  const now = roundsOf([done('Squat', 2, { TorsoTilt: [1] })]);
  expect(describeWorkout(now, ...earlier).trend).toBe(trend);
});
