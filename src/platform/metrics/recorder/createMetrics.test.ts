/*
 * Checks what is recorded and logged when a recorder, its decorated functions, and the request and
 * debounce counters are used. The tests can share one recorder, because the only state it keeps is
 * its latency timers, which none of them starts. Whole lists are compared in most places, so the
 * order of success, error and time is fixed too.
 */
import { beforeEach, describe, expect, test } from 'vitest';

import { sleep } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';

import { createDebounceMetricUtils, createMetrics, createRequestMetricUtils } from '../index';
import { holdClock, recorded } from '../metrics.fixtures';

const { appState, log, metrics } = simulatedPhone;

const schema = { serviceName: 'Sleep', pivots: [{ key: 'Mode', getValue: () => 'nap' }] };
const recorder = createMetrics(schema);
const offline = Object.assign(new Error('No network'), { code: 'OFFLINE' });

let pass: (milliseconds: number) => void;
beforeEach(() => {
  pass = holdClock();
});

test("everything goes under the schema's service and pivots, and a duration as a counter", () => {
  // As a variable that is spread, it can carry a service and pivots that the type of `record`
  // leaves out. The recorder must replace both with its own.
  const foreign = {
    serviceName: 'Other',
    pivots: [],
    methodName: 'Load',
    metric: 'Wait',
    value: 7,
  };

  recorder.record({ ...foreign, type: 'Timer' });
  recorder.recordCounter('Open', 'Count');
  // An explicit 0 must be kept, since the default of 1 is meant for a missing value.
  recorder.recordCounter('Open', 'SuccessRate', 0);
  recorder.recordDuration('Load', 'Duration', 40);

  expect(recorded()).toEqual([
    'Load Wait 7',
    'Open Count 1',
    'Open SuccessRate 0',
    'Load Duration 40',
  ]);
  // Only the direct `record` call keeps its type. The duration, which is last, arrives as a
  // counter.
  expect(metrics.list()).toMatchObject(
    ['Timer', 'Counter', 'Counter', 'Counter'].map((type) => ({
      type,
      serviceName: 'Sleep.debug',
      pivots: { Mode: 'nap' },
    })),
  );
});

// A code comes first, even a number or one on a plain object. With an empty code, the error's name
// is used. A text names itself, and what has neither becomes `InvalidError`.
test.each([
  { error: offline, metric: 'OFFLINE' },
  { error: Object.assign(new Error(), { code: 404 }), metric: '404' },
  { error: Object.assign(new TypeError(), { code: '' }), metric: 'TypeError' },
  { error: new RangeError(), metric: 'RangeError' },
  { error: { code: 'FROM_THE_PHONE' }, metric: 'FROM_THE_PHONE' },
  { error: 'Timeout', metric: 'Timeout' },
  { error: 42, metric: 'InvalidError' },
  { error: {}, metric: 'InvalidError' },
  { error: null, metric: 'InvalidError' },
])('an error is counted as $metric', ({ error, metric }) => {
  recorder.recordError('Load', error);

  expect(recorded()).toEqual([`Load ${metric} 1`]);
});

describe('a decorated function', () => {
  test('passes arguments and result, and records success and time', () => {
    const add = recorder.decorate('Add')((a: number, b: number) => {
      pass(5);
      return a + b;
    });

    expect(add(1, 2)).toBe(3);
    expect(recorded()).toEqual(['Add SuccessRate 1', 'Add ExecutionTime 5']);
  });

  // An object that contains itself can't be written as JSON, yet logging it must not replace the
  // value that was thrown.
  const circular: Record<string, unknown> = {};
  circular.self = circular;

  test.each([
    { thrown: offline, metric: 'OFFLINE', line: `Error OFFLINE No network\n${offline.stack}` },
    { thrown: { status: 7 }, metric: 'InvalidError', line: 'Failed with {"status":7}' },
    { thrown: null, metric: 'InvalidError', line: 'Failed with null' },
    { thrown: circular, metric: 'InvalidError', line: expect.stringContaining('Failed with') },
  ])('throws what it threw, counted and logged once (%#)', ({ thrown, metric, line }) => {
    // The starting value differs from every thrown one, null included, so an error that was
    // swallowed would show.
    let caught: unknown = 'nothing';
    try {
      recorder.decorate('Add')(() => {
        throw thrown;
      })();
    } catch (error) {
      caught = error;
    }

    expect(caught).toBe(thrown);
    // The clock doesn't move during the call, so the failed execution takes 0.
    expect(recorded()).toEqual([
      'Add SuccessRate 0',
      `Add ${metric} 1`,
      'Add ExecutionTime.FailedExecution 0',
    ]);
    // Two watchers see the failure, but only the one for the success rate counts and logs it.
    expect(log.lines()).toEqual([{ level: 'error', tag: 'Add', message: line }]);
  });
});

