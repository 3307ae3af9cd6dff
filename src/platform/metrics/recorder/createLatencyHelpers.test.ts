/*
 * Exercises a recorder's latency timers with a simulated phone and a held clock. Each test gets a
 * new recorder, so no start is left over from the test before, and time moves through `pass`,
 * which makes the expected milliseconds exact.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { createMetrics, type MetricRecorder } from '../index';
import { holdClock, recorded } from '../metrics.fixtures';

const { analytics, appState } = simulatedPhone;
const RECORDED = { isLatencyRecordingSuccessful: true };
const REFUSED = { isLatencyRecordingSuccessful: false };

let timers: MetricRecorder;
let pass: (milliseconds: number) => void;

beforeEach(() => {
  timers = createMetrics({ serviceName: 'Scan' });
  pass = holdClock();
});

test('a second start replaces the first, and a second stop records nothing', () => {
  timers.startLatencyTimer('Result');
  pass(100);
  timers.startLatencyTimer('Result');
  pass(30);

  expect(timers.stopTimerAndRecordLatency('Result')).toEqual(RECORDED);
  expect(timers.stopTimerAndRecordLatency('Result')).toEqual(REFUSED);
  // The second start came at 100 and the stop at 130, so 30 is recorded. The refused stop adds no
  // entry.
  expect(recorded()).toEqual(['Scan.Result Latency 30']);
});

test('keys keep spans apart, and show in neither metric nor event', async () => {
  timers.startLatencyTimer('Result', 'first');
  pass(10);
  timers.startLatencyTimer('Result', 'second');
  pass(5);
  timers.stopTimerAndRecordLatency('Result', false, 'first');
  timers.stopTimerAndRecordForegroundOnlyLatency('Result', true, 'second');

  // The first span ran from 0 to 15 and the second from 10 to 15.
  expect(recorded()).toEqual(['Scan.Result Latency 15', 'Scan.Result Latency 5']);
  // The stop doesn't wait for its event, so the event may arrive after the stop has returned.
  await vi.waitFor(() =>
    expect(analytics.events()).toMatchObject([{ name: 'Result', metrics: { latency: 5 } }]),
  );
});

test("neither a cleared timer nor another recorder's can be stopped", () => {
  timers.startLatencyTimer('Result', 'key');
  timers.clearLatencyStartEvent('Result', 'key');
  // Starts are held per recorder, so even the same service, name and key don't reach `timers`.
  createMetrics({ serviceName: 'Scan' }).startLatencyTimer('Result', 'key');

  expect(timers.stopTimerAndRecordForegroundOnlyLatency('Result', false, 'key')).toEqual(REFUSED);
  expect(recorded()).toEqual([]);
});

test.each([
  { before: 'active', during: ['background', 'active'] },
  { before: 'background', during: [] },
] as const)(
  'a foreground-only stop refuses a span from $before through $during, and keeps its start',
  ({ before, during }) => {
    appState.set(before);
    pass(1);
    timers.startLatencyTimer('Result');
    pass(10);
    for (const state of during) appState.set(state);
    pass(10);

    expect(timers.stopTimerAndRecordForegroundOnlyLatency('Result')).toEqual(REFUSED);
    // This stop succeeds only because the refusal left the start in place: 10 + 10 = 20.
    expect(timers.stopTimerAndRecordLatency('Result')).toEqual(RECORDED);
    expect(recorded()).toEqual(['Scan.Result Latency 20']);
  },
);
