import { act, screen, waitFor, within } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import { gatesOf } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { openPage, restartApplication, startApplication } from '#simulator/testing';

const {
  analytics,
  authentication,
  band,
  bandWithScreen,
  devices,
  gates,
  metrics,
  network,
  steps,
  storage,
} = simulatedPhone;

async function press(name: string | RegExp, role = 'button') {
  await userEvent.click(await screen.findByRole(role, { name, busy: false }));
}

async function confirm(name: string) {
  const sheet = await screen.findByRole('dialog');
  await userEvent.click(within(sheet).getByRole('button', { name }));
}

async function openDevicePage() {
  await startApplication();
  await press('Settings', 'tab');
  await openPage('DevicePage');
}

const findSettings = () => screen.findByRole('heading', { name: /^settings$/i });

beforeEach(() => simulatedPhone.reset({ paired: true }));

test('the page shows the band, and follows its connection', async () => {
  simulatedPhone.experiments.setTreatment('RIVUZE_APP_PLATFORM_438646', 'C');
  await openDevicePage();
  await screen.findByRole('group', { name: /^Orvel Band, Connected/ });
  expect(screen.queryByText('Touch feedback')).toBeNull();
  expect(screen.queryByTestId('settings_device_page_corvane_review')).toBeNull();
  expect(analytics.events('settings_device_page')).toHaveLength(1);

  act(() => band.leaveReach());
  await screen.findByRole('group', { name: /^Orvel Band, Disconnected/ });
});

test('without a band there is none to remove', async () => {
  simulatedPhone.reset({ onboarded: true });
  await openDevicePage();
  await screen.findByText('No band is paired with this phone.');
  expect(screen.queryByTestId('settings_device_page_remove_device')).toBeNull();
});

test('who is invited can review the band', async () => {
  await openDevicePage();
  await userEvent.click(await screen.findByTestId('settings_device_page_corvane_review'));

  const countOf = (name: string) => metrics.values('CorvaneReviewSettingsSection', name);
  await waitFor(() => expect(countOf('NavigateSuccess')).toEqual([1]));
  expect(countOf('SettingsWidgetRenderCount')).toEqual([1]);
  expect(analytics.events('corvane_review_settings_section_showed')).toHaveLength(1);
});

