import { act, screen, waitFor } from '@testing-library/react';
import { beforeEach, describe, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { openPage } from '#simulator/testing';

import { openSettings, press } from '../settings.fixtures';

const { alerts, analytics, band, bandWithScreen, build, devices, experiments, gates } =
  simulatedPhone;
const { appState, links, notifications, steps } = simulatedPhone;

const findRow = (name: string | RegExp) => screen.findByRole('button', { name });
const BAND_CARD = /^Orvel Band, Connected, 80/;

beforeEach(() => simulatedPhone.reset({ paired: true }));

test("each device has one card, and the band's follows its connection", async () => {
  devices.add();
  await openSettings();
  await findRow(/^Orvel Solvy/);
  await findRow(BAND_CARD);
  expect(screen.getAllByRole('button', { name: /^Orvel Band/ })).toHaveLength(1);
  await findRow('Profile, Maya');
  await findRow(/^Voice tone/);

  act(() => band.leaveReach());
  await findRow('Orvel Band, Disconnected, Battery unavailable');
});

test('a placement with a broken payload is missing, and its neighbours show', async () => {
  await openSettings();
  const { NavigationWidget, SettingsManager } = await import('#settings/framework');
  const row = (name: string) =>
    NavigationWidget.createPlacement({ key: name, name, navigateTo: 'Hub' });
  const placement = [row('Before'), { ...row('Broken'), payload: '{' }, row('After')];
  SettingsManager.getInstance().registerPlacement('SettingsMain', 'AccountSection', {
    placementProviderName: 'Domain',
    strategy: { type: 'static', placement },
  });

  await Promise.all(['Before', 'After', BAND_CARD].map(findRow));
  expect(screen.queryByText('Broken')).toBeNull();
});

test('a removed band takes its card and its notifications along', async () => {
  devices.add();
  notifications.setStatus('Authorized');
  await openSettings();
  await findRow('Notifications, 1 of 5 on');
  await press(BAND_CARD);
  await press('Remove device');
  await press('Remove');

  await findRow('Notifications, 1 of 2 on');
  await findRow(/^Orvel Solvy/);
  expect(screen.queryByText('Orvel Band')).toBeNull();
});

test('a device that was removed on another phone has left once the person is back', async () => {
  devices.add();
  await openSettings();
  const card = await findRow(/^Orvel Solvy/);
  devices.remove();
  act(() => appState.set('background'));
  act(() => appState.set('active'));
  await waitFor(() => expect(card.isConnected).toBe(false));
});

test("the notifications' count takes in what the band can show, and what the phone allows", async () => {
  simulatedPhone.reset({ onboarded: true });
  bandWithScreen.pair();
  await openSettings();
  await findRow('Notifications, 0 of 7 on');

  notifications.setStatus('Authorized');
  act(() => appState.set('background'));
  act(() => appState.set('active'));
  await findRow('Notifications, 1 of 7 on');

  act(() => bandWithScreen.changeSetting('PHONE_CALLS_V1', true));
  await findRow('Notifications, 2 of 7 on');
});

describe("in the store's build", () => {
  beforeEach(() => {
    build.setType('store');
    experiments.setTreatment('RIVUZE_FEDERATED_SETTINGS', 'C');
  });

  test.each([
    ['the experiment', () => experiments.setTreatment('RIVUZE_FEDERATED_SETTINGS', 'T1')],
    ['the alpha programme', () => gates.grant({ programs: ['Alpha'] })],
  ])('%s brings the cards', async (_, prepare) => {
    prepare();
    await openSettings();
    await findRow(BAND_CARD);
  });

  test("without an answer there is a plain row, and nothing of the developers'", async () => {
    steps.stopBefore('RivuzeCohortix.getTreatmentAndRecordTrigger RIVUZE_FEDERATED_SETTINGS');
    await openSettings();
    await findRow('Orvel Band');
    expect(screen.queryByText(/Developer pages|Previa|Test program/i)).toBeNull();

    await press('Orvel Band');
    await screen.findByTestId('settings_device_page');
  });

  test('rating opens the listing, or says that it could not', async () => {
    await openSettings();
    steps.refuse('Links.openURL', 1);
    await press('Rate this app');
    await screen.findByText("The app store couldn't be opened.");

    await press('Rate this app');
    await waitFor(() => expect(links.opened()).toHaveLength(1));
    expect(analytics.events('settings_rate_app_click')).toHaveLength(2);
  });
});

test('feedback from a debug build asks first', async () => {
  await openSettings();
  await press('Send feedback with Previa');
  expect(alerts.current()?.buttons).toEqual(['Continue', 'Cancel']);
  alerts.press('Cancel');
  expect(links.opened()).toEqual([]);
});

test('the hints open once for each request', async () => {
  const shown = () => analytics.events('settings_orvel_hints_displayed').length;
  await openSettings();
  await openPage('SettingsPage', { displayOrvelHintsPage: 'false' });
  expect(shown()).toBe(0);

  for (const [index, wish] of ['true', 'true', true].entries()) {
    await openPage('SettingsPage', { displayOrvelHintsPage: wish });
    await screen.findByRole('heading', { name: /^Orvel support$/i });
    await press('Back');
    await findRow(BAND_CARD);
    expect(shown()).toBe(index + 1);
  }
});
