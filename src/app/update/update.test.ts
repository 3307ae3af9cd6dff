import { fireEvent, screen, waitFor } from '@testing-library/react';
import { Alert } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';

import { ONE_HOUR_MS } from '#platform/utilities';
import { simulatedAppUpdate, simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { openPage, startApplication } from '#simulator/testing';

import { findHome } from '../app.fixtures';

const { alerts, appState, band, links, metrics } = simulatedPhone;
const service = simulatedCloud.service('appUpdate');

const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

async function startUntilChecked(status: string) {
  simulatedAppUpdate.setStatus(status);
  await startApplication();
  await findHome();
  await pass(2000);
  await waitFor(() => expect(metrics.values('checkAndNotify', 'SuccessRate')).toHaveLength(1));
}

async function reconnectWith(firmware: number) {
  const decisions = () => metrics.values('conditionalUpdate', 'shouldUpdate').length;
  const before = decisions();
  band.setFirmware(firmware);
  band.dropConnection();
  await pass(3000);
  await waitFor(() => expect(decisions()).toBeGreaterThan(before));
}

async function leaveAndReturn() {
  appState.set('background');
  appState.set('active');
  await pass(100);
}

const seeAlert = () => waitFor(() => expect(alerts.count()).toBe(1));

beforeEach(() => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  simulatedPhone.reset({ paired: true });
});

test('an optional update can be put off, for an hour', async () => {
  await startUntilChecked('OPTIONAL_UPDATE');
  expect(alerts.current()).toMatchObject({
    title: 'Update available',
    buttons: ['Not now', 'Update'],
  });
  expect(service.requests()[0]?.url).toMatch(
    /\/program-update\?os=android&buildType=debug&buildVersion=1\.0\.0$/,
  );

  alerts.press('Not now');
  await leaveAndReturn();
  expect([alerts.count(), service.requests().length]).toEqual([0, 1]);

  vi.setSystemTime(Date.now() + ONE_HOUR_MS);
  await leaveAndReturn();
  await seeAlert();
});

test.each([
  ['android', /Google Play store/, /^market:/],
  ['ios', /app store/, /^itms-apps:/],
] as const)(
  'on %s a required update stays, also after a visit to the store',
  async (platform, message, address) => {
    simulatedPhone.platform.set(platform);
    await startUntilChecked('REQUIRED_UPDATE');
    await seeAlert();
    alerts.dismiss();
    await leaveAndReturn();
    await seeAlert();
    expect(alerts.current()?.message).toMatch(message);

    alerts.press('Update');
    await pass(100);
    expect(links.opened()).toEqual([expect.stringMatching(address)]);
    appState.set('active');
    await seeAlert();

    expect(alerts.current()?.buttons).toEqual(['Update']);
    expect(metrics.values('force_upgrade_popUp', 'Counter')).toEqual([1, 1]);
    expect(metrics.values('force_upgrade_click', 'Counter')).toEqual([1]);
  },
);

test('a required update waits until a running workout has ended', async () => {
  await startUntilChecked('NO_UPDATE');
  simulatedAppUpdate.setStatus('REQUIRED_UPDATE');
  await openPage('LiveWorkoutOngoingSessionPage', { sessionSubtype: 'Running' });
  const pause = await screen.findByRole('button', { name: 'Pause' });
  vi.setSystemTime(Date.now() + ONE_HOUR_MS);
  await leaveAndReturn();
  band.setFirmware(121);
  band.dropConnection();
  await pass(5000);
  expect(alerts.count()).toBe(0);

  fireEvent.click(pause);
  fireEvent.click(await screen.findByRole('button', { name: 'End workout' }));
  await seeAlert();
});

test('a required update that was found before a workout on the band waits for its end, too', async () => {
  await startUntilChecked('NO_UPDATE');
  simulatedAppUpdate.setStatus('REQUIRED_UPDATE');
  appState.set('background');
  await reconnectWith(121);
  band.startWorkout('Running');
  await pass(1000);
  await leaveAndReturn();
  await pass(5000);
  expect(alerts.count()).toBe(0);

  band.stopWorkout();
  await seeAlert();
});

test('a required update stays on a phone without an app store', async () => {
  links.setCanOpen('market', false);
  await startUntilChecked('REQUIRED_UPDATE');
  await seeAlert();

  alerts.press('Update');

  await seeAlert();
});

test.each([
  { status: 'NO_UPDATE', rate: 1, trouble: () => {} },
  { status: 'LATER', rate: 0, trouble: () => {} },
  { status: 'REQUIRED_UPDATE', rate: 0, trouble: () => service.answerNonsense() },
  { status: 'REQUIRED_UPDATE', rate: 0, trouble: () => service.refuse(503) },
])('nothing shows for $status with a success rate of $rate', async ({ status, rate, trouble }) => {
  trouble();
  await startUntilChecked(status);

  expect(metrics.values('checkAndNotify', 'SuccessRate')).toEqual([rate]);
  expect(alerts.count()).toBe(0);
});

test('firmware newer than this build knows brings the question up within the hour, once', async () => {
  await startUntilChecked('NO_UPDATE');
  simulatedAppUpdate.setStatus('OPTIONAL_UPDATE');

  await reconnectWith(120);
  expect(alerts.count()).toBe(0);

  await reconnectWith(121);
  alerts.press('Not now');

  await reconnectWith(121);
  expect(alerts.count()).toBe(0);
});

test.each(['OPTIONAL_UPDATE', 'REQUIRED_UPDATE'])(
  'an %s that is found in the background, or covered by another alert, shows at the return',
  async (status) => {
    await startUntilChecked('NO_UPDATE');
    simulatedAppUpdate.setStatus(status);
    appState.set('background');
    await reconnectWith(121);
    await leaveAndReturn();
    await seeAlert();

    Alert.alert('Another');
    alerts.press('OK');
    await leaveAndReturn();
    await seeAlert();
    expect(alerts.current()?.title).toMatch(/update/i);
  },
);
