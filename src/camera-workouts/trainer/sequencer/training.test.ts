/*
 * Plays whole workouts on fake timers and checks which clips were shown, in which order, and what
 * the store and the activity monitor say. A test fills the store with rounds of exercises and
 * their repetitions, starts a training, and then moves time with `play` and reports repetitions
 * with `repeat`. The clips collect in `training.shown` as text that begins with the clip's type.
 * The store is shared, so each test fills it anew and hands its training's `end` to the teardown.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { aiwActionCreators, getAiwState, type FormErrors } from '#camera-workouts/slice';
import type { WorkoutActivityState } from '#camera-workouts/vocabulary';
import { dispatch } from '#core/store';

import { clipsOf, fillStore, startTraining, type Rounds } from './training.fixtures';

// The fake clock has to be in place before a training starts, so that its timers run only when a
// test moves time.
beforeEach(() => void vi.useFakeTimers());
let end = () => {};
afterEach(() => {
  // The training ends before the real timers return, so that timers it clears still belong to the
  // fake clock.
  end();
  vi.useRealTimers();
});

function train(rounds: Rounds, isInControlGroup?: boolean) {
  fillStore(rounds);
  const training = startTraining(isInControlGroup);
  end = training.end;
  return training;
}
/**
 * A clip such as `set_up_reps 5 …` gives `set_up_reps`.
 */
const typesOf = (clips: readonly string[]) => clips.map((clip) => clip.split(' ')[0]);

/** Does one repetition every two seconds. */
function repeatFor(training: ReturnType<typeof train>, times: number, errors?: FormErrors) {
  // Time moves before each repetition, so the loop ends right on one: three repetitions take six
  // seconds.
  for (let count = 0; count < times; count += 1) {
    training.play(2);
    training.repeat(errors);
  }
}

test('a workout plays from the first set-up to the last outro, without a gap and a clip twice in a row', () => {
  const training = train([
    [
      ['good_morning', 5],
      ['lateral_lunge_left', 3],
      ['lateral_lunge_right', 3],
    ],
    [['good_morning', 5]],
  ]);
  // This is the first round: an intro, then 5, 3 and 3 repetitions.
  for (const repetitions of [5, 3, 3]) {
    training.playIntro();
    repeatFor(training, repetitions);
  }
  training.play(6);
  training.take('cuesEnded');
  // The second round waits for this action. In a workout with sound, the adaptive cues send it.
  dispatch(aiwActionCreators.adaptiveAudioCuesEnded());
  training.take('cuesEnded');
  training.playIntro();
  repeatFor(training, 5);
  training.play(3);

  const types = typesOf(training.shown);
  expect(types.slice(0, 3)).toEqual(['set_up_first_round', 'set_up_reps', 'empty_reps']);
  expect(training.shown[1]).toMatch(/^set_up_reps 5 /);
  // One entry for each of the four exercises: a change to the other side has its own set-up, and
  // so has the second round.
  expect(types.filter((type) => type?.startsWith('set_up_') && type !== 'set_up_reps')).toEqual([
    'set_up_first_round',
    'set_up_first_round',
    'set_up_switch_sides',
    'set_up_second_round',
  ]);
  // Three exercises in the first round and one in the second make four outros.
  expect(types.filter((type) => type === 'exercise_outro')).toHaveLength(4);

  // All clips that have played have a start time. They follow each other without a gap.
  const played = training.sequencer.pastSequencedVideos.filter(
    ({ startedPlayingAtMs }) => startedPlayingAtMs !== -1,
  );
  // The card at a round's end is shown, but isn't among the sequencer's videos.
  const ofExercises = types.filter((type) => type !== 'round_end_card');
  expect(played.map(({ catalogVideo }) => catalogVideo.videoType)).toEqual(ofExercises);
  for (const [index, { startedPlayingAtMs, stoppedPlayingAtMs }] of played.entries()) {
    expect(stoppedPlayingAtMs).toBeGreaterThan(startedPlayingAtMs);
    // No clip may start before the one ahead of it has stopped. The last has no successor, so
    // `Infinity` lets it pass.
    expect(played[index + 1]?.startedPlayingAtMs ?? Infinity).toBeGreaterThanOrEqual(
      stoppedPlayingAtMs,
    );
  }
  expect(training.sequencer.pastTriggerEvents.slice(0, 2)).toMatchObject([
    { eventType: 'exercise_intro_start', eventInfo: 'good_morning' },
    { eventType: 'rep_count', eventInfo: '1/5' },
  ]);
});

