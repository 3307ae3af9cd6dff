import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { getLabDomain } from '#programs/base';
import {
  activeExperimentsDao,
  activeProgramComponentsDao,
  completedExperimentsDao,
  loadDao,
  setExperimentAdherenceReminderSettings,
} from '#programs/data';
import { simulatedCloud, simulatedProgramCatalog, simulatedPrograms } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import { myLabsManifest } from '../manifest';
import { MAYA, startProgramsStore } from '../programs.fixtures';

const STAIRS = 'program-take-the-stairs';
const STRONG = 'program-three-strong-days';
const OTHERS = simulatedPrograms.contentIds.filter((id) => id !== STAIRS && id !== STRONG);
const { analytics, network, notifications, steps } = simulatedPhone;
const programs = simulatedCloud.service('programs');
const catalog = simulatedCloud.service('programCatalog');

const open = async (params: object = { catalogExperimentId: STAIRS }) =>
  renderPages(myLabsManifest.pages, 'MyLabsExperimentDetailPage', params, {
    keepsStore: true,
    beneath: ['HubPageRoute'],
    otherPages: ['ActivityBiometricDetailPage'],
  });

const button = (name: string) => screen.findByRole('button', { name });
const press = async (name: string) => fireEvent.click(await button(name));
const pressInSheet = async (name: string) =>
  fireEvent.click(await within(await screen.findByRole('dialog')).findByRole('button', { name }));
const toasts = () => toastApi.get().toast.map(({ toastID }) => toastID);
const seeToast = (id: string) => waitFor(() => expect(toasts()).toContain(id));
const running = () =>
  simulatedPrograms.programsOf(MAYA).filter(({ status }) => status === 'ACTIVE');

async function startStairs() {
  await press('Start program');
  await pressInSheet('Start program');
}

beforeEach(async () => {
  await startProgramsStore();
  while (toastApi.get().toast.length > 0) toastApi.pop();
  notifications.setStatus('Authorized');
});

test('a program starts with its reminder, and the page asks about today', async () => {
  await open();
  await press('Start program');
  fireEvent.click(await screen.findByRole('switch'));
  await pressInSheet('Start program');

  await screen.findByText('Did you take the stairs today?');
  const [started] = running();
  expect(getLabDomain().adherenceReminderSettings).toEqual({
    [started?.experimentInstanceId ?? '']: {
      adherenceReminderEnabled: true,
      reminderHour: 18,
      reminderMinute: 30,
    },
  });
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
  expect(screen.getByRole('switch').getAttribute('aria-checked')).toBe('true');
  expect(screen.queryByTestId('start-experiment-button')).toBeNull();
});

test('a start that fails keeps the sheet, and a lost answer starts no second one', async () => {
  await open();
  programs.refuse(503);
  await startStairs();
  await seeToast('StartLabError');
  programs.recover();
  programs.loseAnswer(1);
  await pressInSheet('Start program');
  await screen.findByText('Did you take the stairs today?');
  expect(running()).toHaveLength(1);
});

test('a program whose reminder is lost runs all the same', async () => {
  await open();
  await press('Start program');
  fireEvent.click(await screen.findByRole('switch'));
  steps.refuse('KeyValueStore.setItem');
  await pressInSheet('Start program');
  await seeToast('StartLabReminder');
  await button('Yes');
  expect(running()).toHaveLength(1);
});

test('a sixth program is refused, whether the phone or only the service knows of five', async () => {
  const limit = () => screen.findByText('You have five programs already');
  for (const id of OTHERS.slice(0, 4)) simulatedPrograms.start(MAYA, id);
  await open();
  await press('Start program');
  simulatedPrograms.start(MAYA, OTHERS[4] ?? '');
  await pressInSheet('Start program');
  await limit();
  await press('Got it');

  activeExperimentsDao.clearStatumCache();
  await activeExperimentsDao.refreshDataFromCloud('test');
  await press('Start program');
  await limit();
  expect(running()).toHaveLength(5);
});

test('without a network nothing starts and nothing is cancelled', async () => {
  await open();
  await button('Start program');
  network.goOffline();
  await press('Start program');
  await seeToast('NoInternetStartLab');
  expect([screen.queryByRole('dialog'), analytics.events('INTERACTION')]).toEqual([null, []]);

  network.goOnline();
  await startStairs();
  await screen.findByText('Did you take the stairs today?');
  network.goOffline();
  await press('Cancel program');
  await pressInSheet('Cancel program');
  await seeToast('NoInternetCancelLab');
  expect(running()).toHaveLength(1);
});

test('a program that runs keeps its days and its reminder when the catalog withdraws it', async () => {
  const id = simulatedPrograms.start(MAYA, STAIRS);
  const reminder = { adherenceReminderEnabled: true, reminderHour: 8, reminderMinute: 0 };
  await setExperimentAdherenceReminderSettings(id, reminder);
  await loadDao('test', 'activeProgramComponentsDao');
  simulatedProgramCatalog.withdraw(STAIRS);
  activeProgramComponentsDao.clearStatumCache();
  await loadDao('test', 'activeProgramComponentsDao');

  await open();
  await press('Yes');
  await screen.findByRole('switch');
  await button('Cancel program');
  expect(screen.queryByTestId('start-experiment-button')).toBeNull();

  // The last day ends while the page is open.
  act(() => simulatedPhone.appState.set('background'));
  simulatedPhone.clock.set('2025-06-23T08:00');
  act(() => simulatedPhone.appState.set('active'));
  await screen.findByText('Completed');
  expect(screen.queryByTestId('start-experiment-button')).toBeNull();
});

