/*
 * Runs the leveler, the network publisher, the native events and the camera manager against a
 * simulated phone, and checks what reaches the store, the error handler and the metrics. Timers
 * are faked, so time only moves on through pass(), and each test begins by initializing the store
 * from the manifest. follow() records how a value in the store changes, while listen() subscribes
 * to the native events with test reports and disposes of them when the test ends.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import { createTimeouts } from '#camera-workouts/base';
import { aiwActionCreators, getAiwState } from '#camera-workouts/slice';
import { AiwLogger } from '#camera-workouts/vocabulary';
import { dispatch, initializeStatumFromManifests, subscribe } from '#core/store';
import { aiwManifest } from '#manifest/camera-workouts';
import { AiwCameraUtils, CameraViews } from '#native';
import { simulatedPhone } from '#simulator/phone';
import { resizeWindow } from '#simulator/testing';

import { createReports } from '../capture.fixtures';
import { createAiwCameraManager } from './AiwCameraManager';
import { createFlowDirectorPublishers } from './FlowDirectorPublishers';
import { createNativeEvents } from './NativeEvents';

const { angle, call, camera, interruptions, metrics, network, permissions, platform } =
  simulatedPhone;

beforeEach(() => {
  vi.useFakeTimers();
  initializeStatumFromManifests({ aiwDomain: aiwManifest });
});

/**
 * The async variant also lets promise callbacks run between timers, which code that awaits
 * something needs to get on.
 */
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

/** Collects all values in the store, beginning with the present one. */
function follow<Value>(read: () => Value) {
  const values = [read()];
  subscribe(() => {
    // The store also notifies about changes elsewhere in it. Comparing with the last value keeps
    // those out, so an entry stands for a real change of the value.
    if (read() !== values.at(-1)) values.push(read());
  });
  return values;
}

const readPitch = () => getAiwState().eventsState.leveler.isPitchValid;
const readNetwork = () => getAiwState().eventsState.network.isInternetReachable;

const createPublishers = () =>
  createFlowDirectorPublishers({
    logger: AiwLogger,
    timeouts: createTimeouts({ logger: AiwLogger }),
  });

test.each([
  { side: 'portrait', width: 390, height: 844 },
  { side: 'landscape', width: 844, height: 390 },
] as const)('the store learns how a $side phone comes to stand', async ({ side, ...size }) => {
  resizeWindow(size);
  angle.rotate(side);
  const publishers = createPublishers();
  const pitches = follow(readPitch);
  angle.lean(30);
  publishers.levelerPublisher.start();
  // A second start must not leave a watch behind: at the end, one dispose has to be enough to stop
  // watching the angle.
  publishers.levelerPublisher.start();
  await pass(100);
  // Leaning back by 30 degrees reads as -30, which is outside the band from -25 to -15. The pitch
  // stays invalid, so no change is recorded.
  expect([publishers.pitchAngle, pitches]).toEqual([-30, [false]]);

  angle.lean(20);
  await pass(100);
  angle.lean(10);
  await pass(100);
  // -20 lies inside the band and -10 outside, which gives one change each.
  expect(pitches).toEqual([false, true, false]);
  // -15 is the edge of the band and still counts as inside. The store has to know it at once,
  // without any time passing.
  publishers.levelerPublisher.notifyNewDebugAngle(-15);
  expect(pitches).toEqual([false, true, false, true]);

  publishers.dispose();
  expect([publishers.pitchAngle, angle.isWatched()]).toEqual([0, false]);
});

test('a simulator stands right a second after it was asked', async () => {
  platform.set('ios', { deviceModel: 'x86_64' });
  const publishers = createPublishers();
  publishers.levelerPublisher.start();
  await pass(999);
  expect(publishers.pitchAngle).toBe(0);
  await pass(1);
  // The reading appears with the thousandth millisecond, not before. It is -15, just inside the
  // band, and the simulated sensor isn't watched for it.
  expect([publishers.pitchAngle, readPitch(), angle.isWatched()]).toEqual([-15, true, false]);
});

