/*
 * Checks when the models should look for the person and when they should count repetitions. Each
 * test drives a workout's state through `run`, with dispatched actions and workout steps, and then
 * asks the rules for a command. Asking changes nothing: a command repeats until the test reports
 * the new state of the models itself, with `setPoseOrchestratorState` or
 * `setExerciseOrchestratorState`.
 */
import { expect, test } from 'vitest';

import { SetupPrecondition, type VideoType } from '#camera-workouts/vocabulary';

import {
  getExerciseCommand,
  getExerciseOfFormErrors,
  getExerciseOfRepetition,
  getPoseCommand,
} from './orchestrators';
import { actions, checkIn, createInteractive, run } from './rules.fixtures';

/**
 * Leaves the first exercise in its intro. The pitch has to be valid, or `getExerciseCommand` would
 * return null instead of a start.
 */
function begin(...exercises: Parameters<typeof createInteractive>) {
  const workout = run(createInteractive(...exercises));
  workout.dispatch(actions.setIsPitchValid(true));
  workout.take('entered');
  return workout;
}

/**
 * For the end of the intro only `videoType` matters. The clip's length comes from the progress
 * data and not from `durationToPlay`.
 */
const clip = (videoType: VideoType) => ({
  catalogVideo: {
    actualName: null,
    descriptiveName: videoType,
    videoMediaId: videoType,
    videoM3UMediaId: null,
    videoFirstFrameMediaId: '',
    exerciseTypeId: 'pushup' as const,
    instructor: 'Any',
    videoType,
    identifier: '',
    variation: 1,
    angle: 'A',
    startAngle: 'A' as const,
    endAngle: 'A' as const,
  },
  durationToPlay: Infinity,
  cuedAt: 0,
  payload: {},
});

/**
 * The rules subtract progress from length, so `progress(4900)` leaves 100 ms. The remaining time
 * given here isn't read for that.
 */
const progress = (currentVideoProgressMs: number, currentVideoLengthMs = 5000) =>
  actions.setVideoProgressData({
    currentVideoLengthMs,
    currentVideoProgressMs,
    remainingTimeForCurrentVideo: 0,
  });

test('the person is looked for while they are positioned, once the models are there', () => {
  const workout = run(createInteractive(['pushup']), 'POSITIONING');
  expect(getPoseCommand(workout.state)).toBeNull();

  for (const precondition of Object.values(SetupPrecondition)) {
    workout.dispatch(actions.resolveWaiPrecondition(precondition));
  }
  expect(getPoseCommand(workout.state)).toBe('start');
  // STARTING is neither ACTIVE nor NOT_ACTIVE, so no second start is given meanwhile.
  workout.dispatch(actions.setPoseOrchestratorState('STARTING'));
  expect(getPoseCommand(workout.state)).toBeNull();
  workout.dispatch(actions.setPoseOrchestratorState('ACTIVE'));
  expect(getPoseCommand(workout.state)).toBeNull();
  workout.dispatch(actions.setInterrupt('PAUSE'));
  expect(getPoseCommand(workout.state)).toBe('stop');
  // The interrupt is gone, but so is the POSITIONING stage. As the models are still reported as
  // ACTIVE, they have to stop.
  workout.dispatch(actions.clearInterrupt(), actions.setExperienceStage('TRAINER_INTRO'));
  expect(getPoseCommand(workout.state)).toBe('stop');
});

test('counting begins near the end of the last set-up clip, and not by what is left of the first', () => {
  const workout = begin(['pushup']);
  const isStarted = () => getExerciseCommand(workout.state)?.do === 'start';
  const [first, second] = [clip('set_up_first_round'), clip('set_up_reps')];

  // Only 100 ms of this clip are left, but another set-up clip follows, so the remaining time of
  // the intro is Infinity.
  workout.dispatch(actions.setVideosInPlaylist([first, second]), progress(4900));
  expect(isStarted()).toBe(false);
  // The first clip's progress mustn't carry over to the second: 5000 - 4900 = 100 ms would start
  // the count at once.
  workout.dispatch(actions.setVideosInPlaylist([second]));
  expect(isStarted()).toBe(false);
  workout.dispatch(progress(2900));
  expect(isStarted()).toBe(false);
  // 2000 ms are left now, which is within `orchestratorStartDelta`; the 2100 ms before weren't.
  workout.dispatch(progress(3000));
  expect(isStarted()).toBe(true);
});

