import { beforeEach, expect, test, vi } from 'vitest';

import { Authentication } from '#platform/authentication';
import { ANSWER_LIMIT_MS } from '#platform/utilities';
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

/** Gives the widgets, or the error when all retries are over. */
async function ask(widgetStrategy?: string) {
  const outcome = getInsightsWidgets({ widgetStrategy }).catch((error: unknown) => error);
  await vi.advanceTimersByTimeAsync(ANSWER_LIMIT_MS);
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
  ['UnhandledServiceError', 2, () => service.refuse(503), ['ResponseCode.503', 'ServiceError']],
  ['UnhandledBadRequest', 2, () => service.refuse(404), ['ResponseCode.404', 'BadRequest']],
  ['UnhandledClientError', 2, () => service.refuse(302), ['ResponseCode.302']],
  ['DeserializationError', 2, () => service.answerNonsense(), ['ResponseCode.200', 'Success']],
  ['ClientNetworkError', 1, () => simulatedPhone.network.goOffline(), ['NetworkError']],
])('%s comes after %i attempts', async (name, attempts, cause, counted) => {
  cause();
  expect(await ask()).toMatchObject({ name });

  const counters = metrics
    .list(ATTEMPT)
    .flatMap(({ metric }) => /^Request\.(.+)/.exec(metric)?.[1] ?? []);
  expect(counters).toEqual(Array(attempts).fill(counted).flat());
});

test('a failure that passes is not noticed', async () => {
  service.breakOff(1);
  expect(await ask('SLEEP')).toHaveLength(1);
  expect(metrics.values('getInsightsWidgets', 'RetryAttempt')).toEqual([1]);
});

test('no log holds the token', async () => {
  service.refuse(503);
  await ask();
  const logged = log.messages().join('\n');
  expect(logged).toContain('failed at network client layer with requestID');
  expect(logged).not.toContain(service.requests()[0]?.headers.map);
});

test('a slow answer counts, and what is slow is asked for once', async () => {
  service.delay(ANSWER_LIMIT_MS - 1000);
  expect(await ask()).toHaveLength(3);

  service.silence();
  expect(await ask()).toMatchObject({ name: 'TimeoutError' });
  await vi.advanceTimersByTimeAsync(ANSWER_LIMIT_MS);
  expect(service.requests()).toHaveLength(2);
  expect(metrics.values('getInsightsWidgets', 'PerCallTimeout')).toEqual([1]);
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
