import { describe, expect, test, vi } from 'vitest';

import { NativeAuthentication, onAuthenticationError } from '#native';
import { readToken } from '#simulator/cloud';

import { simulatedPhone } from '../simulatedPhone';

const { authentication, network } = simulatedPhone;

describe('the sign-in page', () => {
  test('signs in the account that is chosen', async () => {
    const result = NativeAuthentication.logIn();
    expect(authentication.isSignInPageOpen()).toBe(true);

    authentication.answerSignIn({ accountId: 'jonas' });

    expect(await result).toEqual({ directedId: await NativeAuthentication.getDirectedId() });
    expect(authentication.isSignInPageOpen()).toBe(false);
    expect(authentication.signedInAccount()?.id).toBe('jonas');
  });

  test.each([
    ['cancel', 'USER_CANCELLED'],
    ['fail', 'UNKNOWN_ERROR'],
    [{ accountId: 'nobody' }, 'UNKNOWN_ERROR'],
  ] as const)('answered with %j, fails with %s', async (answer, code) => {
    authentication.answerAutomatically(answer);

    await expect(NativeAuthentication.logIn()).rejects.toMatchObject({ code });
    expect(await NativeAuthentication.isLoggedIn?.()).toBe(false);
  });

  test('needs the network to open and to finish', async () => {
    const opened = NativeAuthentication.logIn();
    network.goOffline();
    authentication.answerSignIn({ accountId: 'maya' });

    await expect(opened).rejects.toMatchObject({ code: 'NETWORK_ERROR' });
    await expect(NativeAuthentication.logIn()).rejects.toMatchObject({ code: 'NETWORK_ERROR' });
  });

  test('closes with a kill', () => {
    void NativeAuthentication.logIn();

    simulatedPhone.kill();

    expect(authentication.isSignInPageOpen()).toBe(false);
  });
});

test('tokens name their account and person, and last an hour', async () => {
  vi.useFakeTimers();
  simulatedPhone.reset({ signedIn: true });
  const claims = { accountId: 'maya', expiresAt: Date.now() + 3_600_000 };

  const tokens = await Promise.all([
    NativeAuthentication.getAccessToken(),
    NativeAuthentication.getAccountAccessToken(),
    NativeAuthentication.getQsnKvtAccessToken(),
  ]);

  expect(tokens.map(readToken)).toEqual([
    { ...claims, kind: 'person', personId: 'person-maya' },
    { ...claims, kind: 'account' },
    { ...claims, kind: 'login' },
  ]);
});

test('the current person is one of the account, and goes with the session', async () => {
  authentication.signIn('maya');

  await NativeAuthentication.setCurrentPersonId('person-maya');
  await expect(NativeAuthentication.setCurrentPersonId('person-jonas')).rejects.toMatchObject({
    code: 'PERSON_NOT_FOUND',
  });
  expect(await NativeAuthentication.getCurrentPersonId()).toBe('person-maya');

  await NativeAuthentication.logOut();
  expect(await NativeAuthentication.getCurrentPersonId()).toBeNull();
});

test.each([
  ['NOT_LOGGED_IN', () => {}],
  ['PERSON_NOT_FOUND', () => authentication.signIn('new')],
])('there is no access token when %s', async (code, prepare) => {
  prepare();

  await expect(NativeAuthentication.getAccessToken()).rejects.toMatchObject({ code });
});

test('a session that the service ends is reported, and gives no more tokens', async () => {
  authentication.signIn();
  const listener = vi.fn<() => void>();
  onAuthenticationError(listener);

  authentication.endSession();

  const ended = { code: 'USER_HAS_LOGGED_OUT' };
  expect(listener).toHaveBeenCalledExactlyOnceWith(ended);
  await expect(NativeAuthentication.getAccountAccessToken()).rejects.toMatchObject(ended);
  expect(await NativeAuthentication.isLoggedIn?.()).toBe(false);
});
