import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { dispatch } from '#core/store';
import { fitnessActionCreators, pfpActionCreators, type PfpPhase } from '#fitness-plan';
import { Authentication } from '#platform/authentication';
import { rivuzePresentationClient } from '#presentation/client';
import { Fitness } from '#presentation/schema';
import {
  simulatedCloud,
  simulatedHealthData,
  simulatedPresentation,
  simulatedRecommendations,
} from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import { fitnessManifest, pfpManifest } from '../manifest';
import { MAYA, startPlanStore, THEO } from '../plan.fixtures';
import { fitnessPresentationManifest } from '../presentationManifest';
import { startActivityData } from './activity.fixtures';
import { initializePfpPhase } from './data/initializePfpPhase';
import { expectNoRedraws } from './expectNoRedraws.fixtures';
import { FitnessDomainSubHeader } from './sections/FitnessDomainSubHeader';

async function start(phase: PfpPhase = 'BETA 3', { hasPlan = true } = {}): Promise<void> {
  await startPlanStore(phase);
  startActivityData();
  await Authentication.invalidateTokenCache();
  await rivuzePresentationClient.initialize([fitnessPresentationManifest]);
  if (hasPlan) simulatedRecommendations.start(MAYA, {}, phase === 'BETA 1' ? 1 : 2);
  await initializePfpPhase();
}

const open = (page = 'FitnessHubPage', beneath: string[] = []) =>
  renderPages(
    { ...fitnessManifest.pages, ...fitnessManifest.debugPages, ...pfpManifest.pages },
    page,
    page === 'PFPNotificationArrivalPage' ? { notificationAction: 'BODY_SCAN' } : undefined,
    { keepsStore: true, beneath, otherPages: ['TwirlCaptureNavigationWrapper'] },
  );

const findWorkout = () => screen.findByRole('button', { name: /^Workout 1/ });
const invitation = () => screen.queryByText('Create my plan');

const place = (...sections: object[]) =>
  simulatedPresentation.place({ pageId: 'FitnessHub', slotName: 'Sections' }, sections);

test('the hub shows what the service places there, and counts each section once', async () => {
  await start('BETA 2');
  place(
    new Fitness.FitnessPersonalizedCardV1({}),
    new Fitness.ActivityGraphSectionV1({}),
    new Fitness.WeeklyContentSectionV1({}),
    new Fitness.HeroMetricCardsV1({}),
    new Fitness.NutritionComponentV1({}),
    new Fitness.PFPEditPlanV1({}),
  );
  await open();
  await findWorkout();
  screen.getByLabelText('12 weeks program, work out 3 times per week');
  expect(screen.getAllByRole('heading', { level: 2 }).map((each) => each.textContent)).toEqual([
    'POINTS PER DAY',
    'THIS WEEK',
    'PROGRESS',
  ]);
  screen.getByText('0/3');
  expect(invitation()).toBeNull();

  act(() => dispatch(fitnessActionCreators.setDisplayOptions({ fitnessPlan: {} })));
  for (const method of [
    'FitnessHubMount',
    'PersonalizedCardMount',
    'WeeklyContentSectionMount',
    'HeroMetricCardsMount',
    'NutritionComponentMount',
    'PfpEditPlanMount',
  ]) {
    expect(simulatedPhone.metrics.values(method, 'Count')).toEqual([1]);
  }
});

test('who has no plan is invited to one, and can take a body scan all the same', async () => {
  await start('BETA 3', { hasPlan: false });
  const { pageInFront } = await open();
  await waitFor(() => expect(invitation()).not.toBeNull());
  // There's a title, and no empty line under it.
  expect(screen.getAllByTestId('header-title')).toHaveLength(1);
  expect(screen.queryByText('THIS WEEK')).toBeNull();
  expect(screen.queryByText(/Workouts$/)).toBeNull();

  await waitFor(() => {
    fireEvent.click(screen.getByTestId('body_fat'));
    screen.getByRole('dialog');
  });
  fireEvent.click(screen.getByTestId('second-button-id'));
  fireEvent.click(screen.getByText('Create my plan'));
  await waitFor(() => expect(pageInFront().name).toBe('FitnessIntakeFlow'));
});

