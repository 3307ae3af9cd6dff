import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { describe, expect, test, vi } from 'vitest';

import { devicesOf, greetingOf } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { openPage, restartApplication, seeHome, startApplication } from '#simulator/testing';
import { commonStrings } from '#ui/strings';

import {
  expectGone,
  findHome,
  findOnboardingPage,
  press,
  readCommonSlice,
  startWith,
} from '../app.fixtures';
import { getString } from '../strings';

const { authentication, band, metrics, network, steps, storage } = simulatedPhone;

const findSignedOutPage = () => screen.findByText(getString('logged_out_page_title'));

/** Signs out, and returns whether that has worked. */
async function signOut(): Promise<boolean> {
  const { Authentication } = await import('#platform/authentication');
  return Authentication.logOut().then(
    () => true,
    () => false,
  );
}

describe('a sign-in that fails', () => {
  const OFFLINE = commonStrings.getString('failure_offline');
  const FAILED = getString('launch_page_login_error');

  test.each([
    {
      how: 'is closed',
      cause: () => authentication.answerAutomatically('cancel'),
      shown: [],
      errors: 0,
    },
    {
      how: 'has no network',
      cause: () => network.goOffline(),
      shown: [OFFLINE],
      errors: 1,
    },
    {
      how: 'breaks',
      cause: () => authentication.answerAutomatically('fail'),
      shown: [FAILED],
      errors: 1,
    },
  ])('when it $how shows $shown, and can be repeated', async ({ cause, shown, errors }) => {
    const onLoginStart = vi.fn();
    await startWith({ ulvetManifest: { lifecycleHandler: { onLoginStart } } });
    cause();

    await press('Sign in');
    await screen.findByText('Sign in');

    expect(
      [OFFLINE, FAILED].flatMap((text) => screen.queryAllByText(text).map(() => text)),
    ).toEqual(shown);
    expect(metrics.list('Authentication.Login').length > 0).toBe(errors > 0);

    network.goOnline();
    authentication.answerAutomatically({ accountId: 'maya' });
    await press('Sign in');
    await findOnboardingPage('ProfileSelection');
    expect(onLoginStart).toHaveBeenCalledOnce();
  });
});

test('pressing twice opens one sign-in page', async () => {
  await startApplication();
  const button = await screen.findByRole('button', { name: 'Sign in' });

  act(() => {
    fireEvent.click(button);
    fireEvent.click(button);
  });

  await waitFor(() => expect(authentication.isSignInPageOpen()).toBe(true));
  expect(steps.list().filter((step) => step === 'Authentication.logIn')).toHaveLength(1);
});

