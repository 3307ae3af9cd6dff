/*
 * Checks both steps of the decision about an exercise. The first tests feed form errors, written
 * as strings of digits, to evaluateAlgoRules and compare the outcome and the reported conditions.
 * The last ones pass a ready decision by form to evaluateExerciseData, which may replace it
 * because of skipping, too few repetitions or the other side of the body. The two steps are tested
 * apart, so a failure shows which of them has changed.
 */
import { expect, test } from 'vitest';

import {
  createCatalogExercise,
  createExerciseState,
  type FormErrors,
} from '#camera-workouts/slice';
import type { ExerciseTypeId } from '#camera-workouts/vocabulary';

import { evaluateAlgoRules } from './evaluateAlgoRules';
import { evaluateExerciseData, type DoneExercise } from './evaluateExerciseData';

/** Creates repetitions from text. Each digit is the severity of one repetition. */
const judge = (errors: Readonly<Record<string, string>>): FormErrors[] =>
  Array.from({ length: Math.max(...Object.values(errors).map(({ length }) => length), 0) }).map(
    (_, index) =>
      Object.fromEntries(
        Object.entries(errors).map(([error, severities]) => [error, Number(severities[index])]),
      ),
  );

const HIPS = 'HipsBelowLineOfShoulderAndAnklePushUp';
/**
 * Four perfect repetitions for the second error of the squat thrust. They keep its regress
 * condition unmet, so the outcome of that case rests on the hips above the line alone.
 */
const LINE = { HipsBelowLineOfShoulderToAnkle: '0000' };

// Many cases come in pairs around a limit. For a push-up, '2200' has 2 of 4 bad repetitions, which
// isn't more than half, while '2230' has 3 of 4 and regresses. The squat thrust regresses at
// '2200' already, as its limit includes exactly half. For a sumo squat, 7 of 10 perfect
// repetitions are more than sixty percent and 6 of 10 aren't, and a single 2 for the hips prevents
// progress even with 9 perfect ones.
test.each<[ExerciseTypeId, Record<string, string>, string]>([
  [
    'pushup',
    { IncompleteDescent: '0000', [HIPS]: '0000', HeadDroppingDownward: '0000' },
    'progress',
  ],
  ['pushup', { IncompleteDescent: '0000', [HIPS]: '2200', HeadDroppingDownward: '0000' }, 'none'],
  [
    'pushup',
    { IncompleteDescent: '0000', [HIPS]: '2230', HeadDroppingDownward: '0000' },
    'regress',
  ],
  ['squat_thrust', { HipsAboveLineOfShoulderToAnkle: '2200', ...LINE }, 'regress'],
  ['kneeling_pushup', { IncompleteDescent: '33332' }, 'none'],
  ['kneeling_pushup', { IncompleteDescent: '33333' }, 'regress'],
  ['sumo_squat', { FeetTooCloseTogether: '0000000111', HipsTooHigh: '0000000000' }, 'progress'],
  ['sumo_squat', { FeetTooCloseTogether: '0000001111', HipsTooHigh: '0000000000' }, 'none'],
  ['sumo_squat', { FeetTooCloseTogether: '0000000111', HipsTooHigh: '0000000002' }, 'none'],
  [
    'squat_side',
    { HeadForwardOfKnees: '30', HeelsOffFloorSquat: '11', HipsNotBelowTopOfKnees: '03' },
    'none',
  ],
  [
    'squat_side',
    { HeadForwardOfKnees: '30', HeelsOffFloorSquat: '12', HipsNotBelowTopOfKnees: '03' },
    'regress',
  ],
  ['jump_squat', { KneeTracksInsideLineOfFoot: '33300' }, 'regress'],
  ['lateral_lunge_left', { IncompleteDescent: '00002' }, 'regress'],
  ['reverse_lunge', { TorsoTilt: '0101', KneeTrackingInsideMidlineOfFoot: '0000' }, 'progress'],
  ['curtsy_lunge', { IncompleteDescent: '0000' }, 'none'],
  // The form of these exercises wasn't judged.
  ['good_morning', {}, 'none'],
  ['kneeling_pushup', { HeadDroppingDownward: '000' }, 'none'],
])('%s with %j: %s', (type, errors, decision) => {
  // With no errors at all, judge returns an empty list, so the good morning case also covers an
  // exercise without repetitions.
  expect(evaluateAlgoRules(type, judge(errors)).adaptionResult).toBe(decision);
});

test('each condition of the rule is reported, in its order', () => {
  const { adaptionsRulesResults } = evaluateAlgoRules(
    'pushup',
    judge({ IncompleteDescent: '0001', [HIPS]: '0000', HeadDroppingDownward: '0000' }),
  );
  // The entries are compared as a list because toEqual ignores the order of an object's keys. In
  // '0001', 3 of 4 repetitions are perfect, so the first condition fails, and no hips are bad, so
  // the last one does too.
  expect(Object.entries(adaptionsRulesResults)).toEqual([
    ['AllRepsSevZeroIncompleteDescents', false],
    ['AllRepsSevZeroHips', true],
    ['AllRepsSevZeroHead', true],
    ['NumAboveSevOneHipsGraterThanFiftyPercentReps', false],
  ]);
});

/**
 * Builds a finished exercise that requires five repetitions. Half of that is 2.5, so 3 done are
 * enough to keep the decision by form, and 2 aren't.
 */
function done(
  exerciseTypeId: ExerciseTypeId,
  repsDone: number,
  algoDecision: DoneExercise['algoDecision'],
  isSkippedByUser = false,
): DoneExercise {
  const exercise = createCatalogExercise({
    exerciseTypeId,
    exerciseId: 'id',
    repetitionsRequired: 5,
  });
  // All levels share one exercise, so the level in the state has no influence on these tests.
  const adaptationExercise = { BASIC: exercise, MEDIUM: exercise, ADVANCED: exercise };
  const state = createExerciseState({ adaptationId: 'a', adaptationExercise, isSkippedByUser });
  return { state, repsDone, algoDecision };
}

// The last case goes through two steps back. The right side looks for the left one, which in turn
// finds the right one before it. That first exercise has only 1 of 5 repetitions, so its result is
// 'none', and both later ones take it over in spite of their own 'regress' and 'progress'.
test.each<[string, DoneExercise, DoneExercise[], string]>([
  ['what was done', done('pushup', 3, 'progress'), [], 'progress'],
  ['less than half', done('pushup', 2, 'progress'), [], 'none'],
  ['a skipped one', done('pushup', 4, 'regress', true), [], 'none'],
  [
    'a second side',
    done('lateral_lunge_left', 5, 'progress'),
    [done('pushup', 5, 'progress'), done('lateral_lunge_right', 5, 'regress')],
    'regress',
  ],
  [
    'a side that comes again',
    done('lateral_lunge_right', 5, 'progress'),
    [done('lateral_lunge_right', 1, 'progress'), done('lateral_lunge_left', 5, 'regress')],
    'none',
  ],
])('the decision for %s', (_, exercise, before, decision) => {
  expect(evaluateExerciseData(exercise, before).adaptionStateResult).toBe(decision);
});
