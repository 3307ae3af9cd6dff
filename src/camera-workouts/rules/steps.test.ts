import { expect, test } from 'vitest';

import { createInteractive, run } from './rules.fixtures';
import { getWorkoutMoment } from './steps';

const beginning = (place: string, type: string) => [
  `EXERCISE_STAGE ${place} INTRO`,
  `REPETITION_COUNT ${type}-id ${type}`,
  'FORM_ERRORS',
  `startIntro ${type}`,
];

test('a workout goes through rounds and exercises, each step in its order', () => {
  const workout = run(createInteractive(['pushup', 'squat_front'], ['pushup']));

  expect(workout.take('entered')).toEqual(['ROUND_STAGE DO_ROUND', ...beginning('r0-0', 'pushup')]);
  expect(workout.take('clipsEnded')).toEqual(['EXERCISE_STAGE r0-0 DO_EXERCISE']);
  expect(workout.count(1)).toEqual([]);
  expect(workout.count(2)).toEqual(['EXERCISE_STAGE r0-0 OUTRO', 'startOutro']);
  expect(workout.take('clipsEnded')).toEqual([
    'EXERCISE_STAGE r0-0 DONE',
    ...beginning('r0-1', 'squat_front'),
  ]);
  expect(getWorkoutMoment(workout.state)).toEqual({
    stage: 'WORKOUT',
    round: 0,
    exercise: 1,
    step: 'INTRO',
  });

  workout.take('clipsEnded');
  workout.count(2);
  expect(workout.take('clipsEnded')).toEqual([
    'ROUND_STAGE ROUND_OUTRO',
    'EXERCISE_STAGE r0-1 DONE',
  ]);
  expect(getWorkoutMoment(workout.state)).toEqual({
    stage: 'WORKOUT',
    round: 0,
    step: 'ROUND_OUTRO',
  });
});

test('whoever is quick has reached the count during the intro', () => {
  const workout = run(createInteractive(['pushup']));
  workout.take('entered');

  expect(workout.count(2)).toEqual([]);
  expect(workout.take('clipsEnded')).toEqual([
    'EXERCISE_STAGE r0-0 DO_EXERCISE',
    'EXERCISE_STAGE r0-0 OUTRO',
    'startOutro',
  ]);
});

test.each(['clip', 'cues'])('a round ends with its clip and its cues, the %s first', (first) => {
  const workout = run(createInteractive(['pushup'], ['pushup']));
  workout.take('entered');
  workout.take('skipped');
  const end = {
    clip: () => workout.take('clipsEnded'),
    cues() {
      workout.dispatch({ type: 'AIW_ADAPTIVE_AUDIO_CUES_ENDED' });
      return workout.take('cuesEnded');
    },
  };

  const [one, other] = first === 'clip' ? [end.clip, end.cues] : [end.cues, end.clip];
  one();
  expect(getWorkoutMoment(workout.state)).toMatchObject({ round: 0, step: 'ROUND_OUTRO' });
  expect(other()).toEqual([
    'ROUND_STAGE DONE',
    'ROUND_STAGE DO_ROUND',
    ...beginning('r1-0', 'pushup'),
  ]);
});

test.each(['INTRO', 'DO_EXERCISE'])('NEXT in %s goes on as if the outro had ended', (step) => {
  const workout = run(createInteractive(['pushup', 'squat_front']));
  workout.take('entered');
  if (step === 'DO_EXERCISE') workout.take('clipsEnded');

  expect(workout.take('skipped')).toEqual([
    'USER_SKIPPED_EXERCISE r0-0',
    'EXERCISE_STAGE r0-0 DONE',
    ...beginning('r0-1', 'squat_front'),
    'finishPause',
  ]);
});

test('an event that has no place in a step changes nothing', () => {
  const workout = run(createInteractive(['pushup']));
  workout.take('entered');
  workout.take('clipsEnded');
  workout.count(1);

  // These events are repeated after an interrupt, or when two players report the same end.
  expect(workout.take('entered')).toEqual([]);
  expect(workout.take('clipsEnded')).toEqual([]);
  workout.count(2);
  expect(workout.count(3)).toEqual([]);
  expect(workout.take('skipped')).toEqual([]);
  workout.dispatch({ type: 'AIW_SET_EXPERIENCE_STAGE', payload: { stage: 'LEVELER' } });
  expect(workout.take('clipsEnded')).toEqual([]);
});

test('rounds without exercises are passed over, and a workout without any ends', () => {
  expect(run(createInteractive()).take('entered')).toEqual(['finishStage']);
  expect(run(createInteractive([], ['pushup'])).take('entered')).toEqual([
    'ROUND_STAGE DONE',
    'ROUND_STAGE DO_ROUND',
    ...beginning('r1-0', 'pushup'),
  ]);
  expect(run(createInteractive([])).take('entered')).toEqual(['ROUND_STAGE DONE', 'finishStage']);
});