test('a workout that begins offline knows it, and hears each change until it ends', async () => {
  network.goOffline();
  const publishers = createPublishers();
  const changes = follow(readNetwork);
  publishers.startDefaultPublishers();
  await pass(100);
  // The store takes the network as reachable at first, so beginning offline shows up as a change
  // from true to false.
  expect(changes).toEqual([true, false]);
  network.goOnline();
  publishers.dispose();
  // This comes after dispose. If the subscription were still there, a fourth value would follow.
  network.goOffline();
  expect(changes).toEqual([true, false, true]);
});

function listen() {
  const reports = createReports();
  const onError = vi.fn<(stage: string, code: string) => void>();
  const nativeEvents = createNativeEvents(reports);
  nativeEvents.onSessionStarted();
  nativeEvents.subscribeToEvents(onError);
  // Registered with the test, so the subscriptions end even if an expectation fails. dispose can
  // be handed over without its object, as it doesn't use `this`.
  onTestFinished(nativeEvents.dispose);
  return { ...reports, nativeEvents, onError };
}

const readSounds = () => {
  const { callState, audioInterrupt } = getAiwState().eventsState;
  // Only an interrupt in progress counts as a sound: one that has ended and one that never was
  // both read as silence.
  return { callState, isSounding: audioInterrupt === 'AudioInterruptInProgress' };
};

test.each(['audio first', 'audio last'] as const)('a refused call leaves nothing: %s', (order) => {
  listen();
  call.ring(order);
  expect(readSounds().callState).toBe('CallIncoming');
  call.decline();
  expect(readSounds()).toEqual({ callState: 'CallDisconnected', isSounding: false });
});

test('an alarm lasts until it’s over, and pulled headphones a moment', () => {
  const { nativeEvents } = listen();
  const audio = follow(() => getAiwState().eventsState.audioInterrupt);
  interruptions.soundAlarm();
  interruptions.stopAlarm();
  interruptions.pullOutHeadphones();
  const [started, ended] = ['AudioInterruptInProgress', 'AudioInterruptEnded'];
  expect(audio).toEqual(['NoAudioInterrupt', started, ended, started, ended]);

  // The alarm after dispose must add nothing to the five values above.
  nativeEvents.dispose();
  interruptions.soundAlarm();
  expect(audio).toHaveLength(5);
});

test('iOS tells when its sound has to begin anew', () => {
  platform.set('ios');
  const { analyticsEventLogger } = listen();
  interruptions.resetMediaService();
  // The stage is 'INITIALIZE' because this test never sets one, and the handler reads it from the
  // store when the event arrives.
  const told = ['INITIALIZE', '', '', 'MEDIA_SERVICE', 3];
  expect(analyticsEventLogger.logMediaPlaybackError.mock.calls).toEqual([told]);
});

test('a camera that can’t start ends the workout', async () => {
  permissions.set('camera', 'granted');
  const { onError } = listen();
  dispatch(aiwActionCreators.setExperienceStage('WARMUP'));
  // The camera has to be taken before it is initialized, or the initialization wouldn't fail. The
  // stage is set earlier still, as the handler reports the stage at the time of the error.
  camera.inUseElsewhere();
  CameraViews.show('view');
  AiwCameraUtils.notifyInitializeCamera();
  await pass(1000);
  expect(onError.mock.calls).toEqual([['WARMUP', 'CAMERA_INITIALIZATION', undefined, 'IN_USE']]);
});

test('each call of the camera is counted, and fails as the phone’s does', async () => {
  const manager = createAiwCameraManager(createReports());
  expect([manager.isRealModuleAvailable, await manager.isCameraRecording()]).toEqual([true, false]);
  await expect(manager.startRecordVideo('/takes', 'one.mp4')).rejects.toThrow('CAMERA_OFF');
  await pass(100);
  // A call that resolves to false is still a success, so isCameraRecording counts as 1, while the
  // rejected recording counts as 0.
  expect(metrics.values('CameraIsRecording', 'SuccessRate')).toEqual([1]);
  expect(metrics.values('CameraStartRecord', 'SuccessRate')).toEqual([0]);
});
