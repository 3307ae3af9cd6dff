import * as v from 'valibot';
import { describe, expect, test, vi } from 'vitest';

import { readToken } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { unpromised } from '#simulator/promises';
import { hasSettled, killAtEveryStep, launch } from '#simulator/testing';

const { authentication, network, steps, storage } = simulatedPhone;

/** Starts the session with a domain that deletes its "band" at a sign-out. */
async function start({ installsDeregistration = true, deregisterBand = async () => {} } = {}) {
  const [face, store, lifecycle, { KeyValueStore }] = await launch(() =>
    Promise.all([
      import('#platform/authentication'),
      import('#core/store'),
      import('#core/lifecycle'),
      import('#native'),
    ]),
  );
  face.initAuthErrorHandlerListener();
  const happened: string[] = [];
  const note = (event: string) => () => void happened.push(event);

  store.initializeStatumFromManifests({ common: store.commonManifestStore });
  store.dispatch(store.commonInit());
  lifecycle.initializeLifecycleManager([
    {
      name: 'Band',
      pages: {},
      debugPages: {},
      lifecycleHandler: {
        onAccountAuthenticated: note('authenticated'),
        async onLogout() {
          store.dispatch(store.commonAuthSetLoggedOut());
          await KeyValueStore.removeItem('band');
          happened.push('forgotten');
        },
      },
    },
  ]);

  face.subscribeToPersonChange(note('person changed'));
  face.LogoutListener.registerLogoutListener(note('signing out'));
  face.LogoutListener.registerLastRound(async () => happened.push('sent what waits'));
  face.LogoutListener.registerLogoutFailureListener(note('sign-out failed'));
  face.registerAuthErrorHandlerListener(({ type }) => happened.push(type));
  if (installsDeregistration) {
    face.installBandDeregistration(async () => {
      if (!network.isOnline()) throw new Error('No network');
      await deregisterBand();
      happened.push('deregistered');
    });
  }
  if (await face.Authentication.isLoggedIn()) await face.Authentication.resumeSession();
  else await face.Authentication.finishLogOut();

  return {
    ...face.Authentication,
    happened,
    store,
    state: () => store.getState().common?.authentication,
    logInAs(accountId: string) {
      authentication.answerAutomatically({ accountId });
      return face.Authentication.logIn();
    },
  };
}

function startAsMaya(options?: Parameters<typeof start>[0]) {
  authentication.signIn('maya');
  storage.set('band', "Maya's");
  return start(options);
}

describe('signing in', () => {
  test('opens one page for two presses, and tells store, listeners and domains', async () => {
    const session = await start();
    expect(await session.hasUserSignedInBefore()).toBe(false);

    const presses = Promise.all([session.logIn(), session.logIn()]);
    expect(session.state()?.logInStatus).toBe('IS_LOGGING_IN');
    authentication.answerSignIn({ accountId: 'maya' });
    await presses;

    expect(steps.list().filter((step) => step === 'Authentication.logIn')).toHaveLength(1);
    expect(session.state()?.logInStatus).toBe('LOGGED_IN');
    expect(session.happened).toEqual(['person changed', 'authenticated']);
    expect(await session.hasUserSignedInBefore()).toBe(true);
  });

  test.each([
    ['USER_CANCELLED', () => authentication.answerAutomatically('cancel')],
    ['NETWORK_ERROR', () => network.goOffline()],
    ['UNKNOWN_ERROR', () => steps.refuse('Authentication.logIn', 1)],
  ])('that fails as %s says so in the store, and can be tried again', async (type, prepare) => {
    const session = await start();
    prepare();

    await expect(session.logIn()).rejects.toHaveProperty('code');
    expect(session.state()).toMatchObject({
      logInStatus: 'LOG_IN_ERROR',
      logInError: { message: type },
    });
    expect(session.happened).toEqual([]);

    network.goOnline();
    await session.logInAs('maya');
    expect(session.state()?.logInStatus).toBe('LOGGED_IN');
  });
});

