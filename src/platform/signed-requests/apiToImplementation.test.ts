/*
 * Sends requests through `apiToImplementation` to simulated services, and checks what reaches the
 * service and what the caller gets back. Most calls are signed with credentials from an identity
 * pool, while those to the partner service carry a person's token. The tests cause trouble first,
 * such as lost answers, a wrong clock or a change of person, and then compare the error, the
 * number of requests and the retry metric. Phone, people and services are shared state, so each
 * test starts from a reset phone with a person signed in.
 */
import * as v from 'valibot';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';

import { IdenzaAuthentication, nativeFetch } from '#native';
import { Authentication, PersonChangedError } from '#platform/authentication';
import { buildSettings, ONE_HOUR_MS } from '#platform/utilities';
import { readToken, setSigningClockAhead, simulatedCloud } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { hasSettled } from '#simulator/testing';

import {
  apiToImplementation,
  BuildRequestError,
  FetchNetworkError,
  FetchUnknownError,
  GetAccessTokenError,
  GetQsnIdenzaCredentialsError,
  networkDebugConfiguration,
  requestMethods,
  ResponseNotOkError,
  ResponseParseError,
  signRequest,
} from './index';

const { identityPool, network, steps } = simulatedPhone;
const service = simulatedCloud.service('mediaMetadata');

const PATH = '/v1/iam/batch-get/assets';
const host = () => buildSettings.get('mediaMetadataHost');
/**
 * Passed as a function, so that the settings are read when a call needs them, and not when the
 * operation is defined.
 */
const pool = () => ({
  id: buildSettings.get('mediaMetadataPoolId'),
  region: buildSettings.get('mediaMetadataPoolRegion'),
});

const description = {
  method: requestMethods.POST,
  name: 'lookUp',
  path: PATH,
  // The body has letters outside ASCII, so a signature over characters instead of UTF-8 bytes
  // would not match: "größe" has 5 characters but 7 bytes.
  onArgs: (query: string = '') => ({ path: query, body: '{"assetIds":["größe"]}' }),
  answer: v.object({ failures: v.array(v.object({ assetId: v.string() })) }),
};
/**
 * The first argument of the resulting function is the caller's id, which appears in metrics and
 * errors. Only the arguments after it reach `onArgs`.
 */
const lookUp = apiToImplementation(description, host, 'Test', pool);

/** This service accepts persons' tokens. */
const partners = simulatedCloud.service('partnerAuthorization');
const partnersAddress = () => buildSettings.get('partnerAuthorizationEndpoint');
const listPartners = {
  method: requestMethods.GET,
  name: 'listPartners',
  path: '/v1/auth/partners',
  onArgs: (personId?: string) => ({ personId }),
  answer: v.unknown(),
};
/**
 * Lists the person in the token of each request, in the order in which the requests arrived.
 */
const partnersAskedBy = () =>
  partners.requests().map(({ headers }) => readToken(headers.map ?? '')?.personId);

const ANSWER = { failures: [{ assetId: 'größe' }] };

/**
 * The metric has one value per attempt, counted from 0, so [0, 1] means a first attempt and one
 * repeat. It's kept for the operation, and also for operation and caller, as in "lookUp.page".
 */
const retries = (method = 'lookUp') => simulatedPhone.metrics.values(method, 'Retry');

/** Waits for all attempts, and answers the result or the failure. */
async function outcomeOf(call: () => Promise<unknown>) {
  // The clock has to be replaced before the call starts, or the call's timers would run in real
  // time.
  vi.useFakeTimers();
  // A failure becomes an ordinary value, so that waiting ends for both outcomes and no rejection
  // stays unhandled.
  const outcome = call().catch((error: unknown) => error);
  // The signer loads in real time, so the clock is moved repeatedly.
  await vi.waitUntil(
    async () => {
      await vi.advanceTimersByTimeAsync(5000);
      return hasSettled(outcome);
    },
    { interval: 1 },
  );
  return outcome;
}

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  // The token cache needs its own clearing, because a token from an earlier test could otherwise
  // be used again.
  await Authentication.invalidateTokenCache();
});