test('three bad repetitions bring the clip that names the error, a better one the clip that praises', () => {
  // The test does 2 + 1 + 1 + 3 + 3 = 10 repetitions, so twelve keep the exercise going to the
  // end.
  const training = train([[['good_morning', 12]]]);
  training.playIntro();
  // Two repetitions with the error at 2 don't bring the correction yet.
  repeatFor(training, 2, { RoundedBack: 2 });
  expect(typesOf(training.shown)).not.toContain('form_feedback');
  repeatFor(training, 1, { RoundedBack: 3 });
  training.repeat({ RoundedBack: 3 });
  // The current silent repetition has to end first.
  training.play(2.5);
  expect(training.shown.at(-1)).toMatch(/^form_feedback RoundedBack /);

  repeatFor(training, 3, { RoundedBack: 0 });
  expect(typesOf(training.shown)).toContain('form_confirmation');
  // A correction is only praised once.
  repeatFor(training, 3, { RoundedBack: 0 });
  expect(typesOf(training.shown).filter((type) => type === 'form_confirmation')).toHaveLength(1);

  const { pastSequencedVideos } = training.sequencer;
  // `toMatchObject` also compares the length of arrays, so this proves that there was just one
  // correction.
  expect(
    pastSequencedVideos.filter(({ catalogVideo }) => catalogVideo.videoType === 'form_feedback'),
  ).toMatchObject([{ triggerInfo: 'form - {"RoundedBack":3}' }]);
});

test('who is in the control group sees no cue, however they train', () => {
  const training = train([[['good_morning', 10]]], true);
  training.playIntro();
  repeatFor(training, 6, { RoundedBack: 3 });
  // In the test about pauses, the same 20 seconds bring `waiting_1`. Here they must bring nothing.
  training.play(20);
  repeatFor(training, 4);
  training.play(4);
  // A set ignores order and repeats, so one unexpected type is enough to fail.
  expect(new Set(typesOf(training.shown))).toEqual(
    new Set([
      'set_up_first_round',
      'set_up_reps',
      'empty_reps',
      'exercise_outro',
      'round_end_card',
    ]),
  );
});

test('who pauses is asked to go on, until the workout stops; who was interrupted begins anew', () => {
  const training = train([[['good_morning', 12]]]);
  const states: [WorkoutActivityState, number][] = [];
  training.monitor.subscribe(({ state }, count) => states.push([state, count]));
  training.playIntro();
  repeatFor(training, 4);
  training.play(20);
  expect(typesOf(training.shown)).toContain('waiting_1');
  // Together with the 20 seconds before, the person has now rested for 92 seconds. The count stays
  // at 4 while the states go on to the stop.
  training.play(72);
  expect(states).toEqual([
    ['NORMAL', 1],
    ['REST', 4],
    ['WAITING', 4],
    ['INACTIVE', 4],
    ['WORKOUT_STOPPED', 4],
  ]);

  states.length = 0;
  dispatch(aiwActionCreators.setInterrupt('PAUSE'));
  // This is longer than the 92 seconds that stopped the workout above, yet no state of waiting is
  // expected, as time during an interrupt doesn't count.
  vi.advanceTimersByTime(100_000);
  dispatch(aiwActionCreators.clearInterrupt());
  repeatFor(training, 1);
  expect(states).toEqual([
    ['INIT', 0],
    ['NORMAL', 5],
  ]);
});

test.each([
  [6, 'SLOW_PACE', 'pace_slow'],
  [1, 'FAST_PACE', 'pace_fast'],
] as const)('a repetition every %d s is %s, and the trainer says so', (seconds, state, type) => {
  const training = train([[['good_morning', 15]]]);
  const listener = vi.fn();
  training.monitor.subscribe(listener);
  training.playIntro();
  // Seven of 15 repetitions show the pace without ending the exercise.
  for (let count = 0; count < 7; count += 1) {
    training.play(seconds);
    training.repeat();
  }
  expect(listener).toHaveBeenLastCalledWith(expect.objectContaining({ state }), expect.anything());
  training.play(4);
  expect(typesOf(training.shown)).toContain(type);
});

test('the exercises go on without clips that have no address', () => {
  fillStore([[['good_morning', 2]]], []);
  dispatch(
    aiwActionCreators.setVideoCollections(clipsOf('good_morning', 2), clipsOf('good_morning', 2)),
  );
  // `train` would fill the store again and replace the collections set above, so the training is
  // started and registered by hand.
  const training = startTraining();
  end = training.end;
  vi.advanceTimersByTime(100);
  // Reads the state at each call, as an object kept from before would show an old stage.
  const getRound = () => getAiwState().experienceState.interactiveState.rounds[0];
  // A tenth of a second is enough, because there is no intro to wait for.
  expect(getRound()?.exercises[0]?.exerciseStage).toBe('DO_EXERCISE');
  training.repeat();
  training.repeat();
  vi.advanceTimersByTime(100);
  expect(getRound()?.roundStage).toBe('ROUND_OUTRO');
});

test("after a skipped exercise the round's own clip ends the round", () => {
  const training = train([[['good_morning', 5]], [['good_morning', 5]]]);
  training.playIntro();
  training.play(1);
  training.take('skipped');
  dispatch(aiwActionCreators.adaptiveAudioCuesEnded());
  training.play(2);
  expect(getAiwState().experienceState.interactiveState.rounds[1]?.roundStage).toBe('DO_ROUND');
  training.play(1);
  // The last two clips are compared as a pair, so nothing may come between the card and the next
  // set-up.
  expect(typesOf(training.shown).slice(-2)).toEqual(['round_end_card', 'set_up_second_round']);
});
