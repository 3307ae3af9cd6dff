import { act, screen, waitFor, within } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { beforeEach, expect, test } from 'vitest';

import { simulatedSettings } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { killApplication, openPage, startOnEmptyHome } from '#simulator/testing';

import { findHome, findTabInFront, press } from '../app.fixtures';
import { fill, findLine, open } from './developer.fixtures';

const { alerts, experiments, network, notifications, remoteConfiguration } = simulatedPhone;

beforeEach(() => simulatedPhone.reset({ onboarded: true }));

test("the index lists every manifest's debug pages, and opens one", async () => {
  await open('DebugPageIndex');
  const index = within(await screen.findByTestId('debug-page-index'));
  const { getManifests } = await import('#core/manifest');

  const names = getManifests().flatMap(({ debugPages }) => Object.keys(debugPages));
  expect(names.filter((name) => index.queryAllByText(name).length === 0)).toEqual([
    'DebugPageIndex',
  ]);
  await userEvent.click(index.getByText('EngineInfoPage'));
  await findLine('Timezone: Europe/Berlin');
});

test('a store build has neither index nor page', async () => {
  simulatedPhone.build.setType('store');
  await open('DebugPageIndex');
  await openPage('PersonAuthDebugPage');

  await waitFor(() => {
    const log = JSON.stringify(simulatedPhone.log.lines());
    expect(log).toContain('No navigator has a page named DebugPageIndex');
    expect(log).toContain('No navigator has a page named PersonAuthDebugPage');
  });
  await findHome();
});

test('a scheduled notice starts the application on its page, with its parameters', async () => {
  notifications.setStatus('Authorized');
  await open('NotificationTestingPage');
  await userEvent.selectOptions(await screen.findByLabelText('Delay in seconds'), '2');
  await press('Schedule Notification');
  await screen.findByText(/^Scheduled for/);
  killApplication();

  await waitFor(() => expect(notifications.shown()).toHaveLength(1));
  notifications.tap(notifications.shown()[0]?.id ?? '');
  await startOnEmptyHome();
  await findLine('Counter: 2');
});

test('a scheduled notice can be deleted, and a refusing phone is named', async () => {
  notifications.setStatus('Authorized');
  await open('NotificationTestingPage');
  await userEvent.selectOptions(await screen.findByLabelText('Delay in seconds'), '58');
  await press('Schedule Notification');
  await waitFor(() => expect(notifications.pending()).toHaveLength(1));
  await press('Delete Schedule Notification');
  await waitFor(() => expect(notifications.pending()).toEqual([]));

  notifications.setStatus('Denied');
  await press('Send Notification with deeplinking');
  await screen.findByText("Notifications are off in the phone's settings.");
});

test('the network page follows the status only while it subscribes', async () => {
  await open('NetworkDebugPage');
  await screen.findByText('undefined');
  await press('Subscribe');
  act(() => network.goOffline());
  await screen.findByText(/"isInternetReachable": false/);

  await press('Unsubscribe');
  await act(async () => network.goOnline());
  expect(screen.queryByText(/"isInternetReachable": true/)).toBeNull();
  await press('Get Network Status');
  await screen.findByText(/"isInternetReachable": true/);
});

test('every piece between single spaces is looked up', async () => {
  experiments.setTreatment('first', 'T1');
  await open('CohortixDemoPage');
  await fill('Cohortix names', 'first  second');
  await press('Get Treatments');

  await screen.findByText('first - T1');
  expect(experiments.triggers()).toEqual(expect.arrayContaining(['first', '', 'second']));
});

test('the application id is set after a question, and never to nothing', async () => {
  await open('RemoteConfigurationDebugPage');
  await screen.findByDisplayValue(remoteConfiguration.appId());
  await fill('AppId', '');
  await press('Set AppId');
  expect(alerts.count()).toBe(0);

  await userEvent.selectOptions(screen.getByLabelText('Stage'), 'Gamma');
  await press('Set AppId');
  expect(remoteConfiguration.appId()).not.toMatch(/gamma/i);
  act(() => alerts.press('Set AppId'));
  await waitFor(() => expect(remoteConfiguration.appId()).toMatch(/gamma/i));
});

test('a link opens its tab, and a wrong one says why it does not', async () => {
  await open('HttpDeepLinksDebugPage');
  await fill('Link', 'https://elsewhere.example/deeplink/v1/data');
  await press('Open link');
  await screen.findByText(/hostname not in/);

  await fill('Link', `https://${simulatedSettings.deepLinksHost}/deeplink/v1/data`);
  await press('Open link');
  await findTabInFront('Health');
});

test('both media pages look up the same ids, and tell an unknown one', async () => {
  await open('MediaMetadataClientDebugPage');
  const { buildSettings } = await import('#platform/utilities');
  await fill('Asset ids', `${buildSettings.get('mediaMetadataAssetHowToWear')}, unknown`);
  await press('Get items');
  await screen.findByText(/\.mp4.*unknown: not found/);

  await press('Back');
  await openPage('MediaMetadataClientWrapperDebugPage');
  await press('Get images');
  await screen.findByText(/: "https[^"]*\.svg[^"]*" unknown: not found/);
});