afterEach(() => networkDebugConfiguration.clear());

// The queries cover what is easily changed when a query is put in order for signing: a repeated
// name with unsorted values, an encoded space, "=" within a value and a name without a value.
test.each(['', '?b=2&a=x%20y&a=1', '?token=a==&flag'])(
  'signs a request with "%s"',
  async (query) => {
    expect(await lookUp('page', query)).toEqual(ANSWER);

    const [logged] = simulatedPhone.log.messages({ tag: 'Test' });
    expect(logged).toMatch(/^Successfully called lookUp, status: 200, requestId: \w+\.$/);
    // This looks at the messages under every tag, because neither tokens nor secrets may get into
    // the log.
    expect(simulatedPhone.log.messages().join()).not.toMatch(/simulated-(token|secret)/);
  },
);

test('makes a signature that holds for its own body alone', async () => {
  const { id, region } = pool();
  const credentials = await IdenzaAuthentication.getQsnIdenzaCredentials(id, region);
  const request = { method: 'POST', host: host(), path: PATH, headers: {} };
  const body = '{"assetIds":["a"]}';
  const headers = await signRequest({ ...request, body }, { credentials, region });
  const send = async (init: RequestInit) =>
    (await nativeFetch(`https://${host()}${PATH}`, { method: 'POST', ...init })).status;

  expect(await send({ headers, body })).toBe(200);
  expect(await send({ headers, body: '{"assetIds":["b"]}' })).toBe(403);
  expect(await send({ body })).toBe(403);

  // With `isBodyUnread`, the signature doesn't cover the body. The request is signed without one
  // here, and is still accepted when a body is sent with it.
  const unread = await signRequest(request, { credentials, region, isBodyUnread: true });
  expect(await send({ headers: unread, body })).toBe(200);
});

test('hands the answer to onSuccess, and a failure to onFailure', async () => {
  const call = apiToImplementation(
    {
      ...description,
      // `onSuccess` gets the answer, followed by the call's arguments without the caller's id. Its
      // result replaces the answer: one failure and the query "?a=1" give "1?a=1".
      onSuccess: ({ failures }, query) => `${failures.length}${query}`,
      onFailure(cause) {
        throw new RangeError('No page', { cause });
      },
    },
    host(),
    'Test',
    pool(),
  );
  expect(await call('page', '?a=1')).toBe('1?a=1');
  service.refuse(404);
  await expect(call('page')).rejects.toMatchObject({ message: 'No page', cause: { status: 404 } });
});

test('leaves an answer that nobody reads alone, and takes a host as an address', async () => {
  // Without a schema the body isn't read. With one, the same nonsense would end in a
  // `ResponseParseError`.
  const { answer: _, ...unread } = description;
  const call = apiToImplementation(unread, () => `https://${host()}/`, 'Test', pool);
  service.answerNonsense();
  expect(await call('page')).toBeUndefined();
  expect(service.requests()[0]?.url).toBe(`https://${host()}${PATH}`);
});

test("sends a call's own headers, and tells those of its answer", async () => {
  const onHeaders = vi.fn<(headers: Headers) => void>();
  const onArgs = (page: string) => ({ headers: { page }, body: '{"assetIds":["a"]}' });
  await apiToImplementation({ ...description, onArgs, onHeaders }, host, 'Test', pool)('page', '2');

  expect(service.requests()[0]?.headers.page).toBe('2');
  expect(onHeaders.mock.calls[0]?.[0].get('x-qelt-RequestId')).toMatch(/\w/);
});

