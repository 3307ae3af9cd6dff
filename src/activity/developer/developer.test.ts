/*
 * Drives the developers' pages through the whole simulated application, from opening a page to
 * what it shows. `open` starts on an empty home and goes to a page, and `press` waits for a
 * control before it clicks. Simulated settings, records and failures are mostly set before the
 * page opens, since pages load at once. Some tests change them later, to see what a page does with
 * what it already shows.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import { beforeEach, expect, test } from 'vitest';

import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { killApplication, openPage, startOnEmptyHome } from '#simulator/testing';

const { alerts, notifications, steps } = simulatedPhone;
const MAYA = 'person-maya';

/**
 * Finding by role and name waits until the control is there, so callers needn't wait for a page or
 * sheet to appear.
 */
const press = async (name: string | RegExp, role = 'button') =>
  fireEvent.click(await screen.findByRole(role, { name }));

async function open(page: string, params?: object) {
  await startOnEmptyHome();
  await openPage(page, params);
}

function putRecord(type: string, fields: { __typename: string; [name: string]: unknown }) {
  // Five minutes before the simulated present. The records test expects it as 2:55 PM, since the
  // phone's time zone is two hours ahead of UTC.
  const time = '2025-06-13T12:55:00.000Z';
  const dataSource = { type: 'Rossel', identifier: 'band' };
  simulatedHealthData.putRecords(MAYA, [
    { type, dataSource, startTime: time, endTime: time, ...fields },
  ]);
}

beforeEach(() => simulatedPhone.reset({ onboarded: true }));

test('the notice starts the application on the activity page', async () => {
  // Without permission `sendNotice` would throw, and no notice would be shown.
  notifications.setStatus('Authorized');
  await open('ActivityNotificationsDebugPage');
  await press(/Send Activity Page Deeplink/i);
  await waitFor(() => expect(notifications.shown()).toHaveLength(1));

  // The application is ended before the tap, so the link has to survive a fresh start and not just
  // move a running application to another page.
  killApplication();
  notifications.tap(notifications.shown()[0]?.id ?? '');
  await startOnEmptyHome();
  expect(await screen.findByTestId('activity-landing-page')).toBeDefined();
});

test('a late answer for the record type before does not fill the list', async () => {
  putRecord('HeartRate', { __typename: 'ConcreteQuantityRecord', amount: 71, unit: 'Count' });
  putRecord('SleepEvent', { __typename: 'SleepEvent', newState: 'Awake', previousState: 'Asleep' });
  // Set before the page opens, because the page asks for heart rates straight away.
  const heartRates = steps.stopAfter('QueryLatestRecords');
  await open('PelkaRecordsDebugPage');
  await heartRates.reached;

  const picker = screen.getByLabelText('Record type');
  await userEvent.selectOptions(picker, 'SleepEvent');
  await screen.findByText('New State: Awake');
  // The heart rates arrive only now, when sleep events are chosen and already shown.
  await act(async () => heartRates.goOn());
  // This answer comes after the one that was held back.
  putRecord('SleepEvent', { __typename: 'SleepEvent', newState: 'Intent', previousState: 'Awake' });
  // Holding back the refresh gives the late answer time to do harm. The check for "71 Count" then
  // runs before a new answer could cover it up.
  const again = steps.stopAfter('QueryLatestRecords');
  await press('Refresh');
  await act(() => again.reached);
  expect(screen.queryByText('71 Count')).toBeNull();
  again.goOn();
  await screen.findByText('New State: Intent');

  // Shows that the heart rates exist, so their absence above was not for want of data.
  await userEvent.selectOptions(picker, 'HeartRate');
  await screen.findByText('71 Count');
  // The dot before PM accepts any kind of space, as some time formats put a narrow one there.
  expect(screen.getByText(/^6\/13\/2025 2:55:00.PM \(5 minutes ago\)$/)).toBeDefined();
});

test('the sessions stay when a pull fails, and an alert says why', async () => {
  // Leaves a single night in the history, hence the count of 1 at the end.
  simulatedHealthData.hideHistory(MAYA, { until: '2025-06-12T12:00' });
  await open('PelkaSessionsDebugPage');
  await screen.findByText(/SleepSessionArchitecture: Awake, Light, Deep/);
  await press('View JSON');
  expect(alerts.current()?.message).toContain('"id":"night/person-maya/2025-06-13"');
  // Closed first, so that the alert counted below can only be the one from the failed refresh.
  alerts.press('OK');

  simulatedCloud.service('healthData').refuse(500);
  await press('Refresh');
  await waitFor(() => expect(alerts.count()).toBe(1));
  expect(screen.getByText('Session Records Count: 1')).toBeDefined();
});

test("the landing page's sheet omits figures and sets a goal, until it is told otherwise", async () => {
  simulatedPhone.reset({ paired: true });
  await open('ActivityPage', {
    initialTimeWindow: { timeGranularity: 'W', referenceTime: '2025-06-13T10:00' },
  });
  // Searches stay within the landing page, so text in the settings sheet can't satisfy them.
  const page = within(await screen.findByTestId('activity-landing-page'));
  await page.findByText('Steps');

  await press(/debug settings/i);
  await press('Override biometric data values', 'switch');
  await press('Omit all biometric data', 'radio');
  // Turning the switch off doesn't undo the choice: the steps stay hidden, and the same option is
  // still checked when the switch is on again. Only "No overrides" brings the figures back.
  await press('Override biometric data values', 'switch');
  expect(page.queryByText('Steps')).toBeNull();

  await press('Override biometric data values', 'switch');
  expect(screen.getByRole('radio', { checked: true }).textContent).toBe('Omit all biometric data');
  await press('No overrides', 'radio');
  await page.findByText('Steps');

  await press('Override weekly goal', 'switch');
  await press('2000 points', 'radio');
  expect(await page.findAllByText(/2,000/)).not.toEqual([]);
});

test('a store build has no debug settings', async () => {
  simulatedPhone.build.setType('store');
  await open('ActivityPage');
  // Waits for the page's content first, as the missing settings would prove nothing on an empty
  // page.
  await screen.findByTestId('activity-carousel');
  expect(screen.queryByText(/debug settings/i)).toBeNull();
});

test('the summary view shows a period, and the failure of another', async () => {
  // Only the month fails, so the week can load before it.
  simulatedHealthData.setSummaryTrouble('fails', '2025-06');
  await open('Scopex');
  await press(/Activity Events/i);
  await press('Look inside');
  await press('Week', 'tab');
  await screen.findByText(/^ActivityScore: \d+/);

  await press('Month', 'tab');
  await screen.findByText('State: Error');
  // The week's figures were just on screen and must not remain under the month that failed.
  expect(screen.queryByText(/^ActivityScore/)).toBeNull();
});

test('the sample year has a tile for each kind, which narrows it to that kind', async () => {
  await open('ActivityYearCarouselDebugPage');
  await press(/^Walking/i);
  // The tile of another kind disappears once the year is narrowed to walking. The check after it
  // makes sure that cards are left.
  await waitFor(() => expect(screen.queryByRole('button', { name: /^Running/i })).toBeNull());
  expect(screen.getAllByTestId('activity-carousel-card')).not.toEqual([]);
});
