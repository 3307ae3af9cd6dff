/*
 * Tests the retrying runner by itself, then a query client built on it together with the metrics
 * it records. The cloud and the phone are simulated, and timers and `Date` are faked, so limits of
 * many seconds pass at once. A test starts a request, may disturb the phone while it runs, and
 * lets `finish` move the time on until the result is there.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { Authentication } from '#platform/authentication';
import { QueryProfileInfoForSettings } from '#platform/health-data';
import { range, rejectAfterDelay, waitToSendAgain } from '#platform/utilities';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { createQueryWithRetryMetricsClient } from '../index';
import { startNetworkActionWithRetry } from './startNetworkActionWithRetry';

const service = simulatedCloud.service('healthData');

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  await Authentication.invalidateTokenCache();
  // The monotonic clock stays real: a faked one would start over, before the time at which the last
  // test may have left the foreground.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] });
});

/**
 * The request has to be running already. 60 seconds outlast the default limit of 29 and the one
 * second that the network check may add.
 */
async function finish<Result>(request: Promise<Result>) {
  await vi.advanceTimersByTimeAsync(60_000);
  return request;
}

describe('the runner', () => {
  /** A factory that throws at once, and notes when. */
  function createFailing() {
    // Times are counted from this call, so a test creates the factory right before it starts the
    // request.
    const start = Date.now();
    const times: number[] = [];
    const factory = (): Promise<never> => {
      times.push(Date.now() - start);
      throw new Error(`Attempt ${times.length}`);
    };
    return { factory, times };
  }

  // With the random part at 0, the waits before the repeats are 300 ms, then 2000 ms, each plus
  // the given delay. With a delay of 100, attempts start at 0, 0 + 300 + 100 = 400 and 400 + 2000
  // + 100 = 2500. In the fourth row, the next attempt would come at 22,300 + 12,000 = 34,300,
  // after the limit of 29,000, hence the timeout.
  test.each([
    [[undefined, 100], [0, 400, 2500], 'FetchError'],
    [[0], [0], 'FetchError'],
    [[3, 500], [0, 800, 3300, 5800], 'FetchError'],
    [[9, 10_000], [0, 10_300, 22_300], 'Timeout'],
    [[9, 500, 1000], [0, 800], 'Timeout'],
  ])('with %j tries at %j', async ([retries, delay, limit], expected, subtype) => {
    vi.spyOn(Math, 'random').mockReturnValue(0);
    const { factory, times } = createFailing();
    // Errors are numbered by attempt, so `lastError` shows that the latest one is reported, even
    // when the time limit ends the request.
    expect(await finish(startNetworkActionWithRetry(factory, retries, delay, limit))).toEqual({
      type: 'Error',
      subtype,
      lastError: new Error(`Attempt ${expected.length}`),
      retryCount: expected.length - 1,
      isInForeground: true,
      isInternetReachable: true,
    });
    expect(times).toEqual(expected);
  });

  test('starts no attempt after the phone has slept past the limit', async () => {
    const { factory, times } = createFailing();
    const request = startNetworkActionWithRetry(factory);
    // The jump goes past the 29 second limit while the first repeat is pending. That repeat then
    // meets the clock check and ends before it calls the factory.
    simulatedPhone.clock.jump(60_000);
    expect(await finish(request)).toMatchObject({ subtype: 'Timeout' });
    expect(times).toEqual([0]);
  });

  // The attempt fails at 40 seconds, after the request has ended at 29. `shouldRetry` must then
  // stop before it calls `waitToSendAgain`, so that none of the ten calls below is turned down.
  test('uses up no repeat once the time is over', async () => {
    await finish(startNetworkActionWithRetry(() => rejectAfterDelay(40_000)));
    const answers = await finish(Promise.all(range(0, 10).map(() => waitToSendAgain())));
    expect(answers).not.toContain(false);
  });

  test('starts no attempt for another person', async () => {
    const { factory, times } = createFailing();
    const request = startNetworkActionWithRetry(factory);
    // The first attempt has already failed here. The person check throws in the second one, before
    // the factory is called, and its error isn't retried.
    await Authentication.clearCurrentPersonId();
    expect(await finish(request)).toMatchObject({ lastError: { name: 'PersonChangedError' } });
    expect(times).toEqual([0]);
  });

  // A refusal is caught at once, a silence after one second. Either way the last known status
  // decides, or `true` if there is none.
  test.each(['refuse', 'silence'] as const)(
    'answers if the network status would %s',
    async (fault) => {
      simulatedPhone.steps[fault]('Network.getStatus');
      const request = startNetworkActionWithRetry(createFailing().factory, 0);
      expect(await finish(request)).toMatchObject({ type: 'Error', isInternetReachable: true });
    },
  );
});

describe('a client', () => {
  const client = createQueryWithRetryMetricsClient('ProfileQuery');
  const ask = (resultsMetricsEvaluator?: () => boolean) =>
    finish(
      client({
        uniqueMetricsKey: '',
        queryOptions: { query: QueryProfileInfoForSettings, fetchPolicy: 'no-cache' },
        resultsMetricsEvaluator,
      }),
    );
  const recorded = () =>
    simulatedPhone.metrics
      .list()
      .filter(({ serviceName }) => serviceName.startsWith('ProfileQuery'))
      .map(({ methodName, metric, value }) => `${methodName} ${metric} ${value}`);

  test('gets through', async () => {
    expect(await ask()).toMatchObject({
      type: 'Success',
      retryCount: 0,
      result: { data: { userProfile: { birthYear: 1991 } } },
    });
    // `toEqual` also fixes the order, which is the order of the calls in `recordSuccess`.
    expect(recorded()).toEqual([
      'SuccessRetryCount Count 0',
      'SuccessForegroundInternet SuccessRate 1',
      'Success SuccessRate 1',
    ]);
    // The latency is looked up separately, since the list above doesn't contain it.
    expect(simulatedPhone.metrics.values('ProfileQuery.Success', 'Latency')).toHaveLength(1);
  });

  // The only attempt never settles, so there is no error to report when the time runs out.
  test('gives up on a silent service', async () => {
    service.silence();
    expect(await ask()).toMatchObject({ subtype: 'Timeout', lastError: undefined });
    expect(service.requests()).toHaveLength(1);
    expect(recorded()).toEqual([
      'ErrorTimeoutCount Count 1',
      'SuccessForegroundInternet SuccessRate 0',
      'Success SuccessRate 0',
    ]);
  });

  test('tells what explains a failure', async () => {
    simulatedPhone.network.goOffline();
    const answer = ask();
    simulatedPhone.appState.set('background');
    await vi.advanceTimersByTimeAsync(0);
    expect(await answer).toMatchObject({ isInForeground: false, isInternetReachable: false });
    // `SuccessForegroundInternet` is absent, as the background and the missing network both
    // explain the failure.
    expect(recorded()).toEqual([
      'ErrorRetryCount Count 0',
      'Success SuccessRate 0',
      'ErrorNoInternet Error 1',
      'ErrorInBackground Error 1',
    ]);
  });

  // The evaluator affects only the metrics. The caller still gets the result.
  test('records nothing of a result that the evaluator turns down', async () => {
    expect(await ask(() => false)).toMatchObject({ type: 'Success' });
    expect(recorded()).toEqual([]);
  });
});
