/*
 * Checks the reducer and the selectors together: after feeds a list of actions to aiwReducer from
 * the defaults, and the selectors read what comes out. The tests pass no state to each other,
 * though the reducer keeps its initial state for the whole run. The test of repetitions skips the
 * reducer and builds its experience by hand, with chosen counts.
 */
import { expect, test } from 'vitest';

import type { ExerciseTypeId } from '#camera-workouts/vocabulary';

import {
  aiwActionCreators as actions,
  aiwReducer,
  createCatalogExercise,
  createExerciseState,
  createExperienceState,
  createRoundState,
  currentFormErrors,
  currentRepCount,
  getNextRoundsIndices,
  lastlyFinishedExercise,
  toInteractiveState,
  workoutExerciseTypeIds,
  workoutProgressOf,
  workoutWasRepsEngaged,
  type RAiwState,
  type RExperienceState,
} from '.';

type Action = Parameters<typeof aiwReducer>[1];

/**
 * The first action gets undefined as its state, so the reducer begins with its defaults. An empty
 * list would leave undefined, which the throw rules out for the return type too.
 */
const after = (...changes: Action[]): RAiwState => {
  const state = changes.reduce<RAiwState | undefined>(aiwReducer, undefined);
  if (!state) throw new Error('Pass an action.');
  return state;
};

/**
 * Each argument is one round, named r1, r2 and so on. The exercises all share one exerciseId, so
 * the tests address them by adaptationId, such as r1-0 for the first exercise of the first round.
 */
function createExperience(...rounds: ExerciseTypeId[][]): RExperienceState {
  const { rounds: begun } = toInteractiveState({
    workoutMetadata: {
      rounds: rounds.map((types, index) => ({
        roundId: `r${index + 1}`,
        exercises: types.map((exerciseTypeId) => ({ exerciseId: 'id', exerciseTypeId })),
      })),
    },
  });
  return createExperienceState({
    interactiveState: { rounds: begun, videosInPlaylist: [], videosAlreadyPlayed: [] },
  });
}

test('a new workout finds nothing of the last but the profile and the developer’s options', () => {
  const hosted = { hostedUri: 'h', localUri: null, assetId: 'a', shouldBeCached: false };
  // At least one action goes to each of the six parts of the state, so a part that isn't cleared
  // shows up in the comparison.
  const begun = after(
    actions.setIsFirstTimeUser(false),
    actions.setCohortixTreatment('AIW_RIVUZE_398989', 'T1'),
    actions.setShowVideoMediaId(true),
    actions.setUserMusicVolume(0),
    actions.setIsPersonInFrame(true),
    actions.updateVideoAssets(new Map([['a', hosted]])),
    actions.setExperience(createExperience(['pushup'])),
  );

  const cleared = aiwReducer(begun, actions.clearAllState());

  // An action is needed here, as after refuses an empty list. Clearing an interrupt leaves the
  // default experience equal to itself.
  const fresh = after(actions.clearInterrupt());
  expect(cleared).toEqual({
    ...fresh,
    profileState: begun.profileState,
    debugState: begun.debugState,
  });
  // Without this, the comparison above would also pass if the treatment had never been stored.
  expect(begun.profileState.cohortixs.AIW_RIVUZE_398989).toBe('T1');
  expect(aiwReducer(begun, actions.resetProfile()).profileState).toEqual(fresh.profileState);
});

test('form errors belong to the latest repetition', () => {
  // The first errors come before any repetition and are dropped. The last ones go to repetition 2,
  // so repetition 1 keeps its empty errors.
  const { eventsState } = after(
    actions.setFormErrors({ TorsoTilt: 3 }),
    actions.setRepetitionCount(1, 'id', 'reverse_lunge', 5),
    actions.setRepetitionCount(2, 'id', 'reverse_lunge', 9),
    actions.setFormErrors({ TorsoTilt: 2 }),
  );

  expect(currentRepCount(eventsState)).toBe(2);
  expect(currentFormErrors(eventsState)).toEqual({ TorsoTilt: 2 });
  expect(eventsState.ame.workoutReps).toEqual([
    { count: 1, timestamp: 5, formErrors: {}, exerciseId: 'id', exerciseTypeId: 'reverse_lunge' },
    {
      count: 2,
      timestamp: 9,
      formErrors: { TorsoTilt: 2 },
      exerciseId: 'id',
      exerciseTypeId: 'reverse_lunge',
    },
  ]);
});

