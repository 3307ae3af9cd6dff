// The test runs as long as the application does, and continues when its page is opened again.

import { BehaviorSubject } from 'rxjs';

import { Connectivity } from '#connectivity/accessory';
import { combineHiLo } from '#connectivity/band-data';
import type { ILiveSample } from '#native/band-messages';
import { createLogger, isAppActive, ONE_SECOND_MS } from '#platform/utilities';

import type { DebugBand } from '../parts/useDebugBand';
import { describeSample, printPayload } from './printPayload';
import { START_FAILURE, STOP_FAILURE } from './useLiveBand';

/**
 * After this many samples, the stream is started again. The band sends one each second, for a
 * minute after each start.
 */
const SAMPLES_PER_KEEP_ALIVE = 30;

type Ask = DebugBand['ask'];

export const log = createLogger('LiveHeartRateLatencyTest');

/**
 * Turns true only once a start has succeeded, and false once a stop has, so after a refused first
 * start the page still offers Start.
 */
export const running = new BehaviorSubject(false);

let sampleNumber = 0;
let testStart: number | undefined;
let previous: { deviceTime: number; shownTime: number } | undefined;

function startStream(ask: Ask) {
  return ask(START_FAILURE, async (band) => {
    await Connectivity.startLiveFitnessData(band, ['heartRate']);
    running.next(true);
  });
}

export function startTest(ask: Ask): Promise<void> {
  log.info('Start Button pressed');
  // Only this button sets the start time. Keep-alives go straight to `startStream`, so they
  // prolong the stream without setting back the seconds since the start.
  testStart = Date.now();
  log.info(`Test Start Time: ${testStart}`);
  return startStream(ask);
}

export function stopTest(ask: Ask): Promise<void> {
  log.info('Stop Button pressed');
  return ask(STOP_FAILURE, async (band) => {
    await Connectivity.stopLiveFitnessData(band, ['heartRate']);
    running.next(false);
    // The next test then begins at Sample [1], and its keep-alives are counted from there.
    sampleNumber = 0;
  });
}

export function keepAlive(ask: Ask): Promise<void> {
  log.info('Keep Alive Button pressed');
  return startStream(ask);
}

function timerKeepLHRAlive(ask: Ask) {
  log.info('Keep Alive Timer Triggered');
  // The promise may be dropped, as `ask` turns a failure into an alert and never rejects.
  void startStream(ask);
}

function measure(sample: ILiveSample): string {
  const now = Date.now();
  const deviceTime = combineHiLo(
    sample.absoluteUptimeMillisecondsHi ?? 0,
    sample.absoluteUptimeMillisecondsLo ?? 0,
  );
  const relativeTime = sample.relativeUptimeMilliseconds ?? 0;
  // The first sample is compared with itself, so both of its intervals are 0.
  const before = previous ?? { deviceTime, shownTime: now };
  previous = { deviceTime, shownTime: now };
  sampleNumber += 1;

  // With now at 10000, a device time of 9900 and a relative time of 40, the latencies read 140, 40
  // and 100, so the first is the sum of the other two.
  return [
    describeSample(sample, sampleNumber),
    `App Epoch Time: ${now}`,
    `Device Control Msg Epoch Time: ${deviceTime}`,
    `Latency - Algorithm to App: ${now - deviceTime + relativeTime}`,
    `Latency - LifeQ to Device Contol Msg: ${relativeTime}`,
    `Latency - Device Control Msg to App: ${now - deviceTime}`,
    `Milliseconds since previous LHR recorded: ${deviceTime - before.deviceTime}`,
    `Milliseconds since previous LHR shown: ${now - before.shownTime}`,
    `Seconds since TestStarted: ${(now - (testStart ?? now)) / ONE_SECOND_MS}`,
  ].join('\n');
}

export function buildLiveFitnessDataTestResults(payload: string, ask: Ask): string {
  // The count shows whether this payload brought a sample. At 30, a payload without samples leaves
  // it at 30 and so doesn't start the stream a second time.
  const numberBefore = sampleNumber;
  const printout = printPayload(payload, measure);

  // A last sample may arrive while the application goes to the background. It must not start the
  // stream again.
  const isDue = sampleNumber > numberBefore && sampleNumber % SAMPLES_PER_KEEP_ALIVE === 0;
  if (isDue && isAppActive()) timerKeepLHRAlive(ask);
  return printout;
}
