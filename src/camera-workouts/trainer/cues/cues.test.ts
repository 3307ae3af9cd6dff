/*
 * Checks which trainer clips are accepted or refused for a given moment in a workout. Most cases
 * go through `isUpcomingVideoStillValid`, with a candidate clip and a set of values that describe
 * a person halfway through an exercise. A case changes just the values that matter to it, so an
 * unexpected result points at one rule. The praise for a corrected error is checked directly,
 * because it also takes the current severities. The sequencing rules and the debug mocks are
 * shared by the tests: the rules are reset after each test, while the mocks keep their calls.
 */
import { afterEach, expect, test, vi } from 'vitest';

import {
  createExperienceState,
  type CatalogVideo,
  type RCContextualRepCount,
  type SequencedVideo,
} from '#camera-workouts/slice';

import { createClip, createRounds } from '../sequencer/training.fixtures';
import type { ConstraintProps } from './ConstraintProps';
import { checkFormConfirmationConstraintsRepBased } from './formConstraints';
import { calculateFormErrorAverages } from './formErrorAverages';
import { isUpcomingVideoStillValid } from './isUpcomingVideoStillValid';
import { changeSequencingConfig, resetSequencingConfig } from './sequencingConfig';

// `SEQUENCING_CONFIG` is one object for the whole module, so a limit changed in one test would
// otherwise still apply in the next.
afterEach(resetSequencingConfig);

/**
 * Clips, repetitions and rounds share this exercise, since several rules compare the exercise type
 * of a clip with that of the props.
 */
const EXERCISE = 'good_morning';
const clip = (type: CatalogVideo['videoType'], identifier?: string) =>
  createClip(type, EXERCISE, 'A', { identifier });
/**
 * Wraps a catalog clip as an entry of the playlist. The `cuedAt` of 0 lies before the repetitions
 * that `props` supplies, which start at 1, so an entry counts as old in repetitions unless a case
 * says otherwise.
 */
const played = (
  catalogVideo: CatalogVideo,
  fields: Partial<SequencedVideo> = {},
): SequencedVideo => ({
  catalogVideo,
  durationToPlay: Infinity,
  cuedAt: 0,
  payload: {},
  ...fields,
});
/**
 * Makes one repetition for each timestamp, with counts that start at 1: `repsAt(4, 9)` gives count
 * 1 at 4 and count 2 at 9.
 */
const repsAt = (...times: number[]): RCContextualRepCount[] =>
  times.map((timestamp, index) => ({
    count: index + 1,
    timestamp,
    formErrors: {},
    exerciseTypeId: EXERCISE,
    exerciseId: 'id',
  }));

/**
 * Both clips are needed as a start. Fillers are refused until the set-up and the empty repetitions
 * have played, which the row with only the first of them shows.
 */
const setUp = [played(clip('set_up_first_round')), played(clip('empty_reps'))];
/**
 * With `changedOn` at 0, the repetitions at 1 to 6 all come after the change of state, so "good
 * pace" is not refused for lack of a repetition.
 */
const activity = (state: ConstraintProps['workoutActivity']['state'], changedOn = 0) => ({
  workoutActivity: { state, changedOn },
});
/**
 * These mocks are never cleared between cases. Assertions on them must therefore look at the last
 * call, not at the number of calls.
 */
const debug = { onVideoFiltered: vi.fn(), onVideoNotFiltered: vi.fn() };

/** The values in the middle of an exercise of twelve repetitions with good form. */
const props = (changes: Partial<ConstraintProps> = {}): ConstraintProps => ({
  repCount: 6,
  repCountSinceLastInterrupt: 6,
  repsLeft: 6,
  isShortExercise: false,
  formErrorAverages: { RoundedBack: 0 },
  pastFormErrorsMaxima: {},
  recentVideos: setUp,
  allPlayedVideos: setUp,
  allPlayedVideosAndCurrent: setUp,
  isUserSlowPaced: false,
  isUserFastPaced: false,
  experienceState: createExperienceState({
    interactiveState: {
      rounds: createRounds([[[EXERCISE, 12]]]),
      videosInPlaylist: [],
      videosAlreadyPlayed: [],
    },
  }),
  ...activity('NORMAL'),
  isRevalidating: false,
  workoutReps: repsAt(1, 2, 3, 4, 5, 6),
  exerciseTypeId: EXERCISE,
  debug,
  ...changes,
});

/**
 * An average of 2 is above the default limit of 1.5, so it counts as an error for feedback,
 * motivation and pace clips alike.
 */
const bad = { formErrorAverages: { RoundedBack: 2 } };
/**
 * Puts the clips after the set-up in all three lists. The rules read different lists, so filling
 * just one could let a clip through that should be refused.
 */
