import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { getPfpDomain, pfpActionCreators } from '#fitness-plan';
import { dispatchPFPAction } from '#fitness-plan/base';
import { fetchAllPfpData, getCardsDataFromLabs } from '#fitness-plan/data';
import { Authentication } from '#platform/authentication';
import { ONE_MINUTE_MS } from '#platform/utilities';
import { getLabDomain } from '#programs/base';
import { simulatedCloud, simulatedHealthData, simulatedRecommendations } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { toastApi } from '#ui/toasts';

import { doneWorkout, MAYA, THEO } from '../../plan.fixtures';
import { UpNextWorkoutComponentSmall } from '../index';
import { beginPlan, showPlan } from '../upNext.fixtures';
import { CheckInInformationButton } from './CheckInInformationButton';

const NOT_COUNTED = "Your workout is done, but it couldn't be counted in your plan.";

const isLoading = () => getPfpDomain().miscFlags.areRecommendationsLoading;
const countCounted = () => simulatedRecommendations.plansOf(MAYA)[0]?.counted.length;
const toasts = () => toastApi.get().toast.map(({ text }) => text);
const warnings = () => simulatedPhone.log.messages({ tag: 'PfpPlatform', level: 'warn' });

/** Starts this week's first workout. */
async function startWorkout() {
  const [workout] = getPfpDomain().weeklyPlans.get(1)?.recommendations ?? [];
  if (!workout) throw new Error('The week is empty.');
  const [cardData] = getCardsDataFromLabs(getLabDomain(), [workout.primaryContent]) ?? [];
  const { getWorkoutEvents } = await showPlan(() => (
    <UpNextWorkoutComponentSmall
      cardData={cardData}
      recommendationsSetId={workout.recommendationId}
    />
  ));
  fireEvent.click(screen.getByRole('button', { name: new RegExp(`^${cardData?.title}`) }));
  return getWorkoutEvents();
}

beforeEach(async () => {
  await beginPlan();
  while (toasts().length > 0) toastApi.pop();
});

test('a workout whose session is never stored is told after 15 seconds, and can still count', async () => {
  const events = await startWorkout();
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true });
  events.onWorkoutComplete?.();
  expect(isLoading()).toBe(true);
  vi.advanceTimersByTime(14_000);
  expect(toasts()).toEqual([]);
  vi.advanceTimersByTime(1000);
  expect(toasts()).toEqual([NOT_COUNTED]);
  expect(isLoading()).toBe(false);
  vi.useRealTimers();

  events.onWorkoutDetailsAvailable?.('session', true);
  events.onWorkoutDetailsAvailable?.('session', true);
  await waitFor(() => expect(countCounted()).toBe(1));
  expect(warnings()).toEqual([
    'WorkoutComplete called without onWorkoutDetailsAvailable!',
    'onWorkoutDetailsAvailable called multiple times',
  ]);
});

test('a workout that the service refuses counts by itself once that is well again', async () => {
  const events = await startWorkout();
  simulatedHealthData.putSession(MAYA, doneWorkout);
  const service = simulatedCloud.service('recommendations');
  service.refuse(503);
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true });
  events.onWorkoutComplete?.(doneWorkout.id, true);
  await vi.advanceTimersByTimeAsync(10);
  events.onWorkoutDetailsAvailable?.(doneWorkout.id, true);
  await waitFor(() => expect(toasts()).toEqual([expect.stringContaining('a little later')]));

  service.recover();
  await vi.advanceTimersByTimeAsync(ONE_MINUTE_MS);
  await waitFor(() => expect(countCounted()).toBe(1));
});

test('what was left, or was too little, counts for nothing', async () => {
  const events = await startWorkout();
  events.onWorkoutCancel?.();
  events.onWorkoutDetailsAvailable?.('session', true);
  expect(warnings()).toEqual(['onWorkoutDetailsAvailable called without "onWorkoutComplete"']);
  expect(isLoading()).toBe(false);

  events.onWorkoutComplete?.();
  events.onWorkoutDetailsAvailable?.('session', false);
  expect(isLoading()).toBe(false);
  expect(countCounted()).toBe(0);
});

test("a workout of the person before doesn't count for the next one's plan", async () => {
  const events = await startWorkout();
  events.onWorkoutComplete?.();
  await Authentication.setCurrentPersonId(THEO);
  dispatchPFPAction(pfpActionCreators.initialize());
  events.onWorkoutDetailsAvailable?.('session', true);
  expect(isLoading(), 'it is being counted').toBe(false);
});

test("a workout of the plan before doesn't count for the one that has taken its place", async () => {
  const events = await startWorkout();
  events.onWorkoutComplete?.('session', true);
  simulatedRecommendations.cancel(MAYA);
  simulatedRecommendations.start(MAYA);
  await fetchAllPfpData();
  events.onWorkoutDetailsAvailable?.('session', true);
  await waitFor(() => expect(toasts()).toEqual([NOT_COUNTED]));
  expect(isLoading()).toBe(false);
  const sent = simulatedCloud.service('recommendations').requests();
  expect(sent.filter(({ url }) => url.includes('auto'))).toEqual([]);
});

test('a check-in is explained', async () => {
  render(<CheckInInformationButton showOnlyInfoIcon />);
  fireEvent.click(screen.getByRole('button', { name: 'What is a check-in?' }));
  fireEvent.click(await screen.findByTestId('check-in-bottom-sheet'));
  await waitFor(() => expect(screen.queryByTestId('check-in-label-picture')).toBeNull());
});