test('a phone with the promised functions alone knows an account that signs in again', async () => {
  unpromised.set('left out');
  const session = await startAsMaya();
  expect(await session.isLoggedIn()).toBe(true);
  authentication.endSession();
  expect(await session.isLoggedIn()).toBe(false);

  await session.logInAs('maya');
  expect(session.happened).not.toContain('forgotten');
  expect(storage.get('band')).toBe("Maya's");
  await session.logOut();
  expect(await session.isLoggedIn()).toBe(false);
});

describe('signing out', () => {
  test('sends what waits before it lets the band go, and leaves neither tokens nor anything in the domains', async () => {
    const session = await startAsMaya();
    await session.getAccessToken();

    await Promise.all([session.logOut(), session.logOut()]);

    expect(session.happened).toEqual([
      'signing out',
      // A waiting workout may need the band's serial number, so it is sent first.
      'sent what waits',
      'deregistered',
      'person changed',
      'forgotten',
    ]);
    expect(session.state()?.logInStatus).toBe('LOGGED_OUT');
    await expect(session.getAccessToken()).rejects.toMatchObject({ code: 'NOT_LOGGED_IN' });

    await session.logInAs('jonas');
    expect(session.happened.filter((event) => event === 'forgotten')).toHaveLength(1);
  });

  test.each([
    ['offline', () => network.goOffline()],
    ['refused by the phone', () => steps.refuse('Authentication.logOut', 1)],
  ])('%s leaves the account signed in as it was, and works later', async (_name, prepare) => {
    const session = await startAsMaya();
    session.store.dispatch(session.store.commonAuthSetFeatureStage('Alpha'));
    const token = await session.getAccessToken();
    prepare();

    await expect(session.logOut()).rejects.toBeInstanceOf(Error);

    expect(session.state()).toMatchObject({ logInStatus: 'LOGGED_IN', featureStage: 'Alpha' });
    expect(session.happened.at(-1)).toBe('sign-out failed');
    expect(await session.getAccessToken()).not.toBe(token);
    expect(storage.get('band')).toBe("Maya's");

    network.goOnline();
    await session.logOut();
    expect(await session.isLoggedIn()).toBe(false);
  });

  test('works on a full phone, too', async () => {
    const session = await startAsMaya();
    steps.refuse('KeyValueStore.setItem');

    await session.logOut();

    expect(await session.isLoggedIn()).toBe(false);
    expect(storage.get('band')).toBeNull();
  });

  test('leaves the next account nothing, though the storage fails for a moment', async () => {
    const session = await startAsMaya();
    steps.refuse('KeyValueStore.removeItem band', 1);

    await session.logOut();
    await session.logInAs('jonas');

    expect(storage.get('band')).toBeNull();
  });

  test('is refused while nothing can deregister the band', async () => {
    const session = await startAsMaya({ installsDeregistration: false });

    await expect(session.logOut()).rejects.toHaveProperty('name', 'BandDeregistrationMissingError');
    expect(await session.isLoggedIn()).toBe(true);
  });

  test.each([
    { step: 'has signed out without an answer', moment: 'stopAfter', isDoneInTime: true },
    { step: 'signs out after that', moment: 'stopBefore', isDoneInTime: false },
  ] as const)('goes by the phone when time runs out, and it $step', async (row) => {
    const session = await startAsMaya();
    vi.useFakeTimers();
    const stop = steps[row.moment]('Authentication.logOut');

    const outcome = session.logOut().then(
      () => true,
      () => false,
    );
    await vi.advanceTimersByTimeAsync(31_000);
    expect(await outcome).toBe(row.isDoneInTime);
    expect(session.state()?.logInStatus).toBe(row.isDoneInTime ? 'LOGGED_OUT' : 'LOGGED_IN');

    stop.goOn();
    await vi.advanceTimersByTimeAsync(1000);
    expect(session.state()?.logInStatus).toBe('LOGGED_OUT');
    expect(session.happened.filter((event) => event === 'forgotten')).toHaveLength(1);
    expect(storage.get('band')).toBeNull();
  });

  test.each([
    { service: 'well again', sent: 1, waiting: 0 },
    { service: 'silent', sent: 1, waiting: 1 },
    { service: 'out of reach', sent: 0, waiting: 1 },
  ])('sends what waits for a service that is $service, and takes seconds', async (row) => {
    const session = await startAsMaya();
    const { createOutbox, createSender } = await import('#platform/outbox');
    const outbox = createOutbox({ name: 'weights', content: v.number() });
    await outbox.add(61);
    const deliver = vi.fn(() =>
      row.service === 'silent' ? new Promise<void>(() => {}) : Promise.resolve(),
    );
    createSender('Weights', () => outbox.send(deliver));
    if (row.service === 'out of reach') network.goOffline();
    vi.useFakeTimers();

    const signedOut = session.logOut().catch(() => {});
    await vi.advanceTimersByTimeAsync(4000);

    expect(await hasSettled(signedOut)).toBe(true);
    expect(await session.isLoggedIn()).toBe(!network.isOnline());
    expect(deliver).toHaveBeenCalledTimes(row.sent);
    expect((await outbox.read('person-maya')).items).toHaveLength(row.waiting);
  });

  test('is not held for good by a domain that hangs', async () => {
    const session = await startAsMaya();
    vi.useFakeTimers();
    steps.silence('KeyValueStore.removeItem band');

    const signedOut = session.logOut();
    await vi.advanceTimersByTimeAsync(60_000);

    expect(await hasSettled(signedOut)).toBe(true);
  });

  test('takes nothing from the next account when a domain fails late', async () => {
    const session = await startAsMaya();
    const stop = steps.stopBefore('KeyValueStore.removeItem band');
    vi.useFakeTimers();
    const changed = session.logOut().then(() => session.logInAs('jonas'));
    await vi.advanceTimersByTimeAsync(21_000);
    await changed;
    storage.set('band', "Jonas's");

    stop.fail();
    await vi.advanceTimersByTimeAsync(3000);
    expect(session.state()?.logInStatus).toBe('LOGGED_IN');
    expect(storage.get('band')).toBe("Jonas's");
  });
});