test('waits for an answer as long as the operation says', async () => {
  service.silence();
  const startedAt = Date.now();
  // This test runs in real time, so the upper bound below is far above the limit of 10 ms, to
  // leave room for signing.
  const call = apiToImplementation(
    { ...description, getTimeLimitMs: () => 10 },
    host,
    'Test',
    pool,
  );
  await expect(call('page')).rejects.toBeInstanceOf(FetchUnknownError);
  expect(Date.now() - startedAt).toBeLessThan(5000);
});

test('on a network that breaks each request after a while, repeats take no longer', async () => {
  vi.useFakeTimers();
  const startedAt = Date.now();
  // The first attempt breaks off after 20 seconds, and the second is cut short by the limit that
  // all attempts share. Three full attempts would take 60 seconds. The clock moves in steps of 5
  // seconds, so the end may be noticed a little late.
  service.delay(20_000);
  service.breakOff();
  expect(await outcomeOf(() => lookUp('page'))).toBeInstanceOf(FetchUnknownError);
  expect(Date.now() - startedAt).toBeLessThanOrEqual(35_000);
  expect(retries()).toEqual([0, 1]);
});

test("carries the person's token where there is no pool", async () => {
  const call = apiToImplementation(description, host, 'Test');
  // Only the token that was sent matters here, so the outcome of the call is ignored.
  await call('page').catch(() => {});
  expect(readToken(service.requests()[0]?.headers.map ?? '')?.personId).toBe('person-maya');

  simulatedPhone.reset();
  // After the reset nobody is signed in, but a cached token could still let the call succeed.
  await Authentication.invalidateTokenCache();
  await expect(call('page')).rejects.toBeInstanceOf(GetAccessTokenError);
});

test('says what its body is, and nothing of one that it lacks', async () => {
  for (const body of ['{}', undefined]) {
    const call = apiToImplementation(
      { ...description, onArgs: () => ({ body }) },
      host,
      'Test',
      pool,
    );
    await call('page').catch(() => {});
  }
  expect(service.requests().map(({ headers }) => headers['content-type'])).toEqual([
    'application/json',
    undefined,
  ]);
});

test('a refused token is replaced once, also for what must not happen twice', async () => {
  const call = apiToImplementation({ ...listPartners, attempts: 1 }, partnersAddress, 'Test');
  partners.refuse(403);
  await expect(call('page')).rejects.toMatchObject({ status: 403 });
  // The first token is refused before anything is done, so a second request with a new token
  // doesn't count against `attempts: 1`. If that is refused too, the caller gets the 403.
  expect(partners.requests()).toHaveLength(2);
  expect(new Set(partners.requests().map(({ headers }) => headers.map)).size).toBe(2);
});

describe('when its person leaves, a call', () => {
  const EXCHANGE = 'partner-authorization.simulated.test/v1/auth/partners';
  const onSuccess = vi.fn<(answer: unknown) => void>();
  const onFailure = vi.fn<(error: unknown) => never>();

  /** Sends two requests, one after the other, as a page may do. */
  async function sendTwice(personId?: string) {
    const operation = { ...listPartners, onSuccess, onFailure };
    const send = apiToImplementation(operation, partnersAddress, 'Test');
    // The second request starts only after the first has its answer, so a change of person can
    // fall between the two.
    await send('first', personId);
    await send('second', personId);
  }

  async function changePersonAt(stop: ReturnType<typeof steps.stopBefore>, personId: string) {
    await stop.reached;
    // The change may fail, as it does for person-jonas, who isn't added here. The current person
    // then stays, and the test goes on.
    await Authentication.setCurrentPersonId(personId).catch(() => {});
    stop.goOn();
  }

  beforeEach(() => {
    vi.clearAllMocks();
    addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  });

  // The number is how many requests went out before the change: none while the token is awaited,
  // one when the first answer has just arrived, and one when a lost answer is about to be followed
  // by a repeat.
  test.each([
    ['whose token comes late', 0, () => steps.stopBefore('Authentication.getAccessToken')],
    ['that a second one follows', 1, () => steps.stopAfter(EXCHANGE)],
    [
      'that needs a second attempt',
      1,
      () => {
        partners.loseAnswer(1);
        return steps.stopBefore('Network.getStatus');
      },
    ],
  ])('%s ends, and nobody hears of it', async (_, sent, hold) => {
    // The stop must be in place before the call starts, or the call could run past it.
    const stop = hold();
    const outcome = outcomeOf(sendTwice);
    await changePersonAt(stop, 'person-theo');

    expect(await outcome).toBeInstanceOf(PersonChangedError);
    expect(partnersAskedBy()).toEqual(Array(sent).fill('person-maya'));
    // The handlers belong to a page of the person who left, so neither may run, not even
    // `onFailure` for the `PersonChangedError`.
    expect(onSuccess).not.toHaveBeenCalled();
    expect(onFailure).not.toHaveBeenCalled();
  });

  // In the first case the person does change, but both requests name person-maya and keep using
  // her token. In the second the change fails, so the check finds the same person.
  test.each([
    ['it names them', 'person-maya', 'person-theo'],
    ['they stay after all', undefined, 'person-jonas'],
  ])('goes on if %s', async (_, named, next) => {
    const stop = steps.stopBefore(EXCHANGE);
    const outcome = sendTwice(named);
    await changePersonAt(stop, next);

    await outcome;
    expect(partnersAskedBy()).toEqual(['person-maya', 'person-maya']);
  });
});

