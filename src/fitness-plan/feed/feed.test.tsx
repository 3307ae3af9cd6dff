import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { pfpActionCreators, type PfpPhase } from '#fitness-plan';
import {
  clearStoredFgsOverrides,
  dispatchPFPAction,
  PFP_FEATURE,
  setStoredFgsOverride,
} from '#fitness-plan/base';
import { fetchAllPfpData } from '#fitness-plan/data';
import type { LoadedCard, PresentableDataListener } from '#home/contract';
import { Authentication } from '#platform/authentication';
import { rivuzePresentationClient } from '#presentation/client';
import { simulatedCloud, simulatedRecommendations } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { feedRequest, gatherCards, renderPages } from '#simulator/testing';

import { MAYA, startPlanStore, THEO } from '../plan.fixtures';
import * as home from './home/listener';
import * as hub from './hub/listener';
import { PFPHubCardNoPlan, PfpIntakeInFeed, PFPIngressCard, PFPUpNextInFeed } from './index';

const { INTAKE_KEY, UP_NEXT_KEY } = home;
const { CARD_KEY, INGRESS_KEY } = hub;
const { experiments } = simulatedPhone;
const PINNED = 'QWV_ALPHA_578479';
const service = simulatedCloud.service('recommendations');

async function start(phase?: PfpPhase) {
  await startPlanStore(phase);
  await rivuzePresentationClient.initialize([
    { name: 'Plan', schemaVersionMap: { PersonalizedFitnessPlans: 2 } },
  ]);
}
beforeEach(() => start());

async function loadAll(listener: Omit<PresentableDataListener, 'name'>): Promise<LoadedCard[]> {
  const cards = await gatherCards(listener.registerPresentableData(feedRequest));
  const loads = cards.map((card) => gatherCards(listener.loadPresentableData(feedRequest, card)));
  return (await Promise.all(loads)).flat();
}
const keysOf = async (listener: Omit<PresentableDataListener, 'name'>) =>
  (await loadAll(listener)).map(({ key }) => key);
const wish = async () => (await home.requestForZpxWidgets())?.pageSlotMappings;

/** Restarts the application. A change of person clears its memory. */
async function restart() {
  await Authentication.setCurrentPersonId(THEO);
  dispatchPFPAction(pfpActionCreators.initialize());
  await Authentication.setCurrentPersonId(MAYA);
}

async function startPlan() {
  simulatedRecommendations.start(MAYA);
  await fetchAllPfpData();
}

test('the next start remembers the plan, and asks no service for its place on home', async () => {
  await clearStoredFgsOverrides();
  simulatedRecommendations.start(MAYA);
  expect(await wish()).toEqual({});
  await loadAll(home);

  await restart();
  const countRequests = () =>
    [service, simulatedCloud.service('gating')].flatMap((each) => each.requests()).length;
  const before = countRequests();
  expect(await wish()).toEqual({ Homepage: ['FitnessPlanContent'] });
  expect(countRequests()).toBe(before);

  await setStoredFgsOverride(PFP_FEATURE, 'DISABLED');
  await restart();
  await loadAll(home);
  expect(await wish(), 'it is off by now').toEqual({});
});

test('where the feature is off, there is no card and no request', async () => {
  await start('DISABLED');
  const before = service.requests().length;
  expect([await loadAll(home), await loadAll(hub), await wish()]).toEqual([[], [], {}]);
  expect(service.requests()).toHaveLength(before);
});

test('home and the hub invite until there is a plan, and home says when one begins tomorrow', async () => {
  expect(await loadAll(home)).toMatchObject([
    { key: INTAKE_KEY, data: { bodyText: 'Workouts that lead to your goal' } },
  ]);
  expect(await keysOf(hub)).toEqual([INGRESS_KEY, CARD_KEY]);
  expect(await wish()).toEqual({});

  await startPlan();
  expect(await keysOf(home)).toEqual([]);
  expect(await keysOf(hub)).toEqual([INGRESS_KEY]);

  simulatedRecommendations.moveBack(MAYA, -1);
  await fetchAllPfpData();
  expect(await keysOf(home)).toEqual([INTAKE_KEY]);
});