test('who has finished a plan sees first what it has changed, and then the way to the next', async () => {
  await start('BETA 3');
  for (const day of ['03-25', '06-12']) {
    simulatedHealthData.addBodyScans(MAYA, 1, `2025-${day}T08:00:00+02:00`);
  }
  simulatedRecommendations.moveBack(MAYA, 84);
  await open();
  await screen.findByRole('img', { name: /^Body fat from/ });
  expect(screen.getAllByRole('heading', { level: 2 }).map((each) => each.textContent)).toEqual([
    'YOUR RESULT',
    'A plan that suits you',
    'PROGRESS',
  ]);
  expect(screen.getAllByTestId('chart-point')).toHaveLength(2);
  expect(screen.queryByText(/target/i), 'it is too late for one').toBeNull();
  expect(screen.queryByTestId('body_fat'), 'each figure stands there once').toBeNull();
  screen.getByTestId('weight');
});

test('who was never measured has no result after a plan, and is invited to the next', async () => {
  await start('BETA 3');
  simulatedRecommendations.moveBack(MAYA, 84);
  await open();
  await waitFor(() => expect(invitation()).not.toBeNull());
  await waitFor(() => expect(screen.queryByText('YOUR RESULT')).toBeNull());
});

test('while the plan is off nobody is invited to it', async () => {
  await start('DISABLED', { hasPlan: false });
  await open();
  await screen.findByText('PROGRESS');
  await act(() => vi.dynamicImportSettled());
  expect(invitation()).toBeNull();
  expect(simulatedCloud.service('recommendations').requests()).toEqual([]);
});

test("what can't be loaded is said, and comes with the network", async () => {
  await start();
  const services = [
    simulatedCloud.service('presentation'),
    simulatedCloud.service('recommendations'),
  ];
  simulatedPhone.network.goOffline();
  services.forEach((service) => service.breakOff());
  await open();
  await screen.findByRole('button', { name: /try again/i });
  expect(invitation()).toBeNull();

  services[0]?.recover();
  act(() => simulatedPhone.network.goOnline());
  await screen.findByText("Your plan couldn't be loaded");
  expect(invitation()).toBeNull();

  services[1]?.recover();
  fireEvent.click(screen.getByRole('button', { name: 'Try again' }));
  await findWorkout();
});

test('without the presentation service the hub has its own sections, as they stood last', async () => {
  await start();
  place(new Fitness.HeroMetricCardsV1({}), new Fitness.WeeklyContentSectionV1({}));
  const { unmount } = await open();
  await findWorkout();
  const titles = () => screen.getAllByRole('heading', { level: 2 }).map((each) => each.textContent);
  await waitFor(() => expect(titles()).toEqual(['PROGRESS', 'THIS WEEK']));
  unmount();

  await rivuzePresentationClient.clearCache();
  simulatedCloud.service('presentation').silence();
  await open();
  await findWorkout();
  expect(titles()).toEqual(['PROGRESS', 'THIS WEEK']);
  expect(screen.queryByRole('button', { name: /try again/i })).toBeNull();
});

test.each([
  ['says that its workouts are missing', 0, "This week's workouts couldn't be loaded yet."],
  ['after the last one finds the plan ended', 77, 'Create my plan'],
])('a new week without a network %s', async (_, daysBefore, text) => {
  await start();
  simulatedRecommendations.moveBack(MAYA, daysBefore);
  const { unmount } = await open();
  await findWorkout();
  unmount();

  simulatedPhone.clock.set('2025-06-20T09:00');
  simulatedPhone.network.goOffline();
  await open();
  await screen.findByText(text);
  expect(screen.queryByTestId('loading-up-next-component-1')).toBeNull();
  expect(screen.queryByText(/^Week 13/)).toBeNull();
});

