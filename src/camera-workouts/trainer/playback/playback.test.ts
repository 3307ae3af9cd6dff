import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import {
  createDeviceState,
  createMetricClients,
  createStatumState,
  createTimeouts,
  domainState,
  fileSystem,
} from '#camera-workouts/base';
import { getNextStage, getWorkoutMoment } from '#camera-workouts/rules';
import { mockCheckInCatalog } from '#camera-workouts/samples';
import { aiwActionCreators, checkInExperienceOf, getAiwState } from '#camera-workouts/slice';
import {
  AiwLogger,
  SetupPrecondition,
  WorkoutPrecondition,
  type ExperienceStage,
} from '#camera-workouts/vocabulary';
import { dispatch, subscribe } from '#core/store';

import { createClip, fillStore } from '../sequencer/training.fixtures';
import { createVideoSequencer } from '../sequencer/VideoSequencer';
import { createWorkoutPlayback } from './createWorkoutPlayback';

const actions = aiwActionCreators;

beforeEach(() => void vi.useFakeTimers());

/** Starts playback of what is in the store. The engine is only used to change the stage. */
function startPlayback() {
  domainState.next('active');
  const logger = AiwLogger;
  const timeouts = createTimeouts({ logger });
  const statumState = createStatumState({ logger });
  const deviceState = createDeviceState({ logger });
  const finished: string[] = [];
  const services = {
    logger,
    timeouts,
    statumState,
    fatalError: { onError: (_stage: string, code: string) => void finished.push(code) },
    metrics: createMetricClients({ logger, timeouts, statumState, deviceState, fileSystem }),
    onFinishedSubFlow(subFlow: string) {
      finished.push(subFlow);
      const next = getNextStage(getAiwState().experienceState);
      if (subFlow === 'PAUSE') dispatch(actions.clearInterrupt());
      else if (next) dispatch(actions.setExperienceStage(next));
    },
  };
  const videoSequencer = createVideoSequencer(services);
  const playback = createWorkoutPlayback({ ...services, videoSequencer });
  vi.advanceTimersByTime(1);
  onTestFinished(() => {
    playback.dispose();
    videoSequencer.dispose();
    statumState.dispose();
    timeouts.dispose();
    domainState.next('inactive');
    vi.useRealTimers();
  });
  const shown = () => playback.orders.value.currentVideo?.videoMediaId ?? '';
  return { playback, finished, shown };
}

function resolvePreconditions() {
  for (const precondition of Object.values({ ...SetupPrecondition, ...WorkoutPrecondition })) {
    dispatch(actions.resolveWaiPrecondition(precondition));
  }
}

function playInteractive(stage: ExperienceStage) {
  fillStore([[['good_morning', 2]], [['good_morning', 2]]]);
  dispatch(
    actions.populateWorkoutVideos({
      ftueVideo: createClip('ftue'),
      stageVideos: { warmup: createClip('warmup'), cooldown: createClip('cooldown') },
      roundOutros: [createClip('round_end_card'), createClip('round_end_card')],
    }),
  );
  resolvePreconditions();
  dispatch(actions.setExperienceStage(stage));
  return startPlayback();
}

function playCheckIn() {
  fillStore([]);
  dispatch(actions.setExperience(checkInExperienceOf(mockCheckInCatalog)));
  resolvePreconditions();
  dispatch(actions.setExperienceStage('TRAINER_INTRO'));
  return startPlayback();
}

const getPlace = () => Object.values(getWorkoutMoment(getAiwState())).join(' ');

test('an interrupted clip goes on where it stopped, also by way of the leveler', () => {
  const { playback, shown } = playInteractive('WORKOUT');
  const clip = shown();
  playback.onStarted(clip);
  playback.onProgress(clip, 1250, 2000);

  dispatch(actions.setInterrupt('PAUSE'));
  expect(playback.orders.value).toMatchObject({ isPaused: true, seekToMs: 1250 });
  dispatch(actions.setExperienceStage('LEVELER'));
  dispatch(actions.clearInterrupt());
  expect(shown()).toBe('');
  dispatch(actions.setExperienceStage('POSITIONING'));
  expect(playback.orders.value.nextVideo?.videoMediaId).toBe(clip);

  dispatch(actions.setExperienceStage('WORKOUT'));
  expect(playback.orders.value).toMatchObject({ isPaused: false, seekToMs: 1250 });
  expect(shown()).toBe(clip);
  expect(getPlace()).toBe('WORKOUT 0 0 INTRO');

  playback.onEnded(clip);
  expect(playback.orders.value.seekToMs).toBeUndefined();
  expect(getAiwState().eventsState.interruptedVideo).toBeUndefined();
});

