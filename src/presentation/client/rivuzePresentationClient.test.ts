/*
 * Tests the client through its public functions: how it starts, what it sends, how it changes
 * stages and how it reports calls that go wrong. Before each test, the phone is reset and the
 * simulated service gets one widget for the top slot. The tests then make the service, the network
 * or the token misbehave, and compare the results or errors with the recorded calls and metrics.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';

import { Authentication } from '#platform/authentication';
import { HttpStatusError, TimeoutError } from '#platform/utilities';
import { readToken, simulatedPresentation } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

import {
  answerWith,
  callsOf,
  homepage,
  load,
  passMinutes,
  requestFor,
  resetPhone,
  service,
  startClient,
  TOP,
  widget,
} from './client.fixtures';
import {
  ClientNetworkError,
  getWidgetsForSlots,
  platformDependencies,
  rivuzePresentationClient as client,
  setZpcDependencies,
} from './index';

const { log, metrics } = simulatedPhone;
/**
 * Resolves to the error instead of rejecting, so a test can let time pass before it looks at the
 * failure.
 */
const failureOfAsking = () => getWidgetsForSlots(requestFor(['top'])).catch((error) => error);

beforeEach(async () => {
  await resetPhone();
  simulatedPresentation.place(TOP, [widget('one', 5)]);
});
afterEach(() => void vi.useRealTimers());

describe('initialisation', () => {
  test('a request before it gets nothing, and a warning', async () => {
    // The test needs an instance of the module on which `initialize` hasn't been called.
    const fresh = await launch(() => import('./index'));

    expect(await fresh.getWidgetsForSlots(requestFor(['top']))).toBeUndefined();
    expect(log.messages({ level: 'warn' })).toEqual([expect.stringContaining('Too early')]);
    // A request that comes too early counts as a success, although it returns nothing.
    expect(metrics.values('GetWidgetsForSlots', 'Success')).toEqual([1]);
  });

  test('a request during it waits for the stored cache', async () => {
    await startClient();
    await load();

    // This isn't awaited, so the load below starts while the client is still initialising. It must
    // find the stored widget, as the number of calls stays at one.
    void client.initialize([homepage]);

    expect(await load()).toEqual(['one']);
    expect(callsOf('placements')).toHaveLength(1);
  });

  test('when it fails, so does every request until the next one', async () => {
    const setting = 'presentationGammaEndpoint';
    const address = 'https://presentation.simulated.test/gamma';
    simulatedPhone.buildConfiguration.set(setting, undefined);
    void client.initialize([homepage]);
    // The setting is back before the load, so the error can only come from the initialisation that
    // failed.
    simulatedPhone.buildConfiguration.set(setting, address);

    expect(await load()).toEqual(['MissingBuildSettingError']);
    expect(metrics.values('getPlacements:awaitOnInitializePromise', 'SuccessRate')).toEqual([0]);

    await startClient();
    expect(await load()).toEqual(['one']);
    // The failed initialisation counts as 0, and the one that follows it as 1.
    expect(metrics.values('ZpcInitializationPromise', 'Success')).toEqual([0, 1]);
  });
});

test("asks with the person's token, the caller's context and every manifest's schemas", async () => {
  // The second manifest comes last and has the lower version of "Homepage", which must not replace
  // the 5 expected below.
  await client.initialize([homepage, { name: 'Old', schemaVersionMap: { Homepage: 3, Core: 8 } }]);
  // The slot is named twice here, but sent once.
  await load(requestFor(['top', 'top'], { customMetadata: { zone: 'Berlin' }, locale: 'de' }));

  const [call] = callsOf('placements');
  expect(readToken(call?.headers.map ?? '')?.personId).toBe('person-maya');
  expect(call?.headers['external-request-id']).toBeTruthy();
  expect(JSON.parse(call?.body ?? '')).toEqual({
    pageSlotMappings: { Page: ['top'] },
    requestContext: {
      supportedSchemas: { Homepage: 5, Core: 8 },
      customMetadata: { zone: 'Berlin' },
      customMetadataList: [],
      locale: 'de',
    },
  });
});

