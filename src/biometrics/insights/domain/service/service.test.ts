import { beforeEach, expect, test, vi } from 'vitest';

import { Authentication } from '#platform/authentication';
import { simulatedCloud, simulatedInsights } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { attributesOf, messageWidget } from '../../insights.fixtures';
import { getInsightsWidgets } from './getInsightsWidgets';

const service = simulatedCloud.service('insights');
const { metrics, log } = simulatedPhone;
const ATTEMPT = 'getInsightsWidgetsCallAttempt';

beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  vi.useFakeTimers();
});

/** The widgets or the error, when all retries are over. */
async function ask(widgetStrategy?: string) {
  const outcome = getInsightsWidgets({ widgetStrategy }).catch((error: unknown) => error);
  await vi.advanceTimersByTimeAsync(20_000);
  return outcome;
}

test('a request says who asks, and names a strategy only if there is one', async () => {
  await ask('SLEEP');
  await ask('');

  const [sleep, general] = service.requests().map(({ headers }) => headers);
  expect(sleep).toMatchObject({
    'widget-strategy': 'SLEEP',
    timezone: 'Europe/Berlin',
    'client-id': expect.stringMatching(/^RivuzeAndroid_\w+$/),
  });
  expect(general).not.toHaveProperty('widget-strategy');
  expect(general?.['external-request-id']).not.toBe(sleep?.['external-request-id']);
});

test('a widget that cannot be read costs only itself, and the rest is reported', async () => {
  simulatedInsights.setAnswer({
    insightWidgets: [
      {},
      messageWidget('a'),
      { template: { type: 'MESSAGE_TITLE_TEMPLATE_V4' } },
      messageWidget('b'),
    ],
    cohortixTriggers: [{ id: 'WORDING', treatment: 'T1' }, null],
  });

  expect(await ask()).toHaveLength(2);
  expect(attributesOf('insight_generated')).toMatchObject([{ insightId: 'a' }, { insightId: 'b' }]);
  expect(attributesOf('insight_cohortix_triggered')).toMatchObject([
    { id: 'WORDING', treatment: 'T1' },
  ]);
});

test.each([
  ['UnhandledBadRequest', () => service.refuse(404), ['ResponseCode.404', 'BadRequest']],
  ['UnhandledClientError', () => service.refuse(302), ['ResponseCode.302']],
  ['DeserializationError', () => service.answerNonsense(), ['ResponseCode.200', 'Success']],
  ['ClientNetworkError', () => simulatedPhone.network.goOffline(), ['NetworkError']],
])('three attempts end in %s', async (name, cause, counted) => {
  cause();
  expect(await ask()).toMatchObject({ name });

  const counters = metrics
    .list(ATTEMPT)
    .flatMap(({ metric }) => /^Request\.(.+)/.exec(metric)?.[1] ?? []);
  expect(counters).toEqual([...counted, ...counted, ...counted]);
});

test('a failure that passes is not noticed', async () => {
  service.breakOff(2);
  expect(await ask('SLEEP')).toHaveLength(1);
  expect(metrics.values('getInsightsWidgets', 'RetryAttempt')).toEqual([1, 1]);
});

test('an ill service is left in peace, and no log holds the token', async () => {
  service.refuse(503);
  expect(await ask()).toMatchObject({ name: 'UnhandledServiceError' });

  const counters = metrics.list(ATTEMPT).map(({ metric }) => metric);
  expect(counters).toEqual(
    expect.arrayContaining(['Request.ResponseCode.503', 'Request.ServiceError']),
  );
  expect(service.requests()).toHaveLength(1);
  const logged = log.messages().join('\n');
  expect(logged).toContain('failed at network client layer with requestID');
  expect(logged).not.toContain(service.requests()[0]?.headers.map);
});

test('a slow answer counts; a silent service is asked twice, and given up after 20 seconds', async () => {
  service.delay(9000);
  expect(await ask()).toHaveLength(3);
  const before = service.requests().length;

  service.silence();
  const onFailure = vi.fn<(error: unknown) => void>();
  void getInsightsWidgets().catch(onFailure);

  await vi.advanceTimersByTimeAsync(20_000);
  expect(onFailure).toHaveBeenCalledWith(expect.objectContaining({ name: 'TimeoutError' }));
  await vi.advanceTimersByTimeAsync(20_000);
  expect(service.requests()).toHaveLength(before + 2);
  expect(metrics.values('getInsightsWidgets', 'OverallTimeout')).toEqual([1]);
});

test('without a token nothing is sent', async () => {
  simulatedPhone.reset();
  await Authentication.invalidateTokenCache();
  expect(await ask()).toMatchObject({
    name: 'MapTokenError',
    message: expect.stringMatching(/^Failed to get access token with error /),
  });
  expect(service.requests()).toEqual([]);
});
