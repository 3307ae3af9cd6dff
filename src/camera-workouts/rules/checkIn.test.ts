/*
 * Checks which step of a check-in belongs to which position of its video. Some tests drive a
 * workout through the sample film with `playTo` and read the result from its state, so the order
 * of positions within them matters. Others pass `film` straight to the functions that only look up
 * times, and need no workout.
 */
import { expect, test } from 'vitest';

import {
  currentWorkoutVideoType,
  getFilmPositionAfterSkip,
  getNextPartStart,
  getVideosAndRoundsIntroStartAt,
  isAtActiveExercise,
} from './checkIn';
import { canSkipVideo } from './overlays';
import { actions, CHECK_IN, checkIn, run } from './rules.fixtures';
import { getLastSecondOfExercise } from './sounds';
import { getWorkoutMoment } from './steps';

const film = CHECK_IN.workoutMetadata;

test('the film moves stages, rounds and exercises, and never back', () => {
  const workout = run(checkIn(), 'TRAINER_INTRO');
  const at = (positionMs: number) => {
    // The workout keeps its state between calls, so 21_000 after 36_000 shows that an earlier
    // position undoes no step.
    workout.playTo(positionMs);
    return Object.values(getWorkoutMoment(workout.state)).join(' ');
  };

  expect(at(9999)).toBe('TRAINER_INTRO');
  expect(at(10_000)).toBe('WARMUP');
  expect(at(20_000)).toBe('WORKOUT 0 0 INTRO');
  expect(at(25_000)).toBe('WORKOUT 0 0 DO_EXERCISE 0');
  expect(at(35_000)).toBe('WORKOUT 0 0 OUTRO');
  expect(at(36_000)).toBe('WORKOUT 0 1 INTRO');
  expect(at(21_000)).toBe('WORKOUT 0 1 INTRO');
  expect(at(57_000)).toBe('WORKOUT 0 ROUND_OUTRO');
  expect(at(60_000)).toBe('WORKOUT 1 0 INTRO');
  expect(at(80_000)).toBe('COOLDOWN');
  // No stage follows TRAINER_OUTRO, so its end is Infinity and no finite position finishes it.
  expect(at(99_999)).toBe('TRAINER_OUTRO');
  expect(at(Infinity)).toBe('CONGRATULATION');
});

test('the end of the film finishes what is left, each exercise in its order', () => {
  const workout = run(checkIn(), 'WARMUP');

  const diary = workout.playTo(Infinity).filter((line) => line.includes('EXERCISE_STAGE'));

  expect(workout.state.experienceState.experienceStage).toBe('CONGRATULATION');
  expect(diary.filter((line) => line.endsWith('DONE'))).toEqual([
    'EXERCISE_STAGE r0-0 DONE',
    'EXERCISE_STAGE r0-1 DONE',
    'EXERCISE_STAGE r1-0 DONE',
  ]);
});

test('the count ends no exercise of a check-in', () => {
  const workout = run(checkIn());
  workout.take('entered');
  workout.playTo(26_000);

  // The first exercise is active from 25_000 to 35_000, and only the film may end it.
  expect(workout.count(30)).toEqual([]);
});

test('after NEXT the film goes on where the next exercise begins, or the round ends', () => {
  const workout = run(checkIn());
  workout.take('entered');

  workout.take('skipped');
  expect(getFilmPositionAfterSkip(workout.state)).toBe(40_000);
  workout.take('skipped');
  // No exercise of the round is left now, so the film goes to the end of the last outro and not to
  // the next round at 60_000.
  expect(getFilmPositionAfterSkip(workout.state)).toBe(57_000);
});

test('the film tells its parts by their times', () => {
  const starts = [10_000, 20_000, 60_000, 80_000, 90_000];
  expect(getVideosAndRoundsIntroStartAt(film)).toEqual(starts);
  expect(getNextPartStart(film, 10_000)).toBe(20_000);
  expect(getNextPartStart(film, 95_000)).toBeUndefined();

  expect(isAtActiveExercise(film, 24_999)).toBe(false);
  expect(isAtActiveExercise(film, 25_000)).toBe(true);
  expect(isAtActiveExercise(film, 35_000)).toBe(false);

  expect(currentWorkoutVideoType(film, 13_000)).toBe('warmup');
  // Both the warm-up and its pause contain 15_000; the shorter part wins.
  expect(currentWorkoutVideoType(film, 15_000)).toBe('rest');
  expect(currentWorkoutVideoType(film, 30_000)).toBeUndefined();
});

test('a pause within the warm-up has no skip button, and an exercise ends with three seconds', () => {
  const workout = run(checkIn(), 'WARMUP');
  const at = (currentVideoProgressMs: number) => {
    const progress = { currentVideoLengthMs: 100_000, remainingTimeForCurrentVideo: 0 };
    workout.dispatch(actions.setVideoProgressData({ ...progress, currentVideoProgressMs }));
    return workout.state;
  };

  expect([13_000, 15_000, 17_000].map((position) => canSkipVideo(at(position)))).toEqual([
    true,
    false,
    true,
  ]);
  workout.playTo(20_000);
  // The exercise ends at 35_000. With 3100 ms left it is too early; 2900, 1500 and 100 ms left
  // give the whole seconds 2, 1 and 0.
  const seconds = [31_900, 32_100, 33_500, 34_900, 35_000].map((position) =>
    getLastSecondOfExercise(at(position)),
  );
  expect(seconds).toEqual([null, 2, 1, 0, null]);
});
