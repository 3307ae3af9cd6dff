import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { openPage, restartApplication, startApplication } from '#simulator/testing';

const { bedside, devices, metrics, network, storage } = simulatedPhone;

const openSettings = () => openPage('NocturoSettingsStarterPage');
async function openAlarms() {
  const { Endpoint } = await import('#bedside/alarms');
  const [device] = devices.list();
  if (device) await openPage('AlarmsHomePage', { endpoint: Endpoint.of(device) });
}
const find = (name: string | RegExp, role = 'button') => screen.findByRole(role, { name });
const kept = (record: string) => storage.get(`personRecord:bedside.${record}`);

beforeEach(async () => {
  simulatedPhone.reset({ onboarded: true });
  devices.add();
  bedside.assistant.addAlarm('with music');
  await startApplication();
  await openAlarms();
  await find(/^Alarm at 6:30 AM/, 'switch');
  await screen.findByText('ADD ALARM');
});

test('what was known last is there after a start without a network, and can’t be changed', async () => {
  await openSettings();
  await find('Clock, 60% brightness');
  await vi.waitFor(() => expect(kept('ownSettings')).toContain('Europe/Berlin'));

  network.goOffline();
  await restartApplication();
  await openPage('SettingsPage');
  await screen.findByText(/^Next alarm: .*6:30 AM$/);
  await openSettings();
  for (const name of ['Sunset light, 30 min, 100% brightness', 'Time zone, Berlin'])
    await find(name);
  // All values are known, so nothing covers the page.
  await vi.waitFor(() => expect(metrics.values('DeviceInfoFetch', 'Exception')).toHaveLength(1));
  expect(screen.queryByRole('dialog')).toBeNull();
  const page = screen.getAllByTestId('page-scroll-view').at(-1);
  await vi.waitFor(() => expect(page?.textContent.match(/offline/g)).toHaveLength(1));

  for (const text of ['Side of bed', 'Left', 'Save']) {
    const control = await screen.findByText(text);
    await act(async () => void fireEvent.click(control));
  }
  await screen.findByRole('dialog', { name: "You're offline" });
  await screen.findByText('Right');

  await openAlarms();
  await find(/^Try again$/i);
  const toggle = await find(/^Alarm at 6:30 AM/, 'switch');
  await act(async () => void fireEvent.click(toggle));
  await screen.findByRole('dialog');
  expect(toggle.getAttribute('aria-checked')).toBe('true');
  expect(bedside.alarms()).toMatchObject([{ status: 'ON' }]);
});

test('a new alarm waits for no default that is known', async () => {
  await vi.waitFor(() => expect(kept('devices')).toMatch(/"defaultTones":{"/));
  for (const name of ['bedsideSettings', 'bedsideLighting', 'sayra'] as const) {
    simulatedCloud.service(name).silence();
  }
  await restartApplication();
  await openAlarms();
  const button = await screen.findByText('ADD ALARM');
  await act(async () => void fireEvent.click(button));
  await screen.findByText('SAVE');
});