describe('removing the band', () => {
  test('has a button that says from its first moment whether it signs out', async () => {
    await startApplication();
    await press('Settings', 'tab');
    steps.delay('DeviceInformationStore.getDevices', 500);
    await openPage('DevicePage');
    await screen.findByTestId('settings_device_page_remove_device');
    screen.getByRole('button', { name: 'Remove and sign out' });
  });

  test.each([
    { who: 'has another device', prepare: () => devices.add() },
    { who: 'may go without one', prepare: () => gates.grant({ programs: ['Alpha'] }) },
  ])('leads who $who by the removing page to the settings', async ({ prepare }) => {
    prepare();
    await openDevicePage();
    const stop = band.stopBefore('deregisterDevice');
    await press('Remove device');
    await confirm('Remove');

    await screen.findByTestId('DeregistrationPageSpinner');
    stop.goOn();
    await findSettings();
    expect(screen.queryByTestId('DeregistrationPageSpinner')).toBeNull();
    expect(band.isPaired()).toBe(false);
    expect(authentication.signedInAccount()).toBeDefined();
  });

  test('says what is lost with a band that is away', async () => {
    devices.add();
    await openDevicePage();
    await press('Remove device');
    const sheet = within(await screen.findByRole('dialog'));
    expect(sheet.queryByText(/^Your band isn't connected/)).toBeNull();
    act(() => band.leaveReach());
    await sheet.findByText(/^Your band isn't connected. What it hasn't synced yet is lost/);
  });

  test('ends on the settings after a failure too', async () => {
    devices.add();
    band.refuse('deregisterDevice');
    await openDevicePage();
    await press('Remove device');
    await confirm('Remove');

    await screen.findByText("We couldn't remove your Orvel Band. Please try again.");
    await findSettings();
    expect(band.isPaired()).toBe(true);
  });

  async function expectSignedOut() {
    await screen.findByRole('button', { name: 'Sign in' });
    expect(band.isPaired()).toBe(false);
    expect(storage.get('StoredAccessory')).toBeFalsy();
  }

  test.each([
    { how: 'in the same run', prepare() {}, goOn: async () => {} },
    { how: 'after a restart', prepare() {}, goOn: restartApplication },
    {
      how: 'also on a full phone',
      prepare: () =>
        ['setItem', 'setMany'].forEach((step) => steps.refuse(`KeyValueStore.${step}`)),
      goOn: async () => {},
    },
  ])('that is the only device waits for the network, and then signs out, $how', async (row) => {
    await openDevicePage();
    row.prepare();
    await press('Remove and sign out');
    network.goOffline();
    await confirm('Remove and sign out');
    await screen.findByText("We'll remove your Orvel Band as soon as you're back online.");
    await press(/^ok$/i);
    await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());

    await row.goOn();
    await screen.findByRole('tab', { name: 'Settings' });
    expect(band.isPaired()).toBe(true);
    act(() => network.goOnline());
    await expectSignedOut();
    expect(storage.get('personRecord:waitingRemovals')).toBeNull();
  });

  test('two that were confirmed offline both go, and the person stays', async () => {
    async function removeOffline() {
      await press('Remove device');
      network.goOffline();
      await confirm('Remove');
      await press(/^ok$/i);
      await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
    }
    devices.add();
    await openDevicePage();
    await openPage('NocturoSettingsStarterPage');
    await removeOffline();
    await openPage('DevicePage');
    await removeOffline();

    act(() => network.goOnline());
    await waitFor(() => expect([band.isPaired(), devices.list()]).toEqual([false, []]));
    expect(authentication.signedInAccount()).toBeDefined();
  });

  test('that takes longer than anybody waits still ends with the sign-out', async () => {
    await openDevicePage();
    await press('Remove and sign out');
    const stop = band.stopBefore('deregisterDevice');
    vi.useFakeTimers({ shouldAdvanceTime: true });
    await confirm('Remove and sign out');
    await stop.reached;
    await act(() => vi.advanceTimersByTimeAsync(30_000));
    await screen.findByText(/^It's taking longer than usual to remove your Orvel Band/);
    await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());

    stop.goOn();
    await expectSignedOut();
  });
});

const touchFeedback = ['HapticNotificationsPage', 'setAccessorySetting'] as const;
const broadcast = ['BleBroadcastSettingsMainPage', 'setBooleanState'] as const;

test.each([
  ['Touch feedback', 'the answer', ...touchFeedback],
  ['Touch feedback', 'the band', ...touchFeedback],
  ['the broadcast', 'the answer', ...broadcast],
  ['the broadcast', 'the band', ...broadcast],
])('%s that is on counts as on, though %s is late', async (_, late, page, call) => {
  simulatedPhone.reset({ onboarded: true });
  gatesOf().setTreatment('BleHrSharing', 'T1');
  bandWithScreen.pair();
  await startApplication();
  await press('Settings', 'tab');
  await openPage(page);
  const findSwitch = (checked: boolean) => screen.findByRole('switch', { checked, busy: false });
  const off = await findSwitch(false);

  vi.useFakeTimers({ shouldAdvanceTime: true });
  if (late === 'the answer') bandWithScreen.delay(call, 12_000);
  const stop = late === 'the band' ? bandWithScreen.stopBefore(call) : undefined;
  await userEvent.click(off);
  await act(() => vi.advanceTimersByTimeAsync(11_000));
  stop?.goOn();
  await act(() => vi.advanceTimersByTimeAsync(5000));
  await findSwitch(true);
  expect(screen.queryByRole('status')).toBeNull();
});

test('touch feedback is what the band holds', async () => {
  simulatedPhone.reset({ onboarded: true });
  bandWithScreen.pair();
  await openDevicePage();
  await press(/^Touch feedback/);
  const findSwitch = (checked: boolean) => screen.findByRole('switch', { checked, busy: false });

  await userEvent.click(await findSwitch(false));
  await findSwitch(true);
  expect(bandWithScreen.isSwitchedOn('HAPTICS_V1')).toBe(true);

  act(() => bandWithScreen.changeSetting('HAPTICS_V1', false));
  bandWithScreen.refuse('setAccessorySetting');
  await userEvent.click(await findSwitch(false));
  await screen.findByText('Touch Feedback setting not saved. Please try again.');
  await findSwitch(false);

  act(() => bandWithScreen.leaveReach());
  await screen.findByText('Connect your band to change this setting.');
});
