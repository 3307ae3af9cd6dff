import { cleanup, render, screen, waitFor } from '@testing-library/react';
import { createElement } from 'react';
import { expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { launch, restartApplication, seeHome, startApplication } from '#simulator/testing';

import {
  findHome,
  findOnboardingPage,
  press,
  readCommonSlice,
  signIn,
  startWith,
} from '../app.fixtures';
import { getString } from '../strings';

const { analytics, appState, band, build, log, notifications, steps, storage } = simulatedPhone;

const pagesSeen = () =>
  analytics.events('PAGE_NAVIGATION').map(({ attributes }) => attributes.currentRoute);

test('the first start leads over the launch page into onboarding, and a later one straight home', async () => {
  await startApplication();
  screen.getByText(getString('confidential_beta'));

  await signIn('maya');
  await findOnboardingPage('ProfileSelection');
  expect(pagesSeen()).toContain('TopLevelLaunchPage');

  simulatedPhone.kill();
  simulatedPhone.reset({ onboarded: true });
  await restartApplication();
  await findHome();
  await seeHome('Maya');
  await waitFor(() => expect(pagesSeen()[0]).toBe('TopLevelHomeTabBarFeed'));
});

test('a paired band is in the store, and syncs once home shows, without an error', async () => {
  simulatedPhone.reset({ paired: true });
  await startApplication();
  await findHome();

  await waitFor(() => expect(band.traces()).toHaveLength(1));
  expect((await readCommonSlice())?.accessory.toObject()).toMatchObject({
    accessory: band.accessory,
    accessoryStatus: 'Connected',
  });
  // On a busy machine, the sync may end before the night is read, and its card comes late.
  const errors = log.messages({ level: 'error' }).filter((line) => !/last night yet/.test(line));
  expect(errors).toEqual([]);
});

test('a paired band syncs, though the storage fails for a moment as the syncs start', async () => {
  simulatedPhone.reset({ paired: true });
  const step = 'KeyValueStore.getItem oobe:hasUserCompletedLastOobe';
  const onMainExperience = () => steps.refuse(step, 1);
  await startWith({ ulvetManifest: { lifecycleHandler: { onMainExperience } } });

  await waitFor(() => expect(band.traces()).toHaveLength(1));
});

test('the welcome notices wait for who comes out of onboarding, and go at the next start', async () => {
  simulatedPhone.reset({ onboardingAt: 'finish' });
  notifications.setStatus('Authorized');
  await startApplication();
  await press('Done');
  await findHome();
  await waitFor(() => expect(band.traces()).toHaveLength(1));
  expect(notifications.pending()).toHaveLength(3);

  await restartApplication();
  await waitFor(() => expect(notifications.pending()).toEqual([]));
});

test('without a band, what an earlier one has left is removed', async () => {
  storage.set('StoredAccessoryFirmwareInformation', JSON.stringify(band.firmwareInformation()));
  await startApplication();

  await waitFor(() => expect(storage.get('StoredAccessoryFirmwareInformation')).toBeNull());
  expect((await readCommonSlice())?.accessory.accessoryStatus).toBe('Disconnected');
});

test('home comes although the band is silent and a domain fails to initialize', async () => {
  simulatedPhone.reset({ paired: true });
  steps.silence('Connectivity.getAccessoryStatus');
  const initialize = vi.fn();
  await startWith({
    aiwManifest: {
      initialize() {
        throw new Error('Broken');
      },
    },
    ulvetManifest: { initialize },
  });

  await findHome();
  expect(initialize).toHaveBeenCalledOnce();
  expect(log.messages({ tag: 'App', level: 'error' })).toEqual([
    'Initializing Aiw failed: Error: Broken',
  ]);
});

test('with "{" under every key it asks for the profile again', async () => {
  simulatedPhone.reset({ paired: true });
  await startApplication();
  await waitFor(() => expect(band.traces()).toHaveLength(1));
  simulatedPhone.kill();
  for (const key of [...Object.keys(storage.entries()), 'LAST_TELVO_SYNC_KEY'])
    storage.set(key, '{');

  await restartApplication();

  await findOnboardingPage('Birthday');
});

test.each([
  ['the sign-in check', 'Authentication.isLoggedIn'],
  ['the storage', 'KeyValueStore.getItem'],
])('when %s keeps failing, the start can be tried again', async (_what, step) => {
  simulatedPhone.reset({ onboarded: true });
  simulatedPhone.platform.set('ios');
  steps.refuse(step);
  await startApplication();

  await screen.findByText(getString('start_failed_title'));
  await waitFor(() => expect(simulatedPhone.splashScreen.wasHidden()).toBe(true));
  steps.recover(step);
  await press('Try again');

  await findHome();
});

test('a storage that never answers is no endless splash', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  simulatedPhone.reset({ onboarded: true });
  steps.silence('KeyValueStore.getItem');
  await startApplication();

  await vi.advanceTimersByTimeAsync(60_000);

  await screen.findByText(getString('start_failed_title'));
});

test("a store build's splash page doesn't call itself a beta", async () => {
  build.setType('store');
  await startApplication();

  screen.getByTestId('splash-page');
  expect(screen.queryByText(getString('confidential_beta'))).toBeNull();
});

test('a root that is mounted anew starts the lifecycle anew', async () => {
  simulatedPhone.reset({ onboarded: true });
  const heard: string[] = [];
  const lifecycleHandler = {
    onShellAppMount: () => void heard.push('mount'),
    onMainExperience: () => void heard.push('main'),
  };
  await startWith({ ulvetManifest: { lifecycleHandler } });
  await findHome();

  cleanup();
  render(createElement((await import('..')).App));
  await findHome();

  await waitFor(() => expect(heard).toEqual(['mount', 'main', 'mount', 'main']));
  expect(log.messages({ level: 'error' }).join()).not.toMatch(/transition/i);
});

test('events carry the type of the network', async () => {
  await startApplication();
  await screen.findByRole('button', { name: 'Sign in' });

  await waitFor(() => expect(analytics.events().at(-1)?.attributes.network_type).toBe('wifi'));
});

test('listed experiments are reported at once, and at each return to the foreground', async () => {
  simulatedPhone.experiments.setTreatment('NEW_FEED', 'T1');
  const reporting = await launch(() => import('./experimentReporting'));

  reporting.initializeExperimentCohortixAnalyticsReporting(['NEW_FEED']);
  appState.set('background');
  appState.set('active');

  const report = { attributes: { cohortixId: 'NEW_FEED', cohortixTreatment: 'T1' } };
  await waitFor(() => expect(analytics.events('cohortix_session')).toMatchObject([report, report]));
});

test('a regular user is invited on home to review their band', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  simulatedPhone.reset({ paired: true });
  simulatedPhone.experiments.setTreatment('RIVUZE_APP_PLATFORM_438638', 'T1');
  storage.set('rateThisAppActionsTracker', JSON.stringify({ daysOfUse: 7 }));
  await startApplication();
  await findHome();

  await vi.advanceTimersByTimeAsync(2000);

  await screen.findByRole('button', { name: 'Write a review' });
});