test('in a check-in the film says when counting begins', () => {
  const workout = run(checkIn());
  // Positions refer to the whole film. The first exercise's active part starts at 25,000 ms, so
  // 2100 ms are left here, and 2000 ms at 23,000.
  workout.dispatch(actions.setIsPitchValid(true), progress(22_900, 100_000));
  workout.take('entered');

  expect(getExerciseCommand(workout.state)).toBeNull();
  workout.dispatch(progress(23_000, 100_000));
  expect(getExerciseCommand(workout.state)).toMatchObject({ do: 'start' });
});

test('counting stops with its exercise, whichever one has begun since', () => {
  const workout = begin(['pushup', 'squat_front']);
  // Ends the intro. In DO_EXERCISE a start is due without any progress data.
  workout.take('clipsEnded');
  const start = getExerciseCommand(workout.state);
  expect(start).toMatchObject({ do: 'start', exercise: { adaptationId: 'r0-0' } });
  workout.dispatch(actions.setExerciseOrchestratorState('ACTIVE', 'r0-0'));
  expect(getExerciseCommand(workout.state)).toBeNull();

  workout.take('skipped');
  // The exercise to stop is found by the `adaptationId` stored with the orchestrator, not as the
  // current one, so it stays `r0-0` after both skips. A skipped exercise counts as cut short even
  // when it's over.
  const stopFirst = { do: 'stop', exercise: { adaptationId: 'r0-0' }, isCutShort: true };
  expect(getExerciseCommand(workout.state)).toMatchObject(stopFirst);
  workout.take('skipped');
  expect(getExerciseCommand(workout.state)).toMatchObject(stopFirst);
});

test('an interrupt cuts an exercise short, and its count doesn’t', () => {
  const workout = begin(['pushup']);
  workout.take('clipsEnded');
  workout.dispatch(actions.setExerciseOrchestratorState('ACTIVE', 'r0-0'));

  workout.dispatch(actions.setInterrupt('BANNER_INTERRUPT'));
  expect(getExerciseCommand(workout.state)).toMatchObject({ do: 'stop', isCutShort: true });
  // The models have stopped, but the interrupt still holds back a new start.
  workout.dispatch(actions.setExerciseOrchestratorState('NOT_ACTIVE'));
  expect(getExerciseCommand(workout.state)).toBeNull();

  workout.dispatch(actions.clearInterrupt());
  expect(getExerciseCommand(workout.state)).toMatchObject({ do: 'start' });
  workout.dispatch(actions.setExerciseOrchestratorState('ACTIVE', 'r0-0'));
  // Two repetitions are all that the fixture's exercises require, so the exercise is over and its
  // clip is complete.
  workout.count(2);
  expect(getExerciseCommand(workout.state)).toMatchObject({ do: 'stop', isCutShort: false });
});

test('a repetition counts for the exercise in which it was done', () => {
  const workout = begin(['pushup', 'squat_front']);
  const counted = () => [
    getExerciseOfRepetition(workout.state)?.adaptationId,
    getExerciseOfFormErrors(workout.state)?.adaptationId,
  ];
  // Without this nothing would count, as the stored `adaptationId` must match the current
  // exercise.
  workout.dispatch(actions.setExerciseOrchestratorState('ACTIVE', 'r0-0'));

  // During the intro, only the first repetition counts.
  expect(counted()).toEqual(['r0-0', 'r0-0']);
  // The exercise is still in its intro, and with a count of 1 the exception for the first
  // repetition no longer applies.
  workout.count(1);
  expect(counted()).toEqual([undefined, undefined]);
  workout.take('clipsEnded');
  expect(counted()).toEqual(['r0-0', 'r0-0']);
  // The count is reached and the outro begins: further repetitions are ignored, while form errors
  // of the last one are still accepted.
  workout.count(2);
  expect(counted()).toEqual([undefined, 'r0-0']);
  // The next exercise is current now, but the orchestrator still holds `r0-0`, so neither exercise
  // gets anything.
  workout.take('clipsEnded');
  expect(counted()).toEqual([undefined, undefined]);
});