test('carries an API key, and the token of the person whom a waiting call names', async () => {
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  const operation = { ...listPartners, getApiKey: () => 'key-of-this-build' };
  const call = apiToImplementation(operation, partnersAddress, 'Test');
  // person-maya is current throughout. The named person's token is used without a switch, and the
  // call without a name falls back to the current person.
  for (const personId of ['person-theo', undefined]) await call('page', personId);

  expect(partnersAskedBy()).toEqual(['person-theo', 'person-maya']);
  const keys = partners.requests().map(({ headers }) => headers['x-api-key']);
  expect(keys).toEqual(Array(2).fill('key-of-this-build'));
});

describe('what must not happen twice', () => {
  const sendOnce = apiToImplementation({ ...description, attempts: 1 }, host, 'Test', pool);

  test('is sent once', async () => {
    // The service got the request and only its answer was lost, so the work may be done. A repeat
    // could do it twice.
    service.loseAnswer(1);
    expect(await outcomeOf(() => sendOnce('page'))).toBeInstanceOf(FetchUnknownError);
    expect(service.requests()).toHaveLength(1);
  });

  test('has further attempts while nothing has happened', async () => {
    // This failure comes while credentials are fetched, before any request is sent, so another
    // attempt can't repeat the work.
    identityPool.failNextWith('MAP_IOS_ERROR-1');
    expect(await outcomeOf(() => sendOnce('page'))).toEqual(ANSWER);

    // The requests are refused because of the phone's clock, which is corrected at the end.
    for (const ahead of [ONE_HOUR_MS, 0]) {
      // In the first round the clock is an hour ahead and the signature is refused. In the second
      // the clock is right, but the correction learned before is now wrong, so the request is
      // refused and corrected again.
      setSigningClockAhead(ahead);
      expect(await outcomeOf(() => sendOnce('page'))).toEqual(ANSWER);
    }
  });
});

test.each([
  ['a lost answer', () => service.loseAnswer(1)],
  ['a 503', () => service.refuse(503, 1)],
  ['the passing failure of iOS', () => identityPool.failNextWith('MAP_IOS_ERROR-1')],
])('gets over %s', async (_, causeTrouble) => {
  causeTrouble();
  expect(await outcomeOf(() => lookUp('page'))).toEqual(ANSWER);
  expect([retries(), retries('lookUp.page')]).toEqual([
    [0, 1],
    [0, 1],
  ]);
});

