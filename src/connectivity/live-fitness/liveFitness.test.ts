import { fromUint8Array } from 'js-base64';
import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';

import {
  commonInit,
  commonManifestStore,
  dispatch,
  getState,
  initializeStatumFromManifests,
  subscribe,
} from '#core/store';
import { addConnectivityEventListener, type ConnectivityEvent } from '#native';
import { LiveSamples, type ILiveDataPoint } from '#native/band-messages';
import { simulatedPhone } from '#simulator/phone';

import {
  addLiveFitnessDataListener,
  LiveFitnessDataCapabilities,
  processLiveFitnessData,
  processLiveFitnessDeviceInfo,
  processLiveHeartRateSessionEvent,
  processStopLiveFitnessData,
} from '.';

const { appState, band, devices, log, metrics, steps } = simulatedPhone;

const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);
const isStreaming = () => band.state().live !== null;

function handOn({ payloadType, payloadValue }: ConnectivityEvent) {
  if (payloadType === 'LiveFitnessDataEvent') processLiveFitnessData(payloadValue);
  if (payloadType === 'StopLiveFitnessDataEvent') processStopLiveFitnessData();
  if (payloadType === 'DeviceInformationEvent') processLiveFitnessDeviceInfo(payloadValue);
  if (payloadType === 'SessionEvent') processLiveHeartRateSessionEvent(payloadValue);
}

function listen() {
  const pulses: number[] = [];
  const stop = addLiveFitnessDataListener('heartRate', ({ bpm }) => pulses.push(bpm));
  onTestFinished(stop);
  return { pulses, stop };
}

beforeEach(() => {
  vi.useFakeTimers();
  simulatedPhone.reset({ paired: true });
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
  onTestFinished(addConnectivityEventListener(handOn));
});

describe('the stream', () => {
  test('brings a sample each second for as long as somebody listens, past the store', async () => {
    const onDispatch = vi.fn();
    subscribe(onDispatch);
    band.setHeartRate(142);
    const [first, second] = [listen(), listen()];
    await pass(10_000);
    first.stop();
    await pass(90_000);
    second.stop();
    await pass(50);

    expect(first.pulses).toEqual(Array(10).fill(142));
    expect(second.pulses).toHaveLength(100);
    expect(isStreaming()).toBe(false);
    expect(onDispatch).not.toHaveBeenCalled();
    expect(metrics.values('keepAlive', 'Count')).toEqual([1, 1, 1]);
    expect(metrics.values('sessionEndDuration', 'Duration')).toEqual([100_000]);
  });

  test.each([
    { trouble: 'the band has ended it', cause: band.endLiveData, backAfterMs: 0 },
    {
      trouble: 'the connection has dropped',
      cause: () => band.dropConnection(),
      backAfterMs: 2000,
    },
  ])('resumes after $trouble', async ({ cause, backAfterMs }) => {
    const { pulses } = listen();
    await pass(2000);

    cause();
    await pass(backAfterMs + 3000);

    expect(pulses).toHaveLength(5);
  });

  test('that the band has ended is measured until it is back', async () => {
    listen();
    await pass(2000);
    band.endLiveData();
    await pass(5000);

    expect(metrics.values('LiveFitnessData.restartAfterStop', 'Latency')).toEqual([50]);
    expect(metrics.values('LiveFitnessData.fitnessDataAfterStop', 'Latency')).toEqual([1000]);
  });

  test("that didn't start is asked for again", async () => {
    band.refuse('startLiveFitnessData', 1);
    const { pulses } = listen();
    await pass(32_000);

    expect(pulses).toHaveLength(2);
    expect(metrics.values('startFitnessData', 'SuccessRate')).toEqual([0, 1]);
  });

  test('rests in the background, whatever the band reports there', async () => {
    listen();
    await pass(1000);
    appState.set('background');
    band.report('StopLiveFitnessDataEvent', ['heartRate']);
    band.dropConnection();
    await pass(40_000);
    expect(isStreaming()).toBe(false);
    expect(metrics.values('receivedStopInBackground', 'Count')).toEqual([1]);

    appState.set('active');
    await pass(50);
    expect(isStreaming()).toBe(true);

    appState.set('inactive');
    await pass(50);
    expect(isStreaming()).toBe(false);
  });

  test('is silent off the wrist, and counts each time the band was taken off', async () => {
    processLiveFitnessDeviceInfo(band.deviceInformation());
    const { pulses, stop } = listen();
    for (const isWorn of [false, true, false]) {
      band.wear(isWorn);
      await pass(2000);
    }
    stop();

    expect(pulses).toHaveLength(2);
    expect(metrics.values('sessionEndOffWristCount', 'Count')).toEqual([2]);
  });

  test('is not asked of a band that is away, or that nobody listens to', async () => {
    band.dropConnection();
    appState.set('background');
    appState.set('active');
    await pass(5000);
    band.leaveReach();
    const { stop } = listen();
    await pass(40_000);
    stop();
    await pass(50);

    expect(JSON.stringify(steps.list())).not.toContain('LiveFitnessData');
  });

  test.each([
    { last: 'a listener', heldCall: 2, isWanted: true },
    { last: 'nobody', heldCall: 1, isWanted: false },
  ])('follows the last wish, $last, when an earlier one is slow', async (row) => {
    const slow = steps.stopAfter('Connectivity.getAccessoryStatus', row.heldCall);
    const { stop } = listen();
    await pass(100);
    stop();
    await pass(100);
    if (row.isWanted) listen();
    await pass(100);

    slow.goOn();
    await pass(100);

    expect(isStreaming()).toBe(row.isWanted);
  });

  test('reaches the others when one listener throws', async () => {
    onTestFinished(
      addLiveFitnessDataListener('heartRate', () => {
        throw new Error('Broken');
      }),
    );
    const { pulses } = listen();
    await pass(2000);

    expect(pulses).toHaveLength(2);
  });
});

describe('a payload', () => {
  const encode = (points: ILiveDataPoint[]) => {
    const samples = points.map((biometricDataPoint) => ({ biometricDataPoint }));
    return fromUint8Array(LiveSamples.encode({ samples }).finish());
  };
  const heartRate = (beatsPerMinute: number) => ({ heartRateV1: { beatsPerMinute } });
  const stepCount = { stepCountV1: { absoluteStepCount: 9 } };

  test.each([
    ['its first heart rate', encode([stepCount, heartRate(72), heartRate(90)]), [72], 0],
    ['a heart rate of zero', encode([heartRate(0)]), [0], 0],
    ['nothing without a heart rate', encode([stepCount]), [], 0],
    ['a log line when it is cut short', encode([heartRate(72)]).slice(0, 4), [], 1],
  ])('gives %s', (_, payload, expected, errors) => {
    const { pulses } = listen();

    processLiveFitnessData(payload);

    expect(pulses).toEqual(expected);
    expect(log.lines({ level: 'error' })).toHaveLength(errors);
  });
});

test.each([
  ['a band that streams', () => {}, 'SUPPORTED'],
  ["one that doesn't", () => devices.setCapabilities(band.deviceType, []), 'UNSUPPORTED'],
  ['no band', () => simulatedPhone.reset(), 'UNKNOWN'],
  ['no answer', () => steps.refuse('DeviceCapabilities.supportsCapabilityForDevice'), 'UNKNOWN'],
])('the capability with %s', async (_, prepare, support) => {
  prepare();

  await LiveFitnessDataCapabilities.initialize();

  expect(getState().common?.accessory.capabilities.liveFitnessData).toBe(support);
});
