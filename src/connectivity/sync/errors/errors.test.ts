/*
 * Checks what a person is told about a failed sync, and what is held back, on a simulated phone
 * whose time is moved by hand. Before each test the phone is prepared and the app launched, and
 * only then is showErrorToast imported. Four of the tests call that function directly and read the
 * toasts, banners, metrics or last error that follow. The other two cover the guess made after a
 * disconnection and the full-page message for an unhealthy session.
 */
import { beforeEach, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { launchSync, pass, preparePhone, type App } from '../sync.fixtures';

const { bluetooth, gates, metrics, network, permissions } = simulatedPhone;

let app: App;
/**
 * Takes only the type, which loads nothing. The module itself is imported after the launch.
 */
let showErrorToast: typeof import('./showErrorToast').showErrorToast;

const turnUnhealthy = () =>
  app.setStoredSessionHealth({ state: 'Unhealthy', reason: 'KeysMissing' });

beforeEach(async () => {
  preparePhone();
  app = await launchSync();
  ({ showErrorToast } = await import('./showErrorToast'));
});

test("an unhealthy session holds back the band's errors alone", async () => {
  // The timeout is marked isAboutBand, so showErrorToast returns before it publishes anything, and
  // the last error keeps its first value. The denied permission lacks that mark and still gets its
  // toast.
  await turnUnhealthy();
  await showErrorToast('SYNC_REQUEST_TIMEOUT');
  expect(app.lastError()).toBe('NotAvailable');

  await showErrorToast('BLUETOOTH_PERMISSIONS_DENIED');
  expect(app.toasts()).toMatchObject([{ toastType: 'error', toastCategory: 'ui-sync' }]);
});

test('"no internet" is said though no treatment can be fetched, in the store without a code', async () => {
  simulatedPhone.build.setType('store');
  network.goOffline();
  // This error never asks for a treatment, so the lost network can't delay its toast. The store
  // build leaves out "(Err:1)".
  await showErrorToast('NO_INTERNET');
  expect(app.toasts()).toMatchObject([{ text: "You're offline", toastType: 'default' }]);
});

test.each([
  ['C', [], 'NotAvailable'],
  [
    'T2',
    ["Your band isn't connected.\nCheck that it's charged and nearby. (Err:12)"],
    'NO_SESSION_CONNECTED',
  ],
])('a missing band under the treatment %s', async (treatment, texts, lastError) => {
  gates.setTreatment('UISyncAccessoryNotConnected', treatment);
  void showErrorToast('NO_SESSION_CONNECTED');
  await pass(1000);

  expect(app.toasts().map(({ text }) => text)).toEqual(texts);
  expect(app.lastError()).toBe(lastError);
  // The event is sent before the treatment is fetched, so there is one even under C, where no
  // toast follows.
  expect(simulatedPhone.analytics.events('sync_toast')).toHaveLength(1);
});

test.each([
  { what: 'is back in time', afterMs: 20_000, isBack: true, rate: 1 },
  { what: 'is back late', afterMs: 40_000, isBack: true, rate: 0 },
  { what: 'is removed', afterMs: 1000, isBack: false, rate: 0 },
])('one banner tells of a missing band until it $what', async ({ afterMs, isBack, rate }) => {
  const banners = () => app.bannerApi.getBannersBySlotAndChannel('RivuzeHomePageSync', 'SyncError');
  gates.setTreatment('UISyncAccessoryNotConnected', 'T1');
  // The banner needs a band that is in the store but not connected; without one, the band would
  // count as removed.
  app.dispatch(app.commonSetAccessory(simulatedPhone.band.accessory));
  // The second error has another id but belongs to the same absence, so it must not add a banner
  // or a second count.
  void showErrorToast('NO_ACCESSORY_CONNECTED').then(() => showErrorToast('NO_SESSION_CONNECTED'));
  await pass(afterMs);
  expect(banners()).toMatchObject([
    { bodyText: "Your band isn't connected. Keep it close to your phone." },
  ]);

  app.dispatch(isBack ? app.commonAccessorySetStatus('Connected') : app.commonAccessoryReset());
  // The extra minute takes every case past the limit of 30 seconds, so a second record by the
  // timer would show up. A return after 20 seconds gives 1. After 40 seconds the timer has already
  // recorded 0, and a removal gives 0 even after one second.
  await pass(60_000);
  expect(banners()).toEqual([]);
  expect(metrics.values('ReconnectBannerSurface', 'Count')).toEqual([1]);
  expect(metrics.values('ReconnectedIn30SecondsAfterBannerSurface', 'SuccessRate')).toEqual([rate]);
});

test('the guess at a disconnection names the first thing that is wrong', async () => {
  const guesses: string[] = [];
  // The troubles add up, so each guess shows which check comes first: Bluetooth being off hides
  // the denied permission, and being offline hides both. The last step goes online again with an
  // unhealthy session, which just publishes the previous error once more, hence NO_INTERNET twice.
  const troubles: (() => unknown)[] = [
    () => {},
    () => permissions.set('bluetooth', 'denied'),
    bluetooth.turnOff,
    network.goOffline,
    () => turnUnhealthy().then(network.goOnline),
  ];
  for (const addTrouble of troubles) {
    await addTrouble();
    await app.determineNextSyncErrorAssumingDisconnectedAccessory(
      app.lastSyncErrorStringIdBehaviorSubject,
    );
    guesses.push(app.lastError());
  }

  expect(guesses).toEqual([
    'NO_ACCESSORY_CONNECTED',
    'BLUETOOTH_PERMISSIONS_DENIED',
    'BLUETOOTH_DISABLED',
    'NO_INTERNET',
    'NO_INTERNET',
  ]);
  expect(app.toasts()).toEqual([]);
});

test("an unhealthy session opens the full-page message at a pull, not at a workout's sync", async () => {
  const isShown = () => app.getState().common?.fullPageModal.show;
  await app.start();
  await pass(5000);
  // This comes after the start, because a sync caused by APP_FOREGROUNDED may open the message
  // too.
  await turnUnhealthy();

  app.registerForSyncManager(({ send }) => send(app.workoutCompletedMessage(Date.now())));
  await pass(5000);
  expect(isShown()).toBe(false);
  app.pull();
  await pass(0);
  expect(isShown()).toBe(true);
});
