import { fireEvent, screen, waitFor } from '@testing-library/react';
import { act } from 'react';
import { beforeEach, expect, test } from 'vitest';

import { simulatedCloud, simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { openPage, startOnEmptyHome } from '#simulator/testing';

const MAYA = 'person-maya';
const { analytics, band, metrics } = simulatedPhone;

const press = async (name: string | RegExp) =>
  fireEvent.click(await screen.findByRole('button', { name }));
const see = (text: string | RegExp) => screen.findByText(text);
const seeGoal = (goal: number) =>
  screen.findByRole('button', { name: `Weekly goal, ${goal} points` });
const picker = () => screen.findByTestId<HTMLSelectElement>('PickerComponent');
const pick = async (value: number) =>
  fireEvent.change(await picker(), { target: { value: String(value) } });
const successRate = (method: string) => metrics.values(method, 'SuccessRate');

async function openSheet(goal: number) {
  await startOnEmptyHome();
  await openPage('ActivityGoalsSettingsPage');
  fireEvent.click(await seeGoal(goal));
}

beforeEach(() => simulatedPhone.reset({ paired: true }));

test('a goal is saved in a week without points, and a sync that fails is tried once more', async () => {
  simulatedHealthData.hideHistory(MAYA);
  await openSheet(150);
  await waitFor(() => expect(band.traces().length).toBeGreaterThan(0));
  band.leaveReach();
  await pick(600);
  await press('Save');

  await seeGoal(600);
  await see(/didn't reach your band/);
  expect(successRate('uiSyncDurationAfterGoalUpdate')).toEqual([0]);
  expect(successRate('uiResyncDurationAfterGoalUpdate')).toEqual([0]);
});

test('a reset goes to the band and brings the ladder back', async () => {
  simulatedHealthData.setWeeklyGoal(MAYA, 600);
  await openSheet(600);
  await press('Reset');
  expect(screen.queryByRole('button', { name: /^(Save|Reset)$/ })).toBeNull();

  await seeGoal(150);
  await see('Your goal is back to the standard.');
  expect(successRate('uiSyncDurationAfterGoalDeleted')).toEqual([1]);
});

test('a refused request closes the sheet and leaves the goal as it was', async () => {
  await openSheet(150);
  await pick(600);
  simulatedCloud.service('healthData').refuse(400);
  await press('Save');

  await see(/didn't reach your band/);
  await seeGoal(150);
  expect(successRate('setWeeklyScore')).toEqual([0]);
  expect(successRate('uiSyncDurationAfterGoalUpdate')).toEqual([]);
});

test('without a network the sheet says so, and keeps what was chosen for the next try', async () => {
  await openSheet(150);
  await pick(600);
  simulatedPhone.network.goOffline();
  await press('Save');
  await see(/^You're offline/);
  await screen.findByRole('button', { name: 'Save' });
  expect((await picker()).value).toBe('600');

  act(() => simulatedPhone.network.goOnline());
  await press('Save');
  await seeGoal(600);
});

test('two quick presses on "Save" send one request', async () => {
  await openSheet(150);
  await pick(600);
  const save = await screen.findByRole('button', { name: 'Save' });
  act(() => {
    save.click();
    save.click();
  });

  await seeGoal(600);
  expect(successRate('setWeeklyScore')).toEqual([1, 1]);
});

test('a dismissed sheet starts at the goal again, and its events keep the last pick', async () => {
  await openSheet(150);
  const values = [...(await picker()).options].map(({ value }) => value);
  expect([values.length, values[0], values.at(-1)]).toEqual([491, '50', '2500']);

  await pick(600);
  await press('Close');
  fireEvent.click(await seeGoal(150));
  expect((await picker()).value).toBe('150');
  await press('Close');

  const logged = () =>
    analytics
      .events('activity_weekly_goal_modal')
      .map(({ attributes }) => `${attributes.action} ${attributes.value}`);
  await waitFor(() =>
    expect(logged()).toEqual([
      'Open 150',
      'GoalSelected 600',
      'Dismiss 600',
      'Open 150',
      'Dismiss 600',
    ]),
  );
});
