/*
 * Checks that runs of the application stay apart: each launch gets new modules and a new
 * connection, while the phone's storage lasts. What belongs to a killed run, be it drawn text,
 * timers or imports that are still loading, must not reach the next one. The file's own imports
 * count as a run too, which a launch or kill interrupts and which must work again in the next
 * test.
 */
import { screen } from '@testing-library/react';
import { describe, expect, test, vi } from 'vitest';

import { loadFetchUserProfile } from '#identity/profile';
import { KeyValueStore, onAppStateChange } from '#native';
import { createSigner } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { hasSettled } from './hasSettled';
import {
  endLaunches,
  killApplication,
  launch,
  restartApplication,
  startApplication,
} from './launch';

const { appState, storage } = simulatedPhone;
/**
 * A function, so that each launch imports anew. The imports at the top belong to the file's own
 * run.
 */
const loadNative = () => import('#native');

test('only the run that lives is drawn', async () => {
  const first = await startApplication();
  await first.findByRole('button', { name: 'Sign in' });

  const second = await restartApplication();
  await second.findByRole('button', { name: 'Sign in' });
  // The queries of `first` see only its own container, which must be empty once the second run has
  // started.
  expect(first.queryAllByText(/./)).toEqual([]);

  killApplication();
  expect(screen.queryAllByText(/./)).toEqual([]);
});

test('a new run has new modules and finds what was stored', async () => {
  const first = await launch(loadNative);
  await first.KeyValueStore.setItem('key', 'kept');

  const second = await launch(loadNative);

  expect(second.KeyValueStore === first.KeyValueStore).toBe(false);
  expect(await second.KeyValueStore.getItem('key')).toBe('kept');
});

test("an old run's timer cannot write into the new run", async () => {
  vi.useFakeTimers();
  const old = await launch(loadNative);
  // The timer is the test's own, so the kill doesn't stop it. It does fire, and only the old run's
  // cut connection keeps "old" out of the storage.
  setTimeout(() => void old.KeyValueStore.setItem('key', 'old'), 1000);

  const current = await launch(loadNative);
  await current.KeyValueStore.setItem('key', 'new');
  await vi.advanceTimersByTimeAsync(1000);

  expect(storage.get('key')).toBe('new');
});

test("code that an old run asks for late doesn't come, and the file's own comes afterwards", async () => {
  async function preparePage() {
    const [{ loadAhead }, { ulvetManifest }] = await Promise.all([
      import('#core/manifest'),
      import('#manifest/ulvet'),
    ]);
    return () => loadAhead(ulvetManifest.debugPages.UlvetHelloWorld.screen);
  }
  // Called before any launch, so this loader belongs to the file's own run. The next two belong to
  // a run that gets killed and to the one that lives.
  const loadOwn = await preparePage();
  const loadOld = await launch(preparePage);
  const loadCurrent = await launch(preparePage);

  const own = loadOwn();
  const old = loadOld();
  await loadCurrent();
  await vi.dynamicImportSettled();
  // By now the current run's page has loaded, so the other two are held back and not merely slow.
  expect(await Promise.all([hasSettled(own), hasSettled(old)])).toEqual([false, false]);

  await endLaunches();
  await own;
  // Ending the launches frees the file's own import, but a killed run's import stays open for
  // good.
  expect(await hasSettled(old)).toBe(false);
});

test('meanwhile the simulator loads its code, and a test that has the file’s own load some hears why not', async () => {
  await launch(loadNative);

  const nobody = { accessKeyId: '', secretAccessKey: '', sessionToken: '' };
  await createSigner(nobody, { service: 'test', region: 'test' });
  // It has to fail with a reason, because a promise that stays open would only let the test run
  // out of time.
  await expect(loadFetchUserProfile()).rejects.toThrow('profile/index.ts can load nothing');
});

describe.each([
  ['kill', async () => killApplication()],
  ['launch', () => launch(loadNative)],
])("a %s and the file's own imports", (_, interrupt) => {
  const listener = vi.fn<() => void>();
  // Registered once for both rounds, so the second round hears "background" only if the file's own
  // connection is back.
  onAppStateChange(listener);

  // The test runs twice, because the second round shows that the first has left the file's imports
  // intact.
  test.each([1, 2])('they work until it comes, round %i', async () => {
    listener.mockClear();
    simulatedPhone.reset();
    await KeyValueStore.setItem('key', 'value');
    appState.set('background');

    await interrupt();
    appState.set('active');

    // "active" is set after the interruption, so a second call would mean that the old connection
    // still delivers.
    expect(listener).toHaveBeenCalledExactlyOnceWith('background');
    expect(await hasSettled(KeyValueStore.getItem('key'))).toBe(false);
  });
});

describe("a lazy import finds the file's own modules", () => {
  // The second round passes only if the launch at the end of the first has been undone.
  test.each(['before a launch', 'after it'])('%s', async () => {
    expect((await loadNative()).KeyValueStore).toBe(KeyValueStore);
    expect((await launch(loadNative)).KeyValueStore).not.toBe(KeyValueStore);
  });
});
