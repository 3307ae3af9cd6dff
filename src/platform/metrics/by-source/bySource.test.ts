/*
 * Checks the functions that record metrics without a schema: single records, timers and wrappers
 * around functions. The tests call them and then read what the simulated phone has received,
 * mostly as short texts of method, metric and value. Where time matters, a held clock makes the
 * durations exact.
 */
import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import {
  applyDecorators,
  createTimer,
  MetricsTimer,
  recordError,
  recordSuccessRate,
  recordWithNetworkInfo,
  successRatePromise,
  successRatePromiseFunction,
  successRateSyncFunction,
  timedPromise,
  timedPromiseFunction,
  timedSyncFunction,
} from '../index';
import { holdClock, recorded } from '../metrics.fixtures';

const { metrics } = simulatedPhone;

test("a source is a method of the platform's service", () => {
  recordSuccessRate('activityParseDay.steps', 0);
  recordError('AccountLinkingTimerError', 'EarlyTimerStop');

  expect(recorded()).toEqual([
    'activityParseDay.steps SuccessRate 0',
    'AccountLinkingTimerError EarlyTimerStop 1',
  ]);
  expect(metrics.list()[0]?.serviceName).toBe('RivuzeAppPlatform.debug');
});

test("the network's state goes along, and a value isn't lost without it", async () => {
  const upload = { type: 'Counter', source: 'Upload', name: 'Count', value: 1 } as const;

  simulatedPhone.network.goOffline();
  recordWithNetworkInfo(upload);
  // The record is sent only after the network's status has been read, so the test waits for it.
  // Otherwise the refusal below could hit the first record as well.
  await vi.waitUntil(() => metrics.list().length === 1);
  simulatedPhone.steps.refuse('Network.getStatus');
  recordWithNetworkInfo(upload);
  await vi.waitUntil(() => metrics.list().length === 2);

  // Pivot values are sent as text, hence 'false' in quotes. When the status can't be read, the
  // metric goes out without pivots.
  expect(metrics.list().map(({ pivots }) => pivots)).toEqual([
    { NetworkType: 'none', IsInternetReachable: 'false' },
    {},
  ]);
});

test('a timer records each span once; only a MetricsTimer complains of a stop too many', () => {
  const pass = holdClock();
  const strict = new MetricsTimer('ListPage', 'DisplayTime');
  const lenient = createTimer('Upload', 'ExecutionTime');

  for (const timer of [strict, lenient]) {
    timer.start();
    pass(12);
    timer.stop();
  }

  // The second stop records nothing for either timer, so the list below has a single span of 12 ms
  // for each.
  expect(() => strict.stop()).toThrow("isn't running");
  lenient.stop();
  expect(recorded()).toEqual(['ListPage DisplayTime 12', 'Upload ExecutionTime 12']);
});

test('decorators record rate and time under their service, and let everything through', async () => {
  holdClock();
  const failure = new Error('Refused');
  const parse = applyDecorators(
    'Scan',
    'parse',
    timedSyncFunction,
    successRateSyncFunction,
  )(Number);
  const upload = applyDecorators(
    'Scan',
    'upload',
    timedPromiseFunction,
    successRatePromiseFunction,
  )(() => Promise.reject(failure));
  const patch = timedPromise('Scan')('patch')(
    successRatePromise('Scan')('patch')(async (id: string) => id),
  );

  expect(parse('7')).toBe(7);
  await expect(upload()).rejects.toBe(failure);
  expect(await patch('a')).toBe('a');

  // The success rate wrapper is the inner one in all three cases, so its value comes before the
  // time. The rejected upload has its time under a separate name, which keeps failures out of
  // `ExecutionTime`.
  expect(recorded()).toEqual([
    'parse SuccessRate 1',
    'parse ExecutionTime 0',
    'upload SuccessRate 0',
    'upload ExecutionTime.FailedExecution 0',
    'patch SuccessRate 1',
    'patch ExecutionTime 0',
  ]);
  expect(metrics.list().every(({ serviceName }) => serviceName === 'Scan.debug')).toBe(true);
});
