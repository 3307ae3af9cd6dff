/*
 * Runs the metrics recorders against a simulated phone and reads back the metrics and log messages
 * that arrive there. Fake timers drive the clock, so latencies, the repetition timeout and the
 * stopwatch give exact numbers. The recorders get real timeouts and a real state follower, which
 * lets the repetition test work by dispatching store actions instead of calling the recorder
 * itself.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import {
  aiwActionCreators,
  createCatalogExercise,
  createExerciseState,
  createExperienceState,
  createRoundState,
} from '#camera-workouts/slice';
import { dispatch, initializeStatumFromManifests } from '#core/store';
import { aiwManifest } from '#manifest/camera-workouts';
import { simulatedPhone } from '#simulator/phone';

import { createStatumState } from '../session/StatumState';
import { createTimeouts } from '../session/Timeouts';
import { domainState } from '../session/workout';
import { createMetricClients } from './MetricClients';
import { createReporterServices } from './reports.fixtures';
import { createStopWatch } from './StopWatch';

const { battery, log, metrics } = simulatedPhone;
const { setExerciseStage, setExperience, setExperienceStage, setInterrupt, clearInterrupt } =
  aiwActionCreators;

// The fake clock has to be in place before a test creates its timers, and the store is set up anew
// so that no workout state carries over.
beforeEach(() => {
  vi.useFakeTimers();
  initializeStatumFromManifests({ aiwDomain: aiwManifest });
  domainState.next('active');
});

function createClients() {
  const services = createReporterServices();
  const followers = {
    ...services,
    timeouts: createTimeouts(services),
    statumState: createStatumState(services),
  };
  // The metric clients don't dispose of the services they are given, so the test does it, even
  // when an expectation fails.
  onTestFinished(() => {
    followers.statumState.dispose();
    followers.timeouts.dispose();
  });
  return createMetricClients(followers);
}

/**
 * The async variant also lets pending promises settle, which is why pass(0) is useful below.
 */
const pass = (milliseconds: number) => vi.advanceTimersByTimeAsync(milliseconds);

test('only the leveler and positioning are measured, and an interrupt names its stage', async () => {
  const { interrupts, lifecycle } = createClients();
  for (const stage of ['LEVELER', 'WARMUP'] as const) {
    lifecycle.recordStageStarted(stage);
    await pass(500);
    lifecycle.recordStageDone(stage);
    lifecycle.recordStageFailed(stage);
  }
  interrupts.recordInterruptMetrics('PAUSE', 'WORKOUT');

  // The 1 comes from the finished leveler and the 0 from its failure. The same calls for the
  // warmup leave nothing behind, because that stage is filtered out.
  expect(metrics.values('Leveler', 'SuccessRate')).toEqual([1, 0]);
  expect(metrics.list('Warmup')).toEqual([]);
  // One interrupt gives two counts: a general one, and one under its own type with the stage as
  // the detail.
  expect(metrics.values('Interrupted', 'Count')).toEqual([1]);
  expect(metrics.values('Pause', 'Workout')).toEqual([1]);
});

test('clips are counted by their kind, and one without a metric of its own with the others', () => {
  const { videoSeq, assets } = createClients();
  for (const type of ['set_up_reps', 'waiting_2', 'breathe_later', 'warmup'] as const) {
    videoSeq.playedVideoType(type);
  }
  const played = metrics.list().map(({ methodName }) => methodName);
  // A set is compared because playedVideo is counted once for each of the four clips. Only
  // breathe_later also counts as a filler cue, and warmup falls back to the shared name.
  expect(new Set(played)).toEqual(
    new Set([
      'playedVideo',
      'playedVideoTypeSetUpReps',
      'playedVideoTypeWaiting',
      'playedVideoTypeBreatheLater',
      'playedFillerCue',
      'playedVideoTypeOther',
    ]),
  );

  // One of the two assets has no address, which makes the whole batch a failure, recorded as 0.
  const asset = { localUri: null, shouldBeCached: true };
  assets.recordMediaResolvedStats(
    'videoResolve',
    new Map([
      ['a', { ...asset, assetId: 'a', hostedUri: 'https://media.test/a' }],
      ['b', { ...asset, assetId: 'b', hostedUri: null }],
    ]),
  );
  expect(metrics.values('videoResolve', 'SuccessRate')).toEqual([0]);
});

