import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { Profiler } from 'react';
import { expect, test, vi } from 'vitest';

import { dispatch, getActionCreators } from '#core/store';
import { getPfpDomain, pfpActionCreators } from '#fitness-plan';
import { dispatchPFPAction } from '#fitness-plan/base';
import { dismissBodyScanReminderForTwoWeeks, getCardsDataFromLabs } from '#fitness-plan/data';
import { getLabDomain } from '#programs/base';
import { simulatedCloud, simulatedRecommendations } from '#simulator/cloud';
import { processorTimeOf, untilFastEnough } from '#simulator/testing';

import { MAYA } from '../../plan.fixtures';
import { PfpUpNextWidget, usePfpUpNextWidget } from '../index';
import { beginPlan, showPlan } from '../upNext.fixtures';

const service = simulatedCloud.service('recommendations');
const findWorkout = (name: RegExp) => screen.findByRole('button', { name });
const getThisWeek = () => getPfpDomain().weeklyPlans.get(1)?.recommendations ?? [];
const countedContents = () =>
  simulatedRecommendations.plansOf(MAYA)[0]?.counted.map(({ content }) => content.contentId);

const saveDates = (...dates: Parameters<typeof pfpActionCreators.saveBenchmarksRecommendations>) =>
  act(() => dispatchPFPAction(pfpActionCreators.saveBenchmarksRecommendations(...dates)));

test('a workout that was started here counts for its own recommendation, and is done then', async () => {
  await beginPlan();
  // The catalog no longer has the first workout.
  const [first, second, ...others] = getThisWeek();
  if (!first || !second) throw new Error('The week is empty.');
  const withdrawn = { contentId: 'workout-withdrawn', contentType: 'WORKOUT' };
  const recommendations = [{ ...first, primaryContent: withdrawn }, second, ...others];
  dispatchPFPAction(pfpActionCreators.setWeeklyPlans(1, { planWeek: 1, recommendations }));

  const { getWorkoutEvents } = await showPlan(PfpUpNextWidget);
  fireEvent.click(await findWorkout(/^Workout 1/));
  const events = getWorkoutEvents();
  act(() => events.onWorkoutComplete?.());
  screen.getByTestId('loading-up-next-component-1');
  act(() => events.onWorkoutDetailsAvailable?.('session', true));

  await screen.findByText('Done on Jun 11');
  screen.getByText('Workout 2');
  expect(countedContents()).toEqual([second.primaryContent.contentId]);
});

test('another workout may be done in the place of a recommended one', async () => {
  await beginPlan();
  const { getWorkoutEvents, pageInFront } = await showPlan(PfpUpNextWidget);
  const [swap] = await screen.findAllByRole('button', { name: /^Swap/ });
  if (swap) fireEvent.click(swap);
  // The catalog no longer has one of the three alternatives.
  await screen.findByText('Workouts to choose from: 2');
  const choice = getThisWeek()[0]?.alternativeContent.at(-1);
  const [card] = getCardsDataFromLabs(getLabDomain(), choice ? [choice] : []) ?? [];
  fireEvent.click(within(screen.getByRole('dialog')).getByText(card?.title ?? ''));

  await waitFor(() => expect(pageInFront().params).toMatchObject({ contentId: choice?.contentId }));
  act(() => getWorkoutEvents().onWorkoutComplete?.());
  act(() => getWorkoutEvents().onWorkoutDetailsAvailable?.('session', true));
  await waitFor(() => expect(countedContents()).toEqual([choice?.contentId]));
  expect(getThisWeek()).toHaveLength(2);
});

test("a week that can't be loaded says so, and can be tried again", async () => {
  await beginPlan();
  dispatchPFPAction(pfpActionCreators.resetWeeklyPlans());
  service.refuse(503);
  await showPlan(PfpUpNextWidget);
  await screen.findByText("Your plan couldn't be loaded");

  service.recover();
  fireEvent.click(screen.getByRole('button', { name: 'Try again' }));
  await findWorkout(/^Workout 1/);
});

test('measurements show from their day on', async () => {
  await beginPlan();
  const { pageInFront } = await showPlan(PfpUpNextWidget);
  saveDates('2025-06-12', '2025-06-12', '2025-06-12', '2025-06-12');
  await findWorkout(/^Workout 1/);
  expect(screen.queryByText('Measure how you move')).toBeNull();

  saveDates('2025-06-11', '2025-06-11', '2025-06-11', '2025-06-11');
  await screen.findByText('Measure body fat');
  screen.getByText('Enter your weight');
  expect(screen.queryByRole('button', { name: /Resting heart rate/ })).toBeNull();
  fireEvent.click(screen.getByText('Measure how you move'));
  await waitFor(() => expect(pageInFront().name).toBe('BraskSetupPage'));
});

test('a body scan that was put off has no row', async () => {
  await beginPlan();
  await dismissBodyScanReminderForTwoWeeks();
  await showPlan(PfpUpNextWidget);
  saveDates(undefined, '2025-06-11', '2025-06-11');
  await screen.findByText('Enter your weight');
  expect(screen.queryByText('Measure body fat')).toBeNull();
});

test('the first generation recommends as many workouts as are left', async () => {
  await beginPlan('BETA 1');
  await showPlan(PfpUpNextWidget);
  await findWorkout(/^Workout 3/);
  expect(screen.getAllByRole('button', { name: /^Swap/ })).toHaveLength(1);
});

test('who takes another workout in the first generation gets other recommendations', async () => {
  await beginPlan('BETA 1');
  const { recommendationsSetId: id } = getPfpDomain().fitnessRecommendations ?? {};
  const { getWorkoutEvents } = await showPlan(PfpUpNextWidget);
  fireEvent.click(await findWorkout(/^Swap/));
  const [, choice] = getPfpDomain().fitnessRecommendations?.recommendedContentIds ?? [];
  const [card] = getCardsDataFromLabs(getLabDomain(), choice ? [choice] : []) ?? [];
  fireEvent.click(within(await screen.findByRole('dialog')).getByText(card?.title ?? ''));
  await waitFor(() =>
    expect(getPfpDomain().fitnessRecommendations?.recommendationsSetId).not.toBe(id),
  );

  getWorkoutEvents().onWorkoutComplete?.();
  getWorkoutEvents().onWorkoutDetailsAvailable?.('session', true);
  await waitFor(() => expect(countedContents()).toEqual([choice?.contentId]));
});

test('the first phase shows nothing once the goal is met', async () => {
  await beginPlan('ALPHA');
  await showPlan(() => usePfpUpNextWidget().state);
  await screen.findByText('Success');
  const record = { day: '2025-06-11', content: { contentId: 'any', contentType: 'WORKOUT' } };
  act(() => dispatchPFPAction(pfpActionCreators.saveAdherence([record, record, record])));
  await screen.findByText('Empty');
});

test('other domains’ dispatches redraw nothing, and cost nothing', async () => {
  await beginPlan();
  const redraw = vi.fn();
  await showPlan(() => (
    <Profiler id="widget" onRender={redraw}>
      <PfpUpNextWidget />
    </Profiler>
  ));
  await findWorkout(/^Workout 1/);
  await act(() => vi.dynamicImportSettled());
  redraw.mockClear();
  await untilFastEnough(() => {
    const time = processorTimeOf(() => {
      for (let dispatched = 0; dispatched < 1000; dispatched += 1)
        dispatch(getActionCreators().initializeWobQuest());
    });
    expect(time).toBeLessThan(100);
  });
  expect(redraw).not.toHaveBeenCalled();
});