test('a clip that is reported twice ends one step, and one that is over ends none', () => {
  const { playback, shown } = playInteractive('WORKOUT');
  for (const place of ['WORKOUT 0 0 INTRO', 'WORKOUT 0 0 DO_EXERCISE 0']) {
    const clip = shown();
    playback.onEnded(clip);
    playback.onEnded(clip);
    playback.onFailed(clip);
    expect(getPlace()).toBe(place);
  }
});

test('a clip that fails or stands still is loaded once more, then counts as ended; offline it waits', () => {
  const { playback, finished, shown } = playInteractive('WARMUP');
  playback.onProgress(shown(), 3000, 9000);
  playback.onFailed(shown());
  dispatch(actions.setInterrupt('INSUFFICIENT_NETWORK'));
  vi.advanceTimersByTime(60_000);
  expect(playback.orders.value.attempt).toBe(0);
  dispatch(actions.clearInterrupt());
  vi.advanceTimersByTime(1000);
  expect(playback.orders.value).toMatchObject({ attempt: 1, seekToMs: 3000 });

  // The clip has continued since the last failure, so it may be loaded again.
  playback.onProgress(shown(), 5000, 9000);
  for (let time = 0; time < 10; time += 1) {
    vi.advanceTimersByTime(1000);
    playback.onProgress(shown(), 5000, 9000);
  }
  expect(playback.orders.value).toMatchObject({ attempt: 2, seekToMs: 5000 });
  expect(finished).toEqual([]);
  vi.advanceTimersByTime(10_000);
  expect(finished).toEqual(['WARMUP']);
});

test('NEXT leads to the next round, and the animated card ends only its own stage', () => {
  const { playback, finished } = playInteractive('WORKOUT');
  dispatch(actions.setInterrupt('PAUSE_ON_TAP'));
  playback.skipExercise();
  expect(finished).toEqual(['PAUSE']);
  expect(playback.orders.value).toMatchObject({
    isPaused: false,
    currentVideo: { videoType: 'round_end_card' },
  });
  playback.onCardEnded();

  dispatch(actions.setAnimationCardOverride(true));
  dispatch(actions.setExperienceStage('WARMUP_COMPLETE'));
  playback.onCardEnded();
  expect(finished).toEqual(['PAUSE', 'WARMUP_COMPLETE']);
});

test("a check-in's film moves its steps: by its position, by skip and NEXT, and at its end", () => {
  const { playback, finished, shown } = playCheckIn();
  const play = (position: number) => playback.onProgress(shown(), position, 60_000);
  playback.onStarted(shown());
  play(2900);
  expect(getPlace()).toBe('TRAINER_INTRO');
  play(3000);
  expect(getPlace()).toBe('WARMUP');

  playback.skipVideo();
  expect(playback.orders.value.seekToMs).toBe(8000);
  expect(getPlace()).toBe('WORKOUT 0 0 INTRO');
  // There is no skip button during the rounds.
  playback.skipVideo();

  play(12_000);
  dispatch(actions.setInterrupt('PAUSE'));
  playback.skipExercise();
  expect(playback.orders.value).toMatchObject({ isPaused: false, seekToMs: 44_000 });
  expect(getPlace()).toBe('WORKOUT 0 1 INTRO');

  playback.onEnded(shown());
  expect(getPlace()).toBe('CONGRATULATION');
  expect(finished).toEqual([
    'TRAINER_INTRO',
    'WARMUP',
    'PAUSE',
    'WORKOUT',
    'COOLDOWN',
    'TRAINER_OUTRO',
  ]);
});

test('progress reaches the store four times a second at most', () => {
  const { playback, shown } = playInteractive('WORKOUT');
  const listener = vi.fn();
  onTestFinished(subscribe(listener));
  for (let position = 0; position < 1000; position += 1) {
    playback.onProgress(shown(), position, 2000);
    vi.advanceTimersByTime(50);
  }
  expect(listener.mock.calls.length).toBeLessThanOrEqual(200);
});