describe('signing out', () => {
  test('shows its page, then the signed-out one, and leaves nothing of the account', async () => {
    simulatedPhone.reset({ paired: true });
    storage.set('LAST_TELVO_SYNC_KEY', JSON.stringify({ lastSyncTime: '2025-06-13T12:00:00Z' }));
    await startApplication();
    await findHome();
    const { meshLineClient } = await import('#platform/health-data');
    // The first cache fails, but the others must still be emptied.
    vi.spyOn(meshLineClient.cache, 'reset').mockRejectedValueOnce(new Error('Broken'));
    const clearStore = vi.spyOn(meshLineClient, 'clearStore');
    const stop = steps.stopBefore('Authentication.logOut');

    const signingOut = signOut();
    await screen.findByText(getString('logging_out_page_text'));
    await stop.reached;
    stop.goOn();
    await findSignedOutPage();

    expect(await signingOut).toBe(true);
    expect(clearStore).toHaveBeenCalled();
    expect(devicesOf('maya')).toEqual([]);
    expect([storage.get('StoredAccessory'), storage.get('LAST_TELVO_SYNC_KEY')]).toEqual([
      null,
      null,
    ]);
    expect((await readCommonSlice())?.authentication.logInStatus).toBe('LOGGED_OUT');

    await restartApplication();
    await findSignedOutPage();
  });

  test('takes what the playback of films has noted', async () => {
    const KEY = 'liveWorkoutPlaybackHeartbeat';
    simulatedPhone.reset({ onboarded: true });
    storage.set(KEY, '[]');
    await startApplication();
    await findHome();
    await signOut();
    await waitFor(() => expect(storage.get(KEY)).toBeNull());
  });

  test('that is stopped on its page is finished by the next start', async () => {
    simulatedPhone.reset({ paired: true });
    await startApplication();
    await findHome();
    const stop = steps.stopBefore('Authentication.logOut');
    void signOut();
    await stop.reached;

    await restartApplication();
    await findSignedOutPage();
    expect(authentication.signedInAccount()).toBeUndefined();
    expect([band.isPaired(), storage.get('StoredAccessory')]).toEqual([false, null]);
  });

  test('with the removal of a band before it is one thing, also for a kill in between', async () => {
    simulatedPhone.reset({ paired: true });
    await startApplication();
    await openPage('DevicePage');
    await press('Remove and sign out');
    const stop = steps.stopAfter('Connectivity.deregisterDevice');
    const sheet = within(await screen.findByRole('dialog'));
    fireEvent.click(await sheet.findByRole('button', { name: 'Remove and sign out' }));
    await stop.reached;

    await restartApplication();
    await findSignedOutPage();
    expect([band.isPaired(), storage.get('StoredAccessory')]).toEqual([false, null]);
  });

  test('with the removal of a band goes on once online, also after a kill and an offline start', async () => {
    simulatedPhone.reset({ paired: true });
    await startApplication();
    await openPage('DevicePage');
    await press('Remove and sign out');
    const stop = band.stopBefore('deregisterDevice');
    const sheet = within(await screen.findByRole('dialog'));
    fireEvent.click(await sheet.findByRole('button', { name: 'Remove and sign out' }));
    await stop.reached;

    network.goOffline();
    await restartApplication();
    await findHome();
    network.goOnline();
    await restartApplication();
    await findSignedOutPage();
    expect(band.isPaired()).toBe(false);
  });

  test('that the phone refuses leaves no band that would never sync, and a way out', async () => {
    simulatedPhone.reset({ paired: true });
    await startApplication();
    await findHome();
    steps.refuse('Authentication.logOut', 1);

    expect(await signOut()).toBe(false);
    await screen.findByText(getString('logging_out_error'));
    await findHome();
    expect((await readCommonSlice())?.accessory).toMatchObject({
      accessory: null,
      accessoryStatus: 'Disconnected',
    });

    expect(await signOut()).toBe(true);
    await findSignedOutPage();
  });

  test.each([
    { end: 'is done then', isDone: true },
    { end: 'tells of a failure then', isDone: false },
  ])('that takes longer than anybody waits goes on behind home, and $end', async ({ isDone }) => {
    simulatedPhone.reset({ paired: true });
    await startApplication();
    await findHome();
    const stop = band.stopBefore('deregisterDevice');
    vi.useFakeTimers({ shouldAdvanceTime: true });
    const signingOut = signOut();
    await stop.reached;
    await act(() => vi.advanceTimersByTimeAsync(30_000));
    await screen.findByText(getString('logging_out_slow'));
    await findHome();
    expect(await signingOut).toBe(false);

    await openPage('DevicePage');
    if (!isDone) network.goOffline();
    stop.goOn();
    if (isDone) await findSignedOutPage();
    else await screen.findByText(getString('logging_out_network_error'));
    expect(band.isPaired()).toBe(!isDone);
    expect(storage.get('StoredAccessory') === null).toBe(isDone);
    expect(screen.queryByText(getString('logging_out_error'))).toBeNull();
    if (!isDone) await screen.findByRole('button', { name: 'Remove and sign out' });
  });

  test('offline ends on home with a toast, and works once online', async () => {
    simulatedPhone.reset({ paired: true });
    await startApplication();
    await findHome();

    network.goOffline();
    expect(await signOut()).toBe(false);
    await screen.findByText(getString('logging_out_network_error'));
    await findHome();
    expect(authentication.signedInAccount()?.id).toBe('maya');

    network.goOnline();
    expect(await signOut()).toBe(true);
    await findSignedOutPage();
  });
});

describe('a session that the service ends', () => {
  async function endSessionAndSignIn(accountId: string) {
    simulatedPhone.reset({ paired: true });
    const hooks = { onMainExperience: vi.fn(), onLogout: vi.fn() };
    await startWith({ ulvetManifest: { lifecycleHandler: hooks } });
    await seeHome('Maya');

    authentication.endSession();
    await findSignedOutPage();
    authentication.answerAutomatically({ accountId });
    await press('Sign in');
    return hooks;
  }

  test('goes on where it was for the same account, floating menu and all', async () => {
    const { onLogout, onMainExperience } = await endSessionAndSignIn('maya');
    await findHome();
    await waitFor(() => expect(onMainExperience).toHaveBeenCalledTimes(2));

    await openPage('FloatingActionModal');
    await screen.findByRole('button', { name: 'Start a live workout' });
    expect(onLogout).not.toHaveBeenCalled();
    expect(storage.get('StoredAccessory')).not.toBeNull();
  });

  test('shows another account nothing of the first', async () => {
    const { onLogout } = await endSessionAndSignIn('jonas');

    await findOnboardingPage('ProfileSelection');
    await expectGone(greetingOf('Maya'));
    expect(onLogout).toHaveBeenCalledOnce();
    expect(storage.get('StoredAccessory')).toBeNull();
  });
});
