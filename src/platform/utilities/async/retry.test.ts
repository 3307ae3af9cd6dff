/*
 * Checks the repeats of `retry` and of the two wrappers built on it, `withRetryAndTimeout` and
 * `retryableAsync`. Time is simulated, so `outcomeOf` can run through all waits at once and hand
 * back a result or an error alike. The operations are mocks whose calls show how many attempts
 * there were.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { installCallRecorder, type CallCount } from '../callRecorder';
import { retry, type Bail, type RetryOptions } from './retry';
import { retryableAsync, RetryableError } from './retryableAsync';
import { sleep } from './sleep';
import { withRetryAndTimeout } from './withRetryAndTimeout';

beforeEach(() => void vi.useFakeTimers());

/** Lets all waits pass, and answers the result or the error. */
async function outcomeOf(operation: Promise<unknown>) {
  // Attached before the timers run, because a rejection during them would otherwise count as
  // unhandled.
  const outcome = operation.catch((error: unknown) => error);
  await vi.runAllTimersAsync();
  return outcome;
}

test.each<[RetryOptions, number[]]>([
  [{ retries: 4, minTimeout: 50, factor: 3 }, [0, 50, 200, 650, 2000]],
  [{ retries: 3, minTimeout: 1000, maxTimeout: 2700 }, [0, 1000, 3000, 5700]],
  [{ retries: 2, minTimeout: 2000, randomize: true }, [0, 3000, 9000]],
  [{ retries: 0 }, [0]],
])('with %o it tries at %o, and fails with the last error', async (options, expected) => {
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  const start = Date.now();
  const times: number[] = [];
  const onRetry = vi.fn();

  const error = await outcomeOf(
    retry(
      async (_bail, attempt) => {
        times.push(Date.now() - start);
        throw new Error(`attempt ${attempt}`);
      },
      { ...options, onRetry },
    ),
  );

  expect(times).toEqual(expected);
  expect(error).toEqual(new Error(`attempt ${expected.length}`));
  expect(onRetry).toHaveBeenCalledTimes(expected.length - 1);
});

// What counts is whether the operation throws, not whether its error or result is truthy.
test('an empty rejection is retried, and a false result is final', async () => {
  const operation = vi.fn(async () => false).mockRejectedValueOnce(undefined);

  expect(await outcomeOf(retry(operation))).toBe(false);
  expect(operation).toHaveBeenCalledTimes(2);
});

test('bailing ends it at once', async () => {
  const operation = vi.fn(async (bail: Bail) => bail(new Error('hopeless')));

  expect(await outcomeOf(retry(operation))).toEqual(new Error('hopeless'));
  expect(operation).toHaveBeenCalledOnce();
});

test.each([
  ['active', 1],
  ['background', 4],
] as const)(
  '`bailOnExit`: begun while %s, what fails in the background has %i attempts by the return',
  async (state, count) => {
    const { appState } = simulatedPhone;
    appState.set(state);
    const fail = async () => {
      throw new Error('offline');
    };
    const operation = vi.fn(fail).mockImplementationOnce(() => {
      appState.set('background');
      return fail();
    });

    const outcome = retry(operation, { bailOnExit: true }).catch(() => {});
    // These 10 ms end within the first wait of 1000 ms. If `retry` looked at the app state only
    // after the wait, it would find the app active again and go on.
    await vi.advanceTimersByTimeAsync(10);
    appState.set('active');
    await outcomeOf(outcome);

    expect(operation).toHaveBeenCalledTimes(count);
  },
);

test('each attempt has its own time limit, and gets the arguments', async () => {
  const silent = vi.fn((_name: string) => new Promise(() => {}));

  // The two attempts take 10 seconds each, with a wait of 1 second between them.
  const error = await outcomeOf(withRetryAndTimeout({ retries: 1 })(silent)('Maya'));

  expect(error).toMatchObject({ message: 'withRetryAndTimeout timeout 10000' });
  expect(silent.mock.calls).toEqual([['Maya'], ['Maya']]);
});

test('the answer of an attempt that took too long still counts, and ends the others', async () => {
  const slow = vi.fn(() => sleep(6000).then(() => 'answer'));
  const startedAt = Date.now();

  // The first attempt reaches its limit at 5000 ms, and the wait for the second ends at 6000, just
  // when the answer arrives. The answer's timer is older and fires first, so the second attempt
  // finds it and doesn't call `slow` again.
  const outcome = withRetryAndTimeout({ timeout: 5000 })(slow)();
  expect(await outcomeOf(outcome.then((answer) => [answer, Date.now() - startedAt]))).toEqual([
    'answer',
    6000,
  ]);
  expect(slow).toHaveBeenCalledOnce();
});

test('`retryableAsync` retries only what asks for it, and counts', async () => {
  const counts: CallCount[] = [];
  installCallRecorder((count) => counts.push(count));
  onTestFinished(() => installCallRecorder(() => {}));
  const operation = vi
    .fn(async (id: string) => id)
    .mockRejectedValueOnce(new RetryableError('Service Fault', 'SERVICE_ERROR'))
    .mockRejectedValueOnce(new Error('Bad Request'));
  const load = retryableAsync(operation, 'Load');

  expect(await outcomeOf(load('a'))).toEqual(new Error('Bad Request'));
  expect(await outcomeOf(load('b'))).toBe('b');

  // The success rate is counted once per call, not per attempt: `a` fails after one repeat, and
  // `b` succeeds at once.
  expect(counts).toMatchObject([
    { methodName: 'Load', metricName: 'Retry', value: 1 },
    { methodName: 'Load', metricName: 'SuccessRate', value: 0 },
    { methodName: 'Load', metricName: 'SuccessRate', value: 1 },
  ]);
});