test('a program that has ended leads to its results when the catalog has withdrawn it', async () => {
  simulatedPrograms.addCompleted(MAYA, STAIRS, { kept: 'every day' });
  simulatedProgramCatalog.withdraw(STAIRS);
  const { pageInFront } = await open();
  await screen.findByText('We no longer offer this program. Your results are still here.');
  expect(screen.queryByTestId('start-experiment-button')).toBeNull();
  fireEvent.click(await screen.findByRole('button', { name: /7 of 7 days done/ }));
  await waitFor(() => expect(pageInFront()).toMatchObject({ name: 'RiDezResultsPage' }));
});

test('a cancelled program leaves the list as it is by then, and the page closes', async () => {
  const id = simulatedPrograms.start(MAYA, STAIRS);
  const { pageNames } = await open();
  await press('Cancel program');
  programs.refuse(503);
  await pressInSheet('Cancel program');
  await seeToast('RidezExecutionGetError');
  programs.recover();

  const hold = steps.stopBefore(`programs.simulated.test/v1/experiments/${id}/cancel`);
  await press('Cancel program');
  const yes = within(await screen.findByRole('dialog')).getByRole('button', {
    name: 'Cancel program',
  });
  // Both presses are in one frame.
  act(() => [yes, yes].forEach((target) => fireEvent.click(target)));
  await act(() => hold.reached);
  simulatedPrograms.start(MAYA, STRONG);
  activeExperimentsDao.clearStatumCache();
  await act(() => activeExperimentsDao.refreshDataFromCloud('test'));
  hold.goOn();

  await seeToast('RiDezCancelSuccess');
  await waitFor(() => expect(pageNames()).toEqual(['HubPageRoute']));
  expect(toasts().filter((id) => id === 'RiDezCancelSuccess')).toHaveLength(1);
  const listed = getLabDomain().activeUserExperimentWrappers?.map(
    ({ userExperimentInstance }) => userExperimentInstance.experimentId,
  );
  expect(listed).toEqual([STRONG]);
});

test('earlier results are counted, and the given time is shown until a new one starts', async () => {
  const earlier = simulatedPrograms.addCompleted(MAYA, STAIRS, { kept: 'every day' });
  simulatedPrograms.addCompleted(MAYA, STAIRS, { kept: 'few days', endedDaysAgo: 20 });
  await completedExperimentsDao.refreshDataFromCloud('test');
  await open({ catalogExperimentId: STAIRS, userExperimentId: earlier });
  // These are the program's own days, and a card for each instance.
  expect(await screen.findAllByText('7 of 7 days done')).toHaveLength(2);
  expect(screen.getByText('2 of 7 days done')).toBeDefined();
  expect(screen.queryByRole('button', { name: 'Yes' })).toBeNull();

  await startStairs();
  await button('Yes');
  expect(screen.queryByTestId('start-experiment-button')).toBeNull();
});

test("an earlier day's question stays until its answer has arrived, or the person puts it off", async () => {
  const userExperimentId = simulatedPrograms.start(MAYA, STAIRS);
  simulatedPrograms.moveToNextDay(MAYA);
  const days = () => running()[0]?.adherence().segments[0]?.days ?? [];
  const adherenceDayId = days()[0]?.dayId;
  const params = { catalogExperimentId: STAIRS, userExperimentId, adherenceDayId };
  const { unmount } = await open(params);
  await screen.findByText('Did you do it on Thu, Jun 12?');
  await press('Not now');
  await button('Thursday - no answer yet');
  expect(screen.queryByText(/Did you do it on/)).toBeNull();
  unmount();

  await open(params);
  programs.refuse(400, 1);
  await press('No');
  await seeToast('RidezExecutionGetAdherenceError');
  await press('No');
  await button('Thursday - not done');
  const states = days().map(({ outcome }) => outcome.outcomeState);
  expect(states.slice(0, 2)).toEqual(['NOT_ADHERED', 'NO_DATA']);
});

test('a program that ends at midnight has ended on its open page too', async () => {
  simulatedPrograms.start(MAYA, STAIRS);
  await open();
  await screen.findByText('In Progress');
  act(() => simulatedPhone.appState.set('background'));
  simulatedPhone.clock.set('2025-06-23T08:00');
  act(() => simulatedPhone.appState.set('active'));
  await screen.findByText('Completed');
});

test('a page that fails can be tried again, and a metric leads to its page', async () => {
  catalog.refuse(503);
  const { pageInFront } = await open();
  const again = await button('Try again');
  catalog.recover();
  fireEvent.click(again);
  fireEvent.click(await screen.findByRole('link', { name: 'Steps' }));
  await waitFor(() =>
    expect(pageInFront()).toMatchObject({
      name: 'ActivityBiometricDetailPage',
      params: { biometric: 'steps' },
    }),
  );
});

test('until the phone knows what runs, a program can be read, and none is offered', async () => {
  simulatedPrograms.start(MAYA, STAIRS);
  programs.silence();
  await open();
  await screen.findByText('Details');
  expect(screen.queryByTestId('start-experiment-button')).toBeNull();
  expect(screen.queryByRole('alert')).toBeNull();
  programs.recover();
});

test('a newer revision is shown before it starts', async () => {
  await open({ catalogExperimentId: STAIRS, revisionId: '2' });
  await press('Start program');
  programs.refuse(412, 1);
  await pressInSheet('Start program');
  await seeToast('StartLabOutdated');
  await startStairs();
  await screen.findByText('Did you take the stairs today?');
});
