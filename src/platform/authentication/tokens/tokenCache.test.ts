import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';

import { ONE_MINUTE_MS, TimeoutError } from '#platform/utilities';
import { readToken } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { hasSettled } from '#simulator/testing';

import { AccountAuthentication } from '../AccountAuthentication';
import { Authentication } from '../Authentication';
import { registerAuthErrorHandlerListener } from '../errors/authErrorListeners';
import { initAuthErrorHandlerListener } from '../errors/initAuthErrorHandlerListener';
import { personOf, signInHousehold } from '../household.fixtures';

const { analytics, authentication, metrics, steps } = simulatedPhone;

beforeEach(signInHousehold);

function listenToErrors() {
  const types: string[] = [];
  onTestFinished(registerAuthErrorHandlerListener(({ type }) => types.push(type)));
  return types;
}

test.each([
  ['person', Authentication.getAccessToken, 'AccessTokenRefresh'],
  ['account', AccountAuthentication.getAccountAccessToken, 'AccountAccessTokenRefresh'],
  ['login', AccountAuthentication.getQsnKvtAccessToken, 'QsnKvtAccessTokenRefresh'],
])('the %s token is kept for half an hour, or until invalidated', async (kind, get, method) => {
  vi.useFakeTimers();
  const first = await get();
  expect(readToken(first)?.kind).toBe(kind);

  await vi.advanceTimersByTimeAsync(29 * ONE_MINUTE_MS);
  expect(await get()).toBe(first);

  await vi.advanceTimersByTimeAsync(2 * ONE_MINUTE_MS);
  const second = await get();
  expect(second).not.toBe(first);

  await Authentication.invalidateTokenCache();
  expect(await get()).not.toBe(second);
  expect(metrics.values(`Authentication.${method}`, 'Count')).toEqual([1, 0, 1, 1]);
});

test('a burst of requests fetches one token', async () => {
  const tokens = await Promise.all(Array.from({ length: 50 }, Authentication.getAccessToken));

  expect(new Set(tokens).size).toBe(1);
});

test('a token asked for before a change of person is not kept for the next', async () => {
  const slow = steps.stopAfter('Authentication.getAccessToken');
  const askedByMaya = Authentication.getAccessToken();
  await slow.reached;

  await Authentication.setCurrentPersonId('person-theo');
  slow.goOn();

  expect(await personOf(askedByMaya)).toBe('person-maya');
  expect(await personOf(Authentication.getAccessToken())).toBe('person-theo');
});

test('nor is one that was fetched while the phone made the change', async () => {
  const change = steps.stopBefore('Authentication.setCurrentPersonId');
  const changed = Authentication.setCurrentPersonId('person-theo');
  await change.reached;
  const askedMeanwhile = Authentication.getAccessToken();
  expect(await hasSettled(askedMeanwhile)).toBe(false);

  change.goOn();
  await Promise.all([changed, askedMeanwhile]);

  expect(await personOf(Authentication.getAccessToken())).toBe('person-theo');
});

test("a given person's token leaves the current person's alone", async () => {
  expect(await personOf(Authentication.getAccessTokenForPerson('person-theo'))).toBe('person-theo');
  expect(await personOf(Authentication.getAccessToken())).toBe('person-maya');
});

test('a failure is reported and thrown, and the next request tries again', async () => {
  const reported = listenToErrors();
  authentication.signIn('new');

  await expect(Authentication.getAccessToken()).rejects.toMatchObject({ code: 'PERSON_NOT_FOUND' });
  expect(reported).toEqual(['PERSON_NOT_FOUND']);
  await vi.waitFor(() =>
    expect(analytics.events('auth_cache_token').at(-1)?.attributes).toMatchObject({
      tokenType: 'MAP_ACCESS',
      errorCode: 'PERSON_NOT_FOUND',
    }),
  );

  authentication.signIn('jonas');
  expect(await personOf(Authentication.getAccessToken())).toBe('person-jonas');
});

test('a fetch that never ends holds up requests only until its time limit', async () => {
  vi.useFakeTimers();
  steps.silence('Authentication.getAccessToken');
  const outcome = Authentication.getAccessToken().catch((error: unknown) => error);
  await vi.advanceTimersByTimeAsync(ONE_MINUTE_MS);
  steps.recover('Authentication.getAccessToken');

  expect(await outcome).toBeInstanceOf(TimeoutError);
  expect(await personOf(Authentication.getAccessToken())).toBe('person-maya');
});

test('a session that the service ends is reported once, and its tokens are gone', async () => {
  initAuthErrorHandlerListener();
  initAuthErrorHandlerListener();
  const reported = listenToErrors();
  await Authentication.getAccessToken();

  authentication.endSession();

  expect(reported).toEqual(['USER_HAS_LOGGED_OUT']);
  await expect(Authentication.getAccessToken()).rejects.toThrow('USER_HAS_LOGGED_OUT');
});