describe('after the service has ended the session', () => {
  test('the same account finds everything as it was', async () => {
    const session = await startAsMaya();
    authentication.endSession();

    await session.logInAs('maya');

    expect(storage.get('band')).toBe("Maya's");
    expect(await session.getCurrentPersonId()).toBe('person-maya');
  });

  test.each(['a restart', 'a failing storage'])(
    'another account waits until the first is forgotten, despite %s',
    async (trouble) => {
      let session = await startAsMaya();
      authentication.endSession();
      if (trouble === 'a restart') session = await start();
      else steps.refuse('KeyValueStore.getItem');

      await session.logInAs('jonas');

      expect(session.happened.slice(-3)).toEqual(['person changed', 'forgotten', 'authenticated']);
      expect(session.state()?.logInStatus).toBe('LOGGED_IN');
      expect(readToken(await session.getAccessToken())?.accountId).toBe('jonas');
    },
  );

  test('another account is signed in once the phone has room to note it, and keeps what it sets up', async () => {
    let session = await startAsMaya();
    authentication.endSession();
    steps.refuse('KeyValueStore.setItem');
    await expect(session.logInAs('jonas')).rejects.toBeInstanceOf(Error);
    expect(session.state()?.logInStatus).toBe('LOG_IN_ERROR');
    session = await start();
    expect(session.state()?.logInStatus).not.toBe('LOGGED_IN');

    steps.recover('KeyValueStore.setItem');
    await session.logInAs('jonas');
    storage.set('band', "Jonas's");
    session = await start();

    expect(session.happened).toEqual([]);
    expect(session.state()?.logInStatus).toBe('LOGGED_IN');
    expect(storage.get('band')).toBe("Jonas's");
  });

  test("a late failure of the old session's doesn't end the new one", async () => {
    const session = await startAsMaya();
    authentication.endSession();
    const slow = steps.stopAfter('Authentication.getAccessToken');
    const askedBefore = session.getAccessToken();
    await slow.reached;

    await session.logInAs('maya');
    slow.goOn();

    await expect(askedBefore).rejects.toMatchObject({ code: 'USER_HAS_LOGGED_OUT' });
    // Only the phone has reported this, so there is no other event.
    expect(session.happened.filter((event) => event === 'USER_HAS_LOGGED_OUT')).toHaveLength(1);
  });
});