test('media that are found later leave the others in their place', () => {
  const asset = (assetId: string, localUri: string) => ({
    assetId,
    localUri,
    hostedUri: null,
    shouldBeCached: true,
  });
  // The second update names only b. Its entry is replaced by the one with '2', while a stays with
  // '1' and keeps its place before b.
  const { assets } = after(
    actions.updateVideoAssets(new Map([['a', asset('a', '1')]]).set('b', asset('b', '1'))),
    actions.updateVideoAssets(new Map([['b', asset('b', '2')]])),
  );

  expect([...assets.videos.values()].map(({ localUri }) => localUri)).toEqual(['1', '2']);
});

test('the steps of a workout change where they are meant to', () => {
  const experience = createExperience(['pushup', 'squat_front', 'pushup'], ['good_morning']);
  const { experienceState } = after(
    actions.setExperience(experience),
    actions.setExperienceStage('WORKOUT'),
    actions.setExperienceStage('LEVELER'),
    actions.setExerciseStage('r1-0', 'DONE'),
    actions.setExerciseStage('r1-1', 'OUTRO'),
    actions.setExerciseStage('r1-2', 'OUTRO'),
    actions.setUserSkippedExercise('unknown'),
    actions.progressExercise('pushup'),
  );

  expect(experienceState.latestExperienceStageReached).toBe('WORKOUT');
  expect(workoutExerciseTypeIds('Interactive', experienceState)).toEqual([
    'pushup',
    'squat_front',
    'good_morning',
  ]);
  // OUTRO doesn't count as finished, so the later r1-1 and r1-2 are passed over.
  expect(lastlyFinishedExercise(experienceState)?.adaptationId).toBe('r1-0');
  expect(getNextRoundsIndices(experienceState)).toEqual([1]);
  expect(experienceState.interactiveState.rounds.map((round) => round.progressions)).toEqual([
    ['pushup'],
    [],
  ]);
});

test('a workout counts from a quarter of its repetitions, of which each exercise has its own', () => {
  const exercise = (exerciseTypeId: ExerciseTypeId, repetitionsRequired: number, id: string) => {
    // All three levels get the same fields, so the required repetitions don't depend on the level.
    const fields = createCatalogExercise({ exerciseId: id, exerciseTypeId, repetitionsRequired });
    return createExerciseState({
      adaptationId: id,
      adaptationExercise: { BASIC: fields, MEDIUM: fields, ADVANCED: fields },
    });
  };
  const exercises = [exercise('pushup', 4, 'a'), exercise('squat_front', 16, 'b')];
  const rounds = [createRoundState({ roundProperties: { roundId: 'r' }, exercises })];
  const counted = (pushups: number, squats: number) =>
    createExperienceState({
      interactiveState: { rounds, videosInPlaylist: [], videosAlreadyPlayed: [] },
      repetitionCounts: { Pushup: pushups, Squat: squats },
    });

  expect(workoutProgressOf(counted(4, 16))).toBe(1);
  // The five extra pushups don't count: min(9, 4) gives 4 of the 20 required repetitions, or 0.2,
  // which is below 0.25.
  expect(workoutWasRepsEngaged(counted(9, 0))).toBe(false);
  // Here 4 + 1 gives 5 of 20, exactly 0.25, and reaching the threshold is enough.
  expect(workoutWasRepsEngaged(counted(4, 1))).toBe(true);
  expect(workoutProgressOf(createExperienceState())).toBe(0);
});

test('a check-in counts by its exercises, without those that were skipped', () => {
  const experience = { ...createExperience(['pushup', 'pushup']), workoutMode: 'CheckIn' as const };
  const skipped = [
    actions.setExperience(experience),
    actions.setUserSkippedExercise('r1-0'),
    actions.setExerciseStage('r1-0', 'DONE'),
  ];

  expect(workoutProgressOf(after(...skipped).experienceState)).toBe(0);
  // Now 1 of 2 exercises counts. The skipped one stays in the total, so it still lowers the
  // progress.
  const done = after(...skipped, actions.setExerciseStage('r1-1', 'DONE'));
  expect(workoutProgressOf(done.experienceState)).toBe(0.5);
});