test('after a restart without a network the hub shows what it knew, and tells of it once', async () => {
  await start();
  simulatedRecommendations.moveBack(MAYA, 14);
  startActivityData().setRestingHeartRate('2025-06-12', 57);
  const { unmount } = await open();
  await findWorkout();
  await screen.findByText('Take a body scan to follow your body fat');
  await waitFor(() => expect(screen.getByTestId('resting_heart_rate').textContent).toMatch(/57/));
  unmount();

  await Authentication.setCurrentPersonId(THEO);
  dispatch(pfpActionCreators.initialize());
  await Authentication.setCurrentPersonId(MAYA);
  simulatedPhone.network.goOffline();
  startActivityData().tell('2025-06-12', {
    type: 'Error',
    data: null,
    error: new Error('Offline'),
  });
  await open();
  await findWorkout();
  screen.getByText('0/3');
  await screen.findByText('Take a body scan to follow your body fat');
  await waitFor(() => expect(screen.getByTestId('resting_heart_rate').textContent).toMatch(/57/));
  await screen.findByText("You're offline");
  await act(() => vi.dynamicImportSettled());
  expect(screen.getAllByRole('button', { name: /try again/i })).toHaveLength(1);
  expect(toastApi.get().toast).toEqual([]);

  act(() => simulatedPhone.network.goOnline());
  await waitFor(() => expect(screen.queryByText("You're offline")).toBeNull());
  screen.getByText('0/3');
});

const twelveWeeks = { planDuration: { planLength: 12 }, enableBeta2Header: true };

test.each([
  ['12 weeks | 3x per week', { ...twelveWeeks, outcomeGoalDuration: 3 }],
  ['12 weeks |  x per week', twelveWeeks],
  [
    '1 week | 3x per week',
    { ...twelveWeeks, planDuration: { planLength: 1 }, outcomeGoalDuration: 3 },
  ],
  [' ', { enableBeta2Header: true, outcomeGoalDuration: 3 }],
  ['Jun 9 – 15', { ...twelveWeeks, enableBeta2Header: false }],
  ['Jun 11 – 17', { ...twelveWeeks, enableBeta2Header: false, startDate: '2025-06-04' }],
])('below the title stands "%s"', (text, props) => {
  render(<FitnessDomainSubHeader {...props} />);
  expect(screen.getByTestId('header-title').textContent).toBe(text);
});

test('a developer sees other options at once, except for the week', async () => {
  await start();
  place(new Fitness.WeeklyContentSectionV1({}), new Fitness.PFPEditPlanV1({}));
  const { unmount } = await open('FitnessHubDebugPage');
  fireEvent.click(screen.getByRole('switch', { name: 'enableEditPlanButton' }));
  unmount();
  await open();
  await findWorkout();
  screen.getByText('THIS WEEK');
  const editButton = () => screen.queryByRole('button', { name: /^Change or end my plan/i });
  expect(editButton()).toBeNull();
  act(() => dispatch(fitnessActionCreators.clearDebugDisplayOptions()));
  expect(editButton()).not.toBeNull();
});

test('a developer looks for a resting heart rate from any day on', async () => {
  await start();
  startActivityData().setRestingHeartRate('2025-06-02', 57);
  await open('FitnessUseRhrFromBivoDebugPage');
  expect(screen.queryByText('--- Value: 57')).toBeNull();

  const apply = screen.getByTestId('apply_input-date');
  const enter = (value: string) =>
    fireEvent.change(screen.getByLabelText('Initial date'), { target: { value } });
  enter('2025-06-');
  expect(apply).toHaveProperty('disabled', true);
  enter('2025-06-05');
  fireEvent.click(apply);
  await screen.findByText('--- Value: 57');
  screen.getByText('2025-06-02');
});

test('there is one hub, also after a reminder', async () => {
  await start();
  const { pageNames } = await open('PFPNotificationArrivalPage', ['FitnessHubPage']);
  await waitFor(() =>
    expect(pageNames()).toEqual(['FitnessHubPage', 'TwirlCaptureNavigationWrapper']),
  );
});

test('what changes elsewhere in the store redraws nothing', async () => {
  await start();
  await open();
  await findWorkout();
  await act(() => vi.dynamicImportSettled());
  await expectNoRedraws();
});
