/*
 * Runs `phoneWatch` against a simulated phone, camera and person, and checks which flags its
 * subscribers hear and what history it keeps. The watch is a single shared object, so each test
 * subscribes through `listen`, starts what it needs, and has all of it stopped at the end.
 */
import { cleanup, render } from '@testing-library/react';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import { dispatch, getActionCreators } from '#core/store';
import { MeasurmentType } from '#movement/for-workouts';
import { RecordingCamera } from '#native/recording-camera';
import { simulatedPhone } from '#simulator/phone';

import { startMovementStore } from '../../movement.fixtures';
import { phoneWatch, type PhoneReading } from './phoneWatch';

const { angle, permissions, person } = simulatedPhone;

const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

beforeEach(async () => {
  vi.useFakeTimers();
  await startMovementStore();
  permissions.set('camera', 'granted');
  // The watch outlives a test, so a stream or poll left running would reach into the next one.
  onTestFinished(phoneWatch.stopAll);
});

/**
 * Records one flag from the readings. Nothing is heard on subscribing, only with the next reading.
 */
function listen<Flag extends keyof PhoneReading>(flag: Flag) {
  const heard: boolean[] = [];
  onTestFinished(phoneWatch.subscribe((reading) => heard.push(reading[flag])));
  return heard;
}

test('the angle is told when it becomes right or wrong', async () => {
  angle.lean(60);
  const heard = listen('isLevelerValid');
  phoneWatch.startLeveler();
  // A second start keeps the first stream, so a single stop is enough to end the watching.
  phoneWatch.startLeveler();
  await pass(1000);
  // Both ends of the band count as level: 25, 20 and 15 are right, 14 and 0 are wrong. Only the
  // two changes are heard.
  for (const degrees of [25, 20, 15, 14, 0]) {
    angle.lean(degrees);
    await pass(500);
  }
  expect(heard).toEqual([false, true, false]);

  // The next page has to be told too.
  const next = listen('isLevelerValid');
  // Each subscriber compares readings for itself, so a new one hears its first reading even if no
  // flag has changed.
  await pass(100);
  expect(next).toEqual([false]);

  phoneWatch.skipLeveler();
  expect(angle.isWatched()).toBe(false);
  expect(heard).toEqual([false, true, false, true]);

  phoneWatch.startLeveler();
  await pass(100);
  expect(heard.at(-1)).toBe(false);
  phoneWatch.stopAll();
  angle.lean(20);
  await pass(1000);
  expect(heard.at(-1)).toBe(false);
});

test('a person counts while all of them is in the picture', async () => {
  render(<RecordingCamera />);
  await pass(1000);
  const heard = listen('isPersonInFrame');
  phoneWatch.startPersonDetection();
  await pass(5000);
  person.stand('halfOut');
  await pass(1000);
  // The first false comes from the start itself, before the camera has answered.
  expect(heard).toEqual([false, true, false]);
  // One answer at once and one every 500 ms over six seconds make 13.
  expect(phoneWatch.getKeypointHistory()).toHaveLength(13);

  // The next check must not begin with the last one's answers.
  person.stand('inFrame');
  await pass(1000);
  phoneWatch.startPersonDetection();
  expect(heard).toEqual([false, true, false, true, false]);
  expect(phoneWatch.getKeypointHistory()).toEqual([]);

  // The first answer after the restart is still pending here. It must be dropped, so the history
  // stays empty.
  phoneWatch.stopAll();
  await pass(5000);
  expect(heard).toHaveLength(5);
  expect(phoneWatch.getKeypointHistory()).toEqual([]);
});

test('without a camera there is nobody', async () => {
  cleanup();
  const heard = listen('isPersonInFrame');
  phoneWatch.startPersonDetection();
  // This gives about 200 answers, more than the history holds, so the oldest ones make room.
  await pass(100_000);
  expect(heard).toEqual([false]);
  const history = phoneWatch.getKeypointHistory();
  expect(history).toHaveLength(120);
  expect(history[0]).toEqual({ isPersonDetected: false, keyPoints: [] });
});

test('who stands sideways for the next exercise is taken as seen', async () => {
  const exerciseData = {
    title: 'Hinge',
    type: 'Hinge',
    subtype: 'Side',
    measurement: {
      type: MeasurmentType.TIME_BASED,
      typeData: { countdownStartMilliSecs: 0, durationMilliSecs: 9000 },
    },
    captureVideo: {},
    instructionVideos: [],
  };
  // The exercise has no `capturedData`, so it's the next one to do. No camera is rendered, so the
  // true below comes from its side view alone.
  dispatch(getActionCreators().setExercisesToDo([{ exerciseData }]));
  const heard = listen('isPersonInFrame');
  phoneWatch.startPersonDetection();
  await pass(1000);
  expect(heard).toEqual([false, true]);
});