describe('a decorated asynchronous function', () => {
  const passThrough = (work: Promise<string>) => work;

  test("answers with the work's own promise, and times overlapping calls each by itself", async () => {
    const load = recorder.decorateAsync('Load')(passThrough);
    const slow = sleep(0).then(() => 'night');

    // `toBe` demands the very same promise, not one that was chained to it.
    expect(load(slow)).toBe(slow);
    pass(10);
    await expect(load(Promise.reject(offline))).rejects.toBe(offline);
    pass(20);
    await slow;

    // The rejected call starts and ends at 10, which gives 0. The slow one starts at 0 and ends at
    // 30, so it is recorded last although it was called first.
    expect(recorded()).toEqual([
      'Load SuccessRate 0',
      'Load OFFLINE 1',
      'Load ExecutionTime.FailedExecution 0',
      'Load SuccessRate 1',
      'Load ExecutionTime 30',
    ]);
  });

  // The work throws before it returns a promise, so the caller gets a throw and not a rejection.
  test('counts a throw that comes before its promise as a failure', () => {
    const load = recorder.successRateFunctionAsync('Load')(() => {
      throw offline;
    });

    expect(() => load()).toThrow(offline);
    expect(recorded()).toEqual(['Load SuccessRate 0', 'Load OFFLINE 1']);
  });

  // An undefined `always` falls back to true, so the last case is measured despite the background.
  test.each([
    { always: false, before: 'active', during: [], isMeasured: true },
    { always: false, before: 'active', during: ['background', 'active'], isMeasured: false },
    { always: false, before: 'background', during: [], isMeasured: false },
    { always: undefined, before: 'active', during: ['background'], isMeasured: true },
  ] as const)(
    'always $always, from $before through $during: measured $isMeasured, its error counted anyway',
    async ({ always, before, during, isMeasured }) => {
      appState.set(before);
      pass(1);

      const call = recorder.decorateAsync('Load', always)(passThrough)(Promise.reject(offline));
      // The promise is already rejected, but its watchers run only once the test awaits. These
      // changes of state therefore fall within the call.
      for (const state of during) appState.set(state);
      await expect(call).rejects.toBe(offline);

      expect(recorded()).toContain('Load OFFLINE 1');
      // A measured failure gives success rate, error and time. Otherwise, only the error remains.
      expect(recorded()).toHaveLength(isMeasured ? 3 : 1);
      expect(log.lines({ level: 'error' })).toHaveLength(1);
    },
  );
});

test('request and debounce counters have their names, and no pivots', () => {
  const requests = createRequestMetricUtils(schema);
  const recordPress = createDebounceMetricUtils(schema).getRecordDebounceEventFn('Send');

  requests.recordRequestMetric('Send', 'Success');
  requests.recordRequestMetric('Send', 'NetworkError', 0);
  requests.recordHttpCodeResponse('Send', 404);
  requests.recordError('Send', offline);
  // Without a code, this counter is plain `Error`, whereas the recorder would use the name
  // `TypeError`.
  requests.recordError('Send', new TypeError());
  recordPress(false);
  recordPress(true);

  expect(recorded()).toEqual([
    'Send Request.Success 1',
    'Send Request.NetworkError 0',
    'Send Request.ResponseCode.404 1',
    'Send Error.OFFLINE 1',
    'Send Error 1',
    'Send Debounce 0',
    'Send Debounce 1',
  ]);
  expect(metrics.list().flatMap(({ pivots }) => Object.keys(pivots))).toEqual([]);
});
