import { screen, waitFor } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { launch, roomsLoadedBy, startApplication } from '#simulator/testing';

import { findHome, press, readCommonSlice, startWith } from '../app.fixtures';

const { authentication, band } = simulatedPhone;

/**
 * The modules that are loaded at the start. Before adding one, read "The start" in the README, and
 * run `npm run bench`.
 */
const ROOMS_AT_START = new Set(
  Object.entries({
    bedside: 'alarm-state',
    'camera-workouts': 'slice vocabulary',
    connectivity: 'accessory broadcast devices onboarding-status',
    core: 'data-deletion display-context lifecycle manifest navigation store',
    home: 'contract',
    identity: 'profile',
    native: 'accessibility animation files picture time-zone typefaces',
    onboarding: 'entry',
    platform:
      'analytics authentication configuration feature-gates loading metrics notifications persons usage utilities',
    programs: 'browse-metrics',
    settings: 'pages stored',
    'shopping-list': 'page',
    ui: 'base first-view icons layout loading second-generation strings text toasts tokens',
  })
    .flatMap(([corridor, rooms]) => rooms.split(' ').map((room) => `#${corridor}/${room}`))
    .concat('#home', '#native'),
);

/** Modules that draw, send requests or talk to the band. Code that does so loads one of these. */
const HEAVY_ROOMS = [
  '#biometrics/data',
  '#connectivity/sync',
  '#home/feed',
  '#native/band-messages',
  '#native/band-settings',
  '#platform/health-data',
  '#platform/signed-requests',
  '#presentation/schema',
  '#settings/framework',
  '#ui/lists',
  '#ui/pages',
];

const never = () => new Promise<void>(() => {});

test('the root and the manifests import only what every start needs', () => {
  const others = roomsLoadedBy('#app').filter(
    (room) => !room.startsWith('#manifest/') && !ROOMS_AT_START.has(room),
  );

  expect(others).toEqual([]);
});

test('no hook loads a heavy room before the sign-in page has come to rest', async () => {
  const loaded: string[] = [];
  for (const room of HEAVY_ROOMS) {
    vi.doMock(room, (importOriginal) => {
      loaded.push(room);
      return importOriginal();
    });
  }
  // This module waits two seconds instead of an idle moment, which a busy machine may need for this
  // test.
  vi.doMock('#feedback/review', () => ({
    registerAppStateWithUpdateDailyUsageForRateThisAppActionsTracker() {},
  }));
  const idleCallbacks: (() => void)[] = [];
  vi.stubGlobal('requestIdleCallback', (callback: () => void) => idleCallbacks.push(callback));
  onTestFinished(() => {
    for (const room of [...HEAVY_ROOMS, '#feedback/review']) vi.doUnmock(room);
    vi.unstubAllGlobals();
  });

  await startApplication();
  await screen.findByRole('button', { name: 'Sign in' });
  await vi.dynamicImportSettled();
  expect(loaded).toEqual([]);

  for (const callback of idleCallbacks) callback();
  await waitFor(() => expect(loaded).toContain('#connectivity/sync'));
  await vi.dynamicImportSettled();
});

test('a sign-in waits until the domains are prepared', async () => {
  const prepare = vi.fn<() => Promise<void>>();
  const finish = new Promise<() => void>((tell) => {
    prepare.mockImplementation(() => new Promise((resolve) => tell(resolve)));
  });
  await startWith({ ulvetManifest: { prepare } });

  await press('Sign in');
  expect(authentication.isSignInPageOpen()).toBe(false);
  (await finish)();

  await waitFor(() => expect(authentication.isSignInPageOpen()).toBe(true));
  expect(prepare).toHaveBeenCalledOnce();
});

test('a domain that never ends its preparation locks nobody out', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  await startWith({ ulvetManifest: { prepare: never } });

  await press('Sign in');
  await vi.advanceTimersByTimeAsync(5000);

  await waitFor(() => expect(authentication.isSignInPageOpen()).toBe(true));
});

test('with an account, home finds the domains prepared although one of them fails', async () => {
  simulatedPhone.reset({ onboarded: true });
  const heard: string[] = [];
  await startWith({
    aiwManifest: { prepare: () => Promise.reject(new Error('Broken')) },
    ulvetManifest: {
      initialize: () => void heard.push('initialize'),
      async prepare() {
        await import('#ui/charts');
        heard.push('prepare');
      },
      lifecycleHandler: { onMainExperience: () => void heard.push('main') },
    },
  });

  await findHome();
  await waitFor(() => expect(heard).toEqual(['initialize', 'prepare', 'main']));
});

test('a paired band is followed without any screen, and nothing that it said early is lost', async () => {
  simulatedPhone.reset({ paired: true });
  const { initializeApp } = await launch(() => import('..'));

  initializeApp();
  band.setBattery(41);
  band.mute(true);

  await waitFor(async () =>
    expect((await readCommonSlice())?.accessory.toObject()).toMatchObject({
      accessoryStatus: 'Connected',
      deviceInformation: { batteryLevel: 41 },
      micStatus: 'Off',
    }),
  );
});