test('what a workout takes of the battery is recorded, unless the phone was charged', async () => {
  for (const isCharging of [false, true]) {
    const { device, dispose } = createClients();
    battery.setLevel(80);
    battery.setCharging(isCharging);
    device.startMeasuringBatteryConsumption();
    // Lets the first battery reading finish before the level changes.
    await pass(0);
    battery.setLevel(77);
    dispose();
    // Disposing doesn't wait for the second reading, so the test has to give it time before the
    // next round changes the battery.
    await pass(0);
  }
  // Only the round without charging leaves a value: 80 - 77 = 3.
  expect(metrics.values('e2eExperience', 'BatteryConsumption')).toEqual([3]);
});

test('who is expected to move, and does no repetition for 15 seconds, is noticed', async () => {
  const exercise = createCatalogExercise({
    exerciseId: 'id',
    exerciseTypeId: 'pushup',
    repetitionsRequired: 5,
  });
  const exercises = [
    createExerciseState({
      adaptationId: 'a',
      adaptationExercise: { BASIC: exercise, MEDIUM: exercise, ADVANCED: exercise },
    }),
  ];
  const rounds = [createRoundState({ roundProperties: { roundId: 'r' }, exercises })];
  const interactiveState = { rounds, videosInPlaylist: [], videosAlreadyPlayed: [] };
  dispatch(setExperience(createExperienceState({ interactiveState })));
  dispatch(setExperienceStage('WORKOUT'));
  const { workout } = createClients();
  const onNoRepetition = vi.fn();
  // Replaces the handler that createMetricClients has set, which only logs.
  workout.setNoRepTimeoutHandler(onNoRepetition);
  const count = (reached: number) =>
    dispatch(aiwActionCreators.setRepetitionCount(reached, 'id', 'pushup', 0));

  // The intro plays.
  await pass(20_000);
  expect(onNoRepetition).not.toHaveBeenCalled();

  dispatch(setExerciseStage('a', 'DO_EXERCISE'));
  // Each wait is shorter than 15 seconds, so the timeout is never reached, although 28 seconds
  // pass in all. The repetition between them starts the timer afresh.
  await pass(14_000);
  count(1);
  await pass(14_000);
  dispatch(setInterrupt('PAUSE'));
  // The pause cancels the timer, so even a minute doesn't trigger it.
  await pass(60_000);
  expect(onNoRepetition).not.toHaveBeenCalled();

  dispatch(clearInterrupt());
  await pass(2000);
  count(3);
  // The time is counted from the end of the pause and not from repetition 1, hence 2000. The
  // message is the last but one because setting the next timeout logs after it.
  expect(log.messages({ level: 'verbose' }).at(-2)).toMatch(/- 3\] at: .*execution time: 2000/);
  expect(log.messages({ level: 'warn' }).at(-1)).toContain('more than one [1->3]');
  await pass(15_000);
  expect(onNoRepetition).toHaveBeenCalledTimes(1);

  // The timeout fires once and isn't repeated until another repetition sets it again. This one
  // does, and the outro then cancels it.
  count(4);
  dispatch(setExerciseStage('a', 'OUTRO'));
  await pass(60_000);
  expect(onNoRepetition).toHaveBeenCalledTimes(1);
  // The total is the last count reported and not the number of reports, so the skipped repetition
  // 2 is included.
  expect(workout.totalRepsDone).toBe(4);
  expect(workout.readableRepTimes.map(([repetition]) => repetition)).toEqual([
    0,
    1,
    'PauseStartIndicator',
    'PauseEndIndicator',
    3,
    4,
  ]);
  expect(log.messages({ level: 'error' })).toEqual([]);
});

test('a stop watch adds up its spans', async () => {
  const stopWatch = createStopWatch('Fetch clip');
  expect(stopWatch.stop()).toBe(-1);
  // The second total is 200 because the 1000 ms between the spans, while the watch is stopped,
  // don't count.
  for (const total of [100, 200]) {
    stopWatch.start();
    await pass(100);
    expect(stopWatch.stop()).toBe(total);
    await pass(1000);
  }
});