test('while nobody knows whether there is a plan, or what to say, no card is given up', async () => {
  service.breakOff();
  const load = (key: string, listener: Omit<PresentableDataListener, 'name'>) =>
    gatherCards(
      listener.loadPresentableData(feedRequest, { key, slotType: '', component: () => null }),
    );
  await expect(load(INTAKE_KEY, home)).rejects.toThrow(/isn't known/);
  await expect(load(UP_NEXT_KEY, home)).rejects.toThrow(/isn't known/);
  await expect(load(CARD_KEY, hub)).rejects.toThrow(/isn't known/);

  service.recover();
  simulatedCloud.service('presentation').breakOff();
  await expect(load(INTAKE_KEY, home)).rejects.toBeInstanceOf(Error);
});

test.each(['ALPHA', 'BETA 1', 'BETA 3'] as const)(
  'in %s the next workouts stand in one place: pinned, or in the feed',
  async (phase) => {
    await start(phase);
    simulatedRecommendations.start(MAYA, undefined, phase === 'BETA 3' ? 2 : 1);
    simulatedRecommendations.moveBack(MAYA, 3);
    const isPinned = phase !== 'ALPHA';
    experiments.setTreatment(PINNED, 'T1');
    expect(await keysOf(home)).toEqual(isPinned ? [] : [UP_NEXT_KEY]);
    expect(await wish()).toEqual(isPinned ? { Homepage: ['FitnessPlanContent'] } : {});

    experiments.setTreatment(PINNED, 'C');
    expect(await keysOf(home)).toEqual([UP_NEXT_KEY]);
  },
);

test("next workouts that can't be loaded are no reason to give up their card", async () => {
  experiments.setTreatment(PINNED, 'C');
  simulatedRecommendations.start(MAYA);
  simulatedRecommendations.moveBack(MAYA, 3);
  await fetchAllPfpData();
  dispatchPFPAction(pfpActionCreators.resetWeeklyPlans());
  service.breakOff();
  await expect(loadAll(home)).rejects.toThrow(/next workouts/);
});

const texts = {
  bodyText: 'Begin',
  intakeInProgressBodyText: 'Go on',
  intakeCompletedBodyText: 'Ready',
};
const Cards = () => (
  <>
    <PfpIntakeInFeed {...texts} />
    <PFPHubCardNoPlan />
    <PFPIngressCard />
    <PFPUpNextInFeed />
  </>
);
const Target = () => null;
const openCards = () =>
  renderPages(
    {
      Cards: { screen: Cards },
      FitnessIntakeFlow: { screen: Target },
      FitnessHubPage: { screen: Target },
    },
    'Cards',
    undefined,
    { keepsStore: true },
  );

test('the cards say how far the intake has come, and lead on', async () => {
  await fetchAllPfpData();
  const { pageInFront } = await openCards();
  screen.getByText('Begin');
  screen.getByText('Create my plan');
  expect(screen.queryByTestId('pfp-up-next-in-feed')).toBeNull();
  act(() => dispatchPFPAction(pfpActionCreators.setIsIntakeInProgress(true)));
  screen.getByText('Go on');
  fireEvent.click(screen.getByTestId('pfp_ingress'));
  expect(pageInFront().name).toBe('FitnessIntakeFlow');
});

test('with a plan, all ways lead to its hub', async () => {
  await startPlan();
  const { pageInFront } = await openCards();
  screen.getByText('Ready');
  await screen.findByTestId('pfp-up-next-in-feed');
  fireEvent.click(screen.getByTestId('pfp_ingress'));
  expect(pageInFront().name).toBe('FitnessHubPage');
});

test('home shows the workouts that it knew last, and waits neither for figures nor for the service', async () => {
  await startPlan();
  const { unmount } = await openCards();
  await screen.findByRole('button', { name: /^Workout 1/ });
  await vi.waitFor(() =>
    expect(simulatedPhone.storage.get('personRecord:fitnessPlan')).toContain('recommendationId'),
  );
  unmount();
  await restart();
  service.silence();
  await openCards();
  await screen.findByRole('button', { name: /^Workout 1/ });
});

test.each([
  ['while nobody knows whether there is a plan', () => service.refuse(503)],
  ['after its last day', () => simulatedRecommendations.moveBack(MAYA, 84)],
])('%s, the way to the plan leads to its hub', async (_, prepare) => {
  simulatedRecommendations.start(MAYA);
  prepare();
  await fetchAllPfpData();
  const { pageInFront } = await openCards();
  fireEvent.click(screen.getByTestId('pfp_ingress'));
  expect(pageInFront().name).toBe('FitnessHubPage');
});