test('another stage is asked anew, and the local one without a token', async () => {
  await startClient();
  await load();

  client.overrideStage('local');
  await startClient();
  expect(await load()).toEqual(['one']);
  client.resetClient();
  await load();

  // Each stage change leads to a new call, so three loads make three calls, and a widget cached
  // for one stage isn't used for another. Splitting an address at its slashes gives the scheme, an
  // empty part, the host and then the stage, which is why the index is 3.
  const calls = callsOf('placements');
  expect(calls.map(({ url }) => url.split('/')[3])).toEqual(['gamma', 'local', 'gamma']);
  expect(calls[1]?.headers).toMatchObject({ alias: 'local_user' });
  expect(calls[1]?.headers).not.toHaveProperty('map');
});

describe('a call that goes wrong', () => {
  beforeEach(async () => {
    await startClient();
    // Metrics from the start would otherwise mix with those of the failing call.
    metrics.clear();
  });

  test('offline, it is a network error of the client', async () => {
    simulatedPhone.network.goOffline();

    expect(await failureOfAsking()).toBeInstanceOf(ClientNetworkError);
    expect(metrics.values('ZpxFetchErrorNetworkUnreachable', 'Count')).toEqual([1]);
    // Being offline counts as a failed retrieval, unlike the lost answer in the next test.
    expect(metrics.values('GetWidgetsForSlots', 'Success')).toEqual([0]);
  });

  test("a broken connection online stays what it is, and isn't the retrieval's failure", async () => {
    service.loseAnswer();

    expect(await failureOfAsking()).toHaveProperty('name', 'FetchNetworkError');
    expect(metrics.values('ZpxFetchErrorNetworkUnreachable', 'Count')).toEqual([0]);
    // No success value is recorded at all here, neither 0 nor 1, while the latency still is.
    expect(metrics.values('GetWidgetsForSlots', 'Success')).toEqual([]);
    expect(metrics.values('GetWidgetsForSlots', 'Latency')).toHaveLength(1);
  });

  test('a refusal that lasts is told, and one that passes costs nothing', async () => {
    service.refuse(503);
    expect(await failureOfAsking()).toBeInstanceOf(HttpStatusError);

    service.refuse(503, 1);
    expect(await load()).toEqual(['one']);
    // The refusal that passes is retried within one measured call, so it leaves a single 1 after
    // the 0 of the lasting refusal.
    expect(metrics.values('ZpcGetPlacements', 'Success')).toEqual([0, 1]);
  });

  test('silence costs the time limit', async () => {
    service.silence();
    // The request isn't awaited yet, as it can only fail once the half minute below has passed.
    const failure = failureOfAsking();
    await passMinutes(0.5);

    expect(await failure).toBeInstanceOf(TimeoutError);
  });

  test("a refused token isn't sent again", async () => {
    // This is the token that the first load will send, kept for the comparison below.
    const refused = await Authentication.getAccessToken();
    service.refuse(403, 1);
    await load();
    await load();

    const sentRefused = callsOf('placements').map(({ headers }) => headers.map === refused);
    // There are just two calls, one for each load: the first used the refused token and the second
    // a different one.
    expect(sentRefused).toEqual([true, false]);
  });

  test.each([
    ['no JSON', () => service.answerNonsense()],
    ['a list', () => answerWith([])],
    ['null', () => answerWith(null)],
    ['placements that are no list', () => answerWith({ placements: 'none' })],
  ])('an answer of %s is a named error', async (_, misbehave) => {
    misbehave();
    expect(await load()).toEqual(['MalformedAnswerError']);
  });

  // A missing list is accepted, unlike a `placements` value of the wrong type.
  test('an answer without placements is an empty list', async () => {
    answerWith({});
    expect(await getWidgetsForSlots(requestFor(['top']))).toEqual([]);
  });

  test('an empty token is asked for twice, and nothing is sent', async () => {
    const getAccessToken = vi.fn(async () => '');
    setZpcDependencies({ ...platformDependencies, authentication: { getAccessToken } });
    const failure = failureOfAsking();
    // The time that passes here leaves room for the second attempt at getting a token.
    await passMinutes(0.1);

    expect(await failure).toMatchObject({
      name: 'MapTokenError',
      message: expect.stringMatching(/^Failed to get access token with error: .*was empty/),
    });
    expect(getAccessToken).toHaveBeenCalledTimes(2);
    expect(metrics.values('ZpcGetAccessToken', 'Retry1')).toEqual([1]);
    // The empty token stops the request before it reaches the service.
    expect(callsOf('placements')).toEqual([]);
  });
});