const history = (...clips: CatalogVideo[]) => {
  const entries = [...setUp, ...clips.map((one) => played(one))];
  return { recentVideos: entries, allPlayedVideos: entries, allPlayedVideosAndCurrent: entries };
};
const feedback = clip('form_feedback', 'RoundedBack');

// The half-way rows trace `repCount >= repsLeft` with a difference of at most 2: 6 of 12 gives 0
// and fits, 5 of 11 leaves 6 and is too early, 6 of 11 gives 1 and fits, 7 of 10 gives 4 and is
// too late. The outro has no entry in the table of constraints, so it's accepted even for an
// inactive person.
test.each<[string, CatalogVideo, Partial<ConstraintProps>, boolean]>([
  ['a filler', clip('breathe'), {}, true],
  ['a filler right after the set-up', clip('breathe'), { recentVideos: setUp.slice(0, 1) }, false],
  ['a filler for who is slow', clip('breathe'), { isUserSlowPaced: true }, false],
  ['a filler for who rests', clip('breathe'), activity('REST'), false],
  ['a filler after a filler', clip('breathe'), history(clip('value')), false],
  ['a filler near the end', clip('breathe'), { repsLeft: 1 }, false],
  ['a filler that was shown', clip('value'), { allPlayedVideos: [played(clip('value'))] }, false],

  ['praise without errors', clip('motivation_no_errors'), {}, true],
  ['praise without errors for who makes them', clip('motivation_no_errors'), bad, false],
  ['a comfort without errors', clip('motivation_errors'), {}, false],
  ['a comfort for errors', clip('motivation_errors'), bad, true],
  ['"once more" at the first time', clip('motivation_later'), {}, false],
  ['"nearly there" in the first half', clip('motivation_short'), bad, false],

  ['a first question', clip('waiting_1'), activity('WAITING'), true],
  [
    'a question asked just now',
    clip('waiting_1'),
    { ...activity('WAITING'), ...history(clip('waiting_1')) },
    false,
  ],
  ['the last question too early', clip('waiting_3'), activity('WAITING'), false],
  [
    'the last question again',
    clip('waiting_3'),
    { ...activity('INACTIVE'), ...history(clip('waiting_3')) },
    true,
  ],
  ['the first question too late', clip('waiting_1'), activity('INACTIVE'), false],
  ['a question to who trains', clip('waiting_1'), {}, false],
  ['rest for who rests', clip('rest'), activity('REST'), true],
  ['rest for who trains', clip('rest'), {}, false],

  ['half of 12', clip('rep_counting', 'half_way'), {}, true],
  ['half of 11 at 5', clip('rep_counting', 'halfway'), { repCount: 5, repsLeft: 6 }, false],
  ['half of 11 at 6', clip('rep_counting', 'halfway'), { repCount: 6, repsLeft: 5 }, true],
  ['half of 10 at 7', clip('rep_counting', 'half_way'), { repCount: 7, repsLeft: 3 }, false],
  ['the right count', clip('rep_counting', '6_reps_left'), {}, true],
  ['another count', clip('rep_counting', '5_reps_left'), {}, false],
  ['no count', clip('rep_counting', 'some_reps_left'), {}, false],
  [
    'a count in a short exercise',
    clip('rep_counting', '6_reps_left'),
    { isShortExercise: true },
    false,
  ],

  ['"slower" for who is fast', clip('pace_fast'), activity('FAST_PACE'), true],
  ['"slower" for who is slow', clip('pace_fast'), activity('SLOW_PACE'), false],
  [
    '"slower" after an interrupt',
    clip('pace_fast'),
    { ...activity('FAST_PACE'), repCountSinceLastInterrupt: 1 },
    false,
  ],
  ['"good pace" after a repetition in it', clip('pace_good'), activity('NORMAL', 5), true],
  ['"good pace" before one', clip('pace_good'), activity('NORMAL', 6), false],
  ['"good pace" in a bad form', clip('pace_good'), bad, false],

  ['an error that is made', feedback, bad, true],
  ['an error that isn’t made', feedback, {}, false],
  ['an error without a judged form', feedback, { formErrorAverages: {} }, false],
  ['another error', clip('form_feedback', 'HipsTooHigh'), bad, false],
  [
    'an error named just now',
    feedback,
    { ...bad, allPlayedVideosAndCurrent: [played(feedback, { cuedAt: 3 })] },
    false,
  ],
  [
    'an error named twice',
    feedback,
    { ...bad, allPlayedVideosAndCurrent: [played(feedback), played(feedback)] },
    false,
  ],

  ['a reminder of what was named', clip('form_reminder', 'RoundedBack'), history(feedback), true],
  ['a reminder of what was well', clip('form_reminder', 'RoundedBack'), {}, false],
  [
    'a reminder in a short exercise',
    clip('form_reminder', 'RoundedBack'),
    { isShortExercise: true, pastFormErrorsMaxima: { RoundedBack: 2 } },
    true,
  ],

  ['an outro', clip('exercise_outro'), activity('INACTIVE'), true],
])('%s', (_, candidate, changes, isFitting) => {
  expect(isUpcomingVideoStillValid(candidate, props(changes))).toBe(isFitting);
});