test.each([
  ['an ended session', async () => authentication.endSession()],
  ['a sign-out', (session: Awaited<ReturnType<typeof start>>) => session.logOut()],
])('no kill between %s and the next account leaves it the band', async (_name, leave) => {
  await killAtEveryStep({
    prepare() {
      authentication.signIn('maya');
      storage.set('band', "Maya's");
    },
    start,
    async run(session) {
      await leave(session);
      await session.logInAs('jonas');
    },
    async check(session) {
      if (authentication.signedInAccount()?.id !== 'jonas') await session.logInAs('jonas');
      expect(storage.get('band')).toBeNull();
    },
  });
});

test('a kill during a sign-out leaves nobody half signed out: the next start finishes it', async () => {
  await killAtEveryStep({
    prepare() {
      authentication.signIn('maya');
      storage.set('band', "Maya's");
    },
    start,
    run: (session) => session.logOut(),
    async check(session) {
      const isLoggedIn = await session.isLoggedIn();
      expect(storage.get('band')).toBe(isLoggedIn ? "Maya's" : null);
      expect(session.state()?.logInStatus === 'LOGGED_IN').toBe(isLoggedIn);
    },
  });
});

test('an unfinished sign-out that the next start finishes in vain has failed for good', async () => {
  let session = await startAsMaya();
  await session.noteLogOut();
  network.goOffline();
  session = await start();
  expect(session.happened).toContain('sign-out failed');

  network.goOnline();
  session = await start();
  expect(session.happened).toEqual([]);
  expect(session.state()?.logInStatus).toBe('LOGGED_IN');
  expect(storage.get('band')).toBe("Maya's");
});

test('an unfinished sign-out that hangs holds the next start up for seconds, and goes on', async () => {
  await (await startAsMaya()).noteLogOut();
  const stop = steps.stopBefore('Authentication.logOut');
  vi.useFakeTimers({ shouldAdvanceTime: true });
  const next = start();
  await stop.reached;
  await vi.advanceTimersByTimeAsync(10_000);

  const session = await next;
  expect(session.state()?.logInStatus).toBe('LOGGED_IN');
  expect(storage.get('band')).toBe("Maya's");
  stop.goOn();
  await vi.waitFor(() => expect(session.state()?.logInStatus).toBe('LOGGED_OUT'));
});

test('whoever signs in while a slow sign-out goes on stays', async () => {
  const session = await startAsMaya({ deregisterBand: () => deregistration });
  let finish = () => {};
  const deregistration = new Promise<void>((done) => (finish = done));
  const signOut = session.logOut().catch(() => {});
  authentication.endSession();
  await session.logInAs('jonas');
  finish();
  await signOut;

  expect(authentication.signedInAccount()?.id).toBe('jonas');
  expect(session.state()?.logInStatus).toBe('LOGGED_IN');
});

test('a start with broken storage keeps the session, and signs nobody out', async () => {
  await startAsMaya();
  for (const key of Object.keys(storage.entries())) storage.set(key, '{');

  const session = await start();

  expect(session.happened).toEqual([]);
  expect(session.state()?.logInStatus).toBe('LOGGED_IN');
  expect(await session.hasUserSignedInBefore()).toBe(true);
});