// The last column is the number of attempts. Lost answers and a 503 may pass, so they use up all
// three. Silence takes the whole time limit in its first attempt, and the others aren't repeated
// because another try would meet the same obstacle.
test.each([
  ['lost answers', () => service.loseAnswer(), FetchUnknownError, 3],
  ['silence', () => service.silence(), FetchUnknownError, 1],
  ['a 503', () => service.refuse(503), ResponseNotOkError, 3],
  ['a plain 403', () => service.refuse(403), ResponseNotOkError, 1],
  ['nonsense', () => service.answerNonsense(), ResponseParseError, 1],
  ['no credentials', () => identityPool.failNextWith('DENIED'), GetQsnIdenzaCredentialsError, 1],
  ['no network', () => network.goOffline(), FetchNetworkError, 1],
  [
    'a missing setting',
    () => simulatedPhone.buildConfiguration.set('mediaMetadataHost', undefined),
    BuildRequestError,
    1,
  ],
])('names %s', async (_, causeTrouble, Failure, attempts) => {
  causeTrouble();
  expect(await outcomeOf(() => lookUp('page'))).toBeInstanceOf(Failure);
  expect(retries()).toHaveLength(attempts);
});

test('names operation and caller when the network goes under a request', async () => {
  // Holding the request just before it's sent lets the network fail after the call has begun,
  // unlike the case above, where the phone is offline from the start.
  const stop = steps.stopBefore(host() + PATH);
  const call = lookUp('page');
  await stop.reached;
  network.goOffline();
  await expect(call).rejects.toThrow('NETWORK_UNREACHABLE:lookUp:page');
});

describe("the phone's clock", () => {
  test('is corrected once for all calls, and again when it has been put right', async () => {
    setSigningClockAhead(ONE_HOUR_MS);
    await Promise.all([lookUp('one'), lookUp('two')]);
    await lookUp('later');
    setSigningClockAhead(0);
    await lookUp('right');

    const byCaller = ['one', 'two', 'later', 'right'].map((id) => retries(`lookUp.${id}`));
    // The first two calls are each refused once and repeated. "later" already uses the stored
    // correction and needs one attempt. "right" is refused because that correction no longer fits
    // the clock, and is repeated with a new one.
    expect(byCaller).toEqual([[0, 1], [0, 1], [0], [0, 1]]);
  });

  test('is not corrected by a second attempt', async () => {
    setSigningClockAhead(ONE_HOUR_MS);
    // The lost answer uses up the first attempt. The second is refused for its wrong time, and
    // that 403 goes to the caller although a third attempt would be left.
    service.loseAnswer(1);
    await expect(lookUp('page')).rejects.toMatchObject({ status: 403 });
    expect(retries()).toEqual([0, 1]);
  });
});

describe('an injected fault', () => {
  test('fails a call that was made all the same, in a debug build only', async () => {
    networkDebugConfiguration.set('lookUp', { errorRate: 1 });
    await expect(lookUp('page')).rejects.toThrow('Injected Failure');
    // The request is sent although the call fails, so the service may have done the work, as with
    // a real lost answer.
    expect(service.requests()).toHaveLength(1);

    // The configured fault is still set at this point, but a store build ignores it.
    simulatedPhone.build.setType('store');
    expect(await lookUp('page')).toEqual(ANSWER);
  });

  test('holds an answer back, counted from the start of the call', async () => {
    vi.useFakeTimers();
    networkDebugConfiguration.set('lookUp', { latencyMs: 2000 });
    const stop = steps.stopAfter(host() + PATH);
    const onAnswer = vi.fn<() => void>();
    void lookUp('page').then(onAnswer);
    await stop.reached;
    await vi.advanceTimersByTimeAsync(300);
    stop.goOn();

    // The answer itself is there after 300 ms. Another 1699 ms make 1999, one short of the
    // configured 2000, so the caller must still be waiting. If the delay began with the answer, it
    // would end only at 2300.
    await vi.advanceTimersByTimeAsync(1699);
    expect(onAnswer).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(1);
    expect(onAnswer).toHaveBeenCalled();
  });
});