test('an error is named more often in a long workout, and no filler beyond its limit', () => {
  // Two mentions reach the normal limit of 2, but stay below the limit of 3 that holds from 20
  // repetitions on.
  const twice = { ...bad, allPlayedVideosAndCurrent: [played(feedback), played(feedback)] };
  // Twenty repetitions meet the threshold exactly. Dropping one with `slice(1)` leaves 19, and the
  // lower limit refuses the same clip.
  const workoutReps = repsAt(...Array.from({ length: 20 }, (_, index) => index + 1));
  expect(isUpcomingVideoStillValid(feedback, props({ ...twice, workoutReps }))).toBe(true);
  expect(
    isUpcomingVideoStillValid(feedback, props({ ...twice, workoutReps: workoutReps.slice(1) })),
  ).toBe(false);

  const filler = { avoid_playing_filler_cues_consecutively: false };
  // A limit of 0 refuses the clip even though it has never played, as 0 played is already at the
  // limit.
  changeSequencingConfig('form_filler', { ...filler, maximum_times_played_during_workout: 0 });
  expect(isUpcomingVideoStillValid(clip('form_filler'), props())).toBe(false);
  // The explicit undefined overwrites the 0 and means no limit. The flag from the first change
  // stays, because changes are merged into the present settings.
  changeSequencingConfig('form_filler', { maximum_times_played_during_workout: undefined });
  expect(isUpcomingVideoStillValid(clip('form_filler'), props())).toBe(true);
});

test('praise is for the error that was named last, once it has become better, and once', () => {
  const praise = clip('form_confirmation', 'RoundedBack');
  // The payload holds the severity at the time of the feedback. Later severities are compared with
  // this 2.
  const named = played(feedback, { payload: { RoundedBack: 2 } });
  const after = (...clips: CatalogVideo[]) => [...setUp, named, ...clips.map((one) => played(one))];
  const check = (
    entries: readonly SequencedVideo[],
    severity: 0 | 1 | 2,
    changes: Partial<ConstraintProps> = {},
  ) =>
    checkFormConfirmationConstraintsRepBased(
      praise,
      props({ allPlayedVideosAndCurrent: entries, ...changes }),
      { RoundedBack: severity },
    );

  // Stands between feedback and praise. Without a clip in between, the distance of one clip to the
  // last feedback would refuse the praise.
  const silence = clip('empty_reps');
  // From 2 to 1 is the required improvement of 1, so the praise is accepted. From 2 to 2 is none.
  expect(check(after(silence), 1)).toBe(true);
  expect(check(after(silence), 2)).toBe(false);
  expect(debug.onVideoFiltered).toHaveBeenLastCalledWith(praise, 'severity_not_lower');
  // The severity is still 2, but a clip that is being revalidated skips that comparison.
  expect(check(after(silence), 2, { isRevalidating: true })).toBe(true);
  // Here the feedback is the newest entry, so the praise comes too soon even with the error gone.
  expect(check(after(), 0)).toBe(false);
  expect(check(setUp, 0)).toBe(false);
  expect(debug.onVideoFiltered).toHaveBeenLastCalledWith(praise, 'no_ff_played');
  // The first praise comes after the feedback, so that feedback has already been confirmed.
  expect(check(after(praise, silence), 0)).toBe(false);
  expect(debug.onVideoFiltered).toHaveBeenLastCalledWith(praise, 'confirmation_played_for_ff');
  // The newest feedback is about another error, so the older one about `RoundedBack` no longer
  // counts.
  expect(check(after(clip('form_feedback', 'HipsTooHigh'), silence), 0)).toBe(false);
  expect(debug.onVideoFiltered).toHaveBeenLastCalledWith(praise, 'wrong_form_error');
});

test('severities are averaged over the latest repetitions', () => {
  // No repetitions give no averages rather than a division by zero.
  expect(calculateFormErrorAverages([])).toEqual({});
  // `RoundedBack` gives (3 + 1) / 2 = 2 and `HipsTooHigh` gives (1 + 0) / 2 = 0.5.
  expect(
    calculateFormErrorAverages([
      { RoundedBack: 3, HipsTooHigh: 1 },
      { RoundedBack: 1, HipsTooHigh: 0 },
    ]),
  ).toEqual({ RoundedBack: 2, HipsTooHigh: 0.5 });
});
