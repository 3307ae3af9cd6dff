/*
 * Runs the activity pages inside the whole app, against a simulated phone, service and clock. Each
 * test first resets the phone and prepares its health data, then starts the app, opens a page and
 * checks what a user would see or hear. The order matters, as the data has to be in place before
 * the app loads it. The simulated day is 13 June 2025, and the expected words "today" and
 * "yesterday" depend on that.
 */
import { fireEvent, screen, waitFor, within } from '@testing-library/react';
import { act } from 'react';
import { expect, onTestFinished, test } from 'vitest';

import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import {
  openPage,
  restartApplication,
  startApplication,
  startOnEmptyHome,
} from '#simulator/testing';

const MAYA = 'person-maya';
/**
 * 13 June 2025 is a Friday, so this week includes Wednesday the 11th, the day of the rowing
 * workout below.
 */
const WEEK = { initialTimeWindow: { timeGranularity: 'W', referenceTime: '2025-06-13T10:00' } };

/**
 * Half an hour from 08:00 to 08:30, which the tests expect to find as "30 minutes" and "30 pts".
 */
const ROWING = {
  id: 'rowing',
  startTime: '2025-06-11T08:00:00.000Z',
  endTime: '2025-06-11T08:30:00.000Z',
  sessionSubtype: 'Rowing',
  creationType: 'Manual',
  localTimeOffset: 2,
  dataSource: { type: 'Rivuze', identifier: '' },
} as const;

const press = async (name: string | RegExp) =>
  fireEvent.click(await screen.findByRole('button', { name }));

async function open(page: string, params?: object) {
  await startOnEmptyHome();
  await openPage(page, params);
}

