/*
 * Runs the adaptive manager against the real store and the real workout rules, with simple
 * recorders in place of analytics, the sequencer and clip loading. A helper starts a sample
 * workout and returns functions that move it on, along with the lists that the recorders fill. The
 * tests do or skip whole exercises, then compare levels, records and logged decisions.
 */
import { expect, onTestFinished, test } from 'vitest';

import { createStatumState, domainState, type AnalyticsEventLogger } from '#camera-workouts/base';
import { loadTestWorkout } from '#camera-workouts/content';
import { takeWorkoutStep, type WorkoutEvent } from '#camera-workouts/rules';
import {
  aiwActionCreators as actions,
  catalogExerciseFromExerciseState,
  createExperienceState,
  getAiwState,
  getCurrentExercise,
  type FormErrors,
} from '#camera-workouts/slice';
import { AiwLogger } from '#camera-workouts/vocabulary';
import { dispatch, initializeStatumFromManifests } from '#core/store';
import { aiwManifest } from '#manifest/camera-workouts';

import type { ExerciseAdaptionRecord } from '../adaption/ExerciseAdaptionRecord';
import { createAdaptiveWorkoutManager } from './AdaptiveWorkoutManager';

/**
 * Starts the sample workout, which has two rounds of squats, push-ups and good mornings at the
 * middle level.
 */
async function beginWorkout() {
  // The store has to exist before anything is dispatched, and the experience has to be in it
  // before the manager subscribes.
  initializeStatumFromManifests({ aiwDomain: aiwManifest });
  const { rounds, workoutProperties } = await loadTestWorkout();
  const interactiveState = { rounds, videosInPlaylist: [], videosAlreadyPlayed: [] };
  dispatch(actions.setExperience(createExperienceState({ workoutProperties, interactiveState })));
  domainState.next('active');

  const records: ExerciseAdaptionRecord[] = [];
  const prefetched: string[] = [];
  const reported: string[] = [];
  // Leaves out the name, so an entry reads like 'pushup finalDecision regress'.
  const logInteraction: AnalyticsEventLogger['logInteraction'] = (page, _name, type, action) =>
    reported.push(`${page} ${type} ${action}`);
  const statumState = createStatumState({ logger: AiwLogger });
  const manager = createAdaptiveWorkoutManager({
    logger: AiwLogger,
    statumState,
    analyticsEventLogger: { logInteraction },
    videoSequencer: { reportAdaptiveDecision: () => {} },
    storeManagement: {
      async resolveAndPrefetchExerciseTypeVideos(type) {
        prefetched.push(type);
      },
    },
  });
  manager.setupAndSubscribeToState(async (record) => void records.push(record));
  // The store and the domain state are shared between tests, so subscriptions have to end with the
  // test that made them.
  onTestFinished(() => {
    manager.dispose();
    statumState.dispose();
    domainState.next('inactive');
  });

  // Carries out just the effects that dispatch. Those meant for clips or for the end of a stage
  // are dropped, as no playback runs here. The time is fixed at 0.
  function take(event: WorkoutEvent) {
    for (const effect of takeWorkoutStep(getAiwState(), event, 0)) {
      if (effect.do === 'dispatch') dispatch(effect.action);
    }
  }
  // The stage comes first, as the manager ignores exercises that finish outside of WORKOUT.
  dispatch(actions.setExperienceStage('WORKOUT'));
  take('entered');

  return {
    records,
    prefetched,
    reported,
    take,
    /** Does a whole exercise, with the same errors in each repetition. */
    exercise(errors: FormErrors) {
      // Read at each call, so calling this repeatedly goes through the exercises in their order.
      const exercise = getCurrentExercise(getAiwState().experienceState);
      if (!exercise) throw new Error('There is no exercise.');
      const { exerciseId, exerciseTypeId, repetitionsRequired } =
        catalogExerciseFromExerciseState(exercise);
      // Ends the clips before the exercise, so that the repetitions count. The same event after
      // the last repetition ends the clips that follow it.
      take('clipsEnded');
      for (let count = 1; count <= repetitionsRequired; count += 1) {
        dispatch(actions.setRepetitionCount(count, exerciseId, exerciseTypeId, 0));
        take('counted');
        dispatch(actions.setFormErrors(errors));
      }
      take('clipsEnded');
    },
    // Gives one string per round, such as 'ADVANCED BASIC MEDIUM'.
    levels: () =>
      getAiwState().experienceState.interactiveState.rounds.map(({ exercises }) =>
        exercises.map(({ exerciseLevel }) => exerciseLevel).join(' '),
      ),
  };
}

/**
 * Severity 0 throughout leads to 'progress' for the squat.
 */
const FLAWLESS_SQUAT = { KneeInsideMidlineOfFoot: 0, FootNotFacingForward: 0 } as const;
/**
 * One error at severity 3 in each repetition is enough for 'regress', though the others are at 0.
 */
const BAD_PUSHUP = {
  IncompleteDescent: 0,
  HipsBelowLineOfShoulderAndAnklePushUp: 3,
  HeadDroppingDownward: 0,
} as const;

test('the next round is harder where all was right, and easier where it was bad', async () => {
  const { exercise, levels, prefetched, records, reported, take } = await beginWorkout();
  exercise(FLAWLESS_SQUAT);
  exercise(BAD_PUSHUP);
  // Two of three exercises are done, so the round isn't at its outro and no level may have changed
  // yet.
  expect(levels()).toEqual(['MEDIUM MEDIUM MEDIUM', 'MEDIUM MEDIUM MEDIUM']);
  // Skipping the third exercise finishes the round, which settles all three decisions.
  take('skipped');

  // The first round keeps its levels, as only later rounds are changed.
  expect(levels()).toEqual(['MEDIUM MEDIUM MEDIUM', 'ADVANCED BASIC MEDIUM']);
  expect(prefetched).toEqual(['jump_squat', 'kneeling_pushup']);
  // The first three entries are the algorithm's decisions, logged as each exercise finished. The
  // final ones follow together at the end of the round.
  expect(reported.slice(3)).toEqual([
    'squat_front finalDecision progress',
    'pushup finalDecision regress',
    'good_morning finalDecision none',
  ]);
  // The map joins both evaluations: the repetition rules come first, and the last two entries come
  // from the check of the exercise as a whole.
  expect(records[1]).toEqual({
    app_exercise_id: 'exercise-pushup-4',
    exercise_name: 'pushup',
    adaption_algo_decision: 'regress',
    adaption_based_on_app_conditions: 'regress',
    adaption_logic_rules_map: {
      AllRepsSevZeroIncompleteDescents: true,
      AllRepsSevZeroHips: false,
      AllRepsSevZeroHead: true,
      NumAboveSevOneHipsGraterThanFiftyPercentReps: true,
      IsSkippedByUser: false,
      IsLessThanHalfDone: false,
    },
  });
});

test('after the last round nothing is decided', async () => {
  const { exercise, records, reported, take } = await beginWorkout();
  // Skipped exercises count as finished too, which is why three records exist after this round.
  for (let skipped = 0; skipped < 3; skipped += 1) take('skipped');
  // The round's outro needs both the end of the audio cues and the end of its clips before the
  // next round begins.
  dispatch(actions.adaptiveAudioCuesEnded());
  take('clipsEnded');
  expect(records).toHaveLength(3);

  exercise(FLAWLESS_SQUAT);
  take('skipped');
  take('skipped');
  // The algorithm still decides in the last round, but the number of records stays at three.
  expect(reported).toContain('squat_front algoDecision progress');
  expect(records).toHaveLength(3);
});