test('a day without the band says so, and a row leads to its figure for that day', async () => {
  simulatedPhone.reset({ paired: true });
  // Hidden before the app starts, so the first load already finds the day without history.
  simulatedHealthData.hideHistory(MAYA, { from: '2025-06-12', until: '2025-06-13' });
  await open('ActivityPage', {
    initialTimeWindow: { timeGranularity: 'D', referenceTime: '2025-06-12T10:00' },
  });

  await screen.findByText(/Your band wasn't worn/);
  await press(/^Steps/);
  // "Yesterday" on the details page shows that the row passed on its own day, 12 June; a page that
  // fell back to the current day would say "today".
  const details = await screen.findByTestId('activity-biometric-page-steps-layout');
  expect(within(details).getByText(/yesterday/i)).toBeDefined();
});

test("without a band no row stays empty, and a workout added by hand is in the week's graph", async () => {
  simulatedPhone.reset({ onboarded: true });
  simulatedHealthData.hideHistory(MAYA);
  simulatedHealthData.putSession(MAYA, ROWING);
  await open('ActivityPage', WEEK);

  // Waiting for the graph first makes sure that the week has loaded. Otherwise the check for
  // missing rows below could pass merely because nothing was there yet.
  await screen.findByRole('img', { name: /Wednesday: 30 points/ });
  expect(screen.getByLabelText(/^Rowing, 30 minutes, 30 pts/)).toBeDefined();
  expect(screen.queryByRole('button', { name: /^(Steps|Sedentary|Resting)/ })).toBeNull();
});

test('a workout that is deleted leaves the list at once, however slowly its day loads', async () => {
  simulatedPhone.reset({ onboarded: true });
  simulatedHealthData.putSession(MAYA, { ...ROWING, id: 'deleted' });
  await open('ActivityPage', WEEK);
  await press(/^Rowing, 30 minutes/);
  await press(/^Delete workout$/i);
  // Registered before the delay is set, so the service recovers even if the test fails halfway.
  onTestFinished(() => simulatedCloud.service('healthData').recover());
  // Set just before the confirmation, so that only what follows the deletion is slow.
  simulatedCloud.service('healthData').delay(1000);
  await press('Delete');

  await screen.findByText('The workout is deleted.');
  // This query doesn't wait: the workout has to be gone by the time the message appears, not after
  // the delayed reload.
  expect(screen.queryByLabelText(/^Rowing, 30 minutes/)).toBeNull();
  // The day's points stay until the service has updated them.
  screen.getByLabelText(/Wednesday: \d+ points/);
});

test('on a past day a pull loads that day, and a new workout begins in it', async () => {
  simulatedPhone.reset({ paired: true });
  await open('ActivityPage', {
    initialTimeWindow: { timeGranularity: 'D', referenceTime: '2025-05-20T10:00' },
  });
  // A function, as the requests have to be counted anew each time. Only those that name the shown
  // day count, so loading another day wouldn't satisfy the test.
  const countAsked = () =>
    simulatedCloud
      .service('healthData')
      .requests()
      .filter(({ body }) => body.includes('"timeString":"2025-05-20"')).length;
  const page = within(await screen.findByTestId('activity-landing-page'));
  await waitFor(() => expect(page.getByTestId('activity-hero')).toBeDefined());
  await waitFor(() => expect(countAsked()).toBeGreaterThan(0));
  // Taken after the first load has asked for the day, so a higher count later comes after the
  // pull.
  const before = countAsked();
  fireEvent.click(page.getByRole('button', { name: 'Refresh' }));
  await waitFor(() => expect(countAsked()).toBeGreaterThan(before));

  await press('Add workout');
  // The date in the form shows that it took over the page's day, not the current one.
  await screen.findByText('Tue May 20');
});

test('the page in front goes where it is sent, and a figure that was left on today follows midnight', async () => {
  simulatedPhone.reset({ paired: true });
  await open('ActivityPage');
  await screen.findByTestId('activity-hero');
  // The page is already in front here, so this checks that new parameters reach a page that is
  // open.
  await openPage('ActivityPage', {
    initialTimeWindow: { timeGranularity: 'M', referenceTime: '2025-04-13T10:00' },
  });
  await screen.findByText(/^apr 2025/i);

  await openPage('ActivityBiometricDetailPage', {
    biometric: 'steps',
    initialReferenceTime: '2025-06-13T10:00',
    initialTimeGranularity: 'D',
    timeZone: 'Europe/Berlin',
  });
  const details = within(await screen.findByTestId('activity-biometric-page-steps-layout'));
  // The clock passes midnight while the app is in the background, and the return has to move the
  // page on. A page that stayed on 13 June would now say "yesterday". `act` lets React finish its
  // updates before the query, which doesn't wait.
  act(() => {
    simulatedPhone.appState.set('background');
    simulatedPhone.clock.set('2025-06-14T00:01');
    simulatedPhone.appState.set('active');
  });
  expect(details.getByText(/today/i)).toBeDefined();
});

test('a workout for another day than the page shows says where it went', async () => {
  simulatedPhone.reset({ onboarded: true });
  await open('ActivityPage');
  await press('Add workout');
  await press(/^Type/);
  fireEvent.click(await screen.findByRole('radio', { name: 'Rowing' }));
  await press(/^Date/);
  // The page shows the current day, so choosing 20 May puts the workout outside it and calls for
  // the message.
  fireEvent.change(await screen.findByLabelText('Date', { selector: 'input' }), {
    target: { value: '2025-05-20' },
  });
  await press('OK');
  fireEvent.click(await screen.findByTestId('new_activity_add_button'));

  await screen.findByText("You'll find your workout under Tue May 20.");
});

test('the introduction leads to the activity page, and is done with', async () => {
  simulatedPhone.reset({ paired: true });
  await open('ActivityFTUELandingPage');
  await press(/see my activity/i);

  await screen.findByTestId('activity-landing-page');
  // Waits, as the flag is stored only on leaving the introduction, and the activity page may be
  // there first.
  await waitFor(() =>
    expect(simulatedPhone.storage.get('ACTIVITY_SHOW_FTUE_STORAGE_KEY')).toContain('false'),
  );
});

test('without a network since the morning, today says how old its figures are', async () => {
  simulatedPhone.reset({ paired: true });
  await startApplication();
  await screen.findByText(/^Last sync: /);
  await openPage('ActivityPage');
  const page = within(await screen.findByTestId('activity-landing-page'));
  // The pattern needs a digit after the name, so a row without a figure doesn't count as loaded.
  const seeSteps = () => page.findByRole('button', { name: /^Steps, [\d,]*\d/ });
  await seeSteps();
  expect(page.queryByText(/^Last sync/)).toBeNull();
  // Loads yesterday while there is still a network, so that its figures can be shown offline
  // further down.
  await press('Previous day');
  await seeSteps();
  await press('Next day');

  simulatedPhone.network.goOffline();
  simulatedPhone.clock.set('2025-06-13T21:00');
  await page.findByText(/^Last sync: \d+ h ago$/);
  await press('Previous day');
  await seeSteps();
  // Only today is marked as old; yesterday shows its figures without the line.
  expect(page.queryByText(/^Last sync/)).toBeNull();
});

test("without a network yesterday's figures are there once the whole day was seen, and not half of it", async () => {
  simulatedPhone.reset({ paired: true });
  const seeSteps = () => screen.findByRole('button', { name: /^Steps, [\d,]*\d/ });
  // The network goes before the restart, so the figures seen afterwards can't have been loaded
  // anew from the service.
  const openYesterdayOffline = async () => {
    simulatedPhone.network.goOffline();
    await restartApplication();
    await openPage('ActivityPage');
    await press('Previous day');
    await screen.findByText(/^yesterday$/i);
  };
  await open('ActivityPage');
  await seeSteps();

  // 13 June was seen only while it was still running. It has now become yesterday, and its
  // half-day figures must not pass for the whole day.
  simulatedPhone.clock.set('2025-06-14T08:00');
  await openYesterdayOffline();
  await screen.findByText("You're offline");
  expect(screen.queryByRole('button', { name: /^Steps/ })).toBeNull();

  simulatedPhone.network.goOnline();
  // Loaded after the day has ended, so this text is the standard for what the phone must show
  // offline after another restart.
  const { textContent } = await seeSteps();
  await openYesterdayOffline();
  expect((await seeSteps()).textContent).toBe(textContent);
  expect(screen.queryByText("You're offline")).toBeNull();
});
