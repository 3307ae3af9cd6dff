import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { fetchAllPfpData } from '#fitness-plan/data';
import { Authentication } from '#platform/authentication';
import {
  simulatedCloud,
  simulatedHealthData,
  simulatedQuestionnaires,
  simulatedRecommendations,
} from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { pfpManifest, wobQuestManifest } from '../manifest';
import { MAYA, startPlanStore, THEO } from '../plan.fixtures';
import { answerAll, openPlanPage, press } from './byTouch.fixtures';

const { goalOf } = simulatedQuestionnaires;
const { plansOf, statusOf } = simulatedRecommendations;
const held = () => plansOf(MAYA).map((plan) => `${plan.goal} ${statusOf(plan)}`);
const recommendations = simulatedCloud.service('recommendations');

beforeEach(() => startPlanStore());

const open = (params?: { editPlan?: boolean; enhancePlan?: boolean }) =>
  openPlanPage('FitnessIntakeFlow', params);

async function startPlan(goal: string) {
  simulatedQuestionnaires.answer(MAYA, { goal: [goal] });
  simulatedRecommendations.start(MAYA);
  await fetchAllPfpData();
}

test('from the introduction to the hub', async () => {
  const { pageNames } = await open();
  await press('Get started');
  await answerAll('Gain muscle');
  await screen.findByRole('button', { name: 'Start without a scan' });
  expect(document.activeElement?.textContent).toMatch(/^Get more from your plan/);
  await press('Start without a scan');
  await press('Got it');
  await press('Continue');
  await press('See my plan');
  await waitFor(() => expect(pageNames()).toEqual(['HubPageRoute', 'FitnessHubPage']));
  expect(held()).toEqual(['GAIN_MUSCLE ACTIVE']);
});

/** Expects that these requests go out together: none is answered before all were sent. */
async function expectSideBySide(steps: readonly string[], act: () => Promise<unknown>) {
  const asked = steps.map((step) => simulatedPhone.steps.stopBefore(step));
  await act();
  await Promise.all(asked.map(({ reached }) => reached));
  asked.forEach(({ goOn }) => goOn());
}

test('the questions are loaded beside the plan, and former answers asked for once', async () => {
  await expectSideBySide(
    [
      'recommendations.simulated.test/plan/v2/latest/map',
      'recommendations.simulated.test/goals/v1/questionnaire/id/map',
    ],
    open,
  );
  await press('Get started');
  await screen.findByLabelText('Gain muscle');
  const requests = simulatedCloud.service('questionnaires').requests();
  expect(requests.filter(({ url }) => url.includes('/answers/'))).toHaveLength(1);
});

test('nobody waits for one answer after the other', async () => {
  await open();
  await press('Get started');
  await screen.findByLabelText('Gain muscle');
  await expectSideBySide(
    [
      'questionnaires.simulated.test/external/customers/v1/questionnaires/answers/fitness-plan-intake',
      'recommendations.simulated.test/recommendations/v2/benchmarks/map',
      'VbcRecordHistory',
      'QueryProfileInfoForSettings',
    ],
    () => answerAll('Gain muscle'),
  );
  await press('Start without a scan');
  await press('Got it');

  const week = simulatedPhone.steps.stopBefore(
    'recommendations.simulated.test/recommendations/v3/map',
  );
  await press('Continue');
  await week.reached;
  await screen.findByRole('button', { name: 'See my plan' });
});

test('who has ticked the wrong goal finds their answers again', async () => {
  await open();
  await press('Get started');
  await answerAll('Gain muscle');
  await screen.findByRole('button', { name: 'Take a body scan' });
  await press('Change my answers');
  expect((await screen.findByLabelText('Gain muscle')).getAttribute('aria-checked')).toBe('true');
  fireEvent.click(screen.getByLabelText(/mobility/));
  await press('Continue');
  await press('Continue');
  await press('Finish');
  await screen.findByRole('button', { name: 'Take the assessment' });
});

test('a recent scan is where a plan begins', async () => {
  simulatedHealthData.addBodyScans(MAYA, 1, '2025-06-10T08:00:00Z');
  await open();
  await press('Get started');
  await answerAll('Lose body fat');
  await press('Use this scan');
  await screen.findByText('Where you start');
  await press('Continue');
  await screen.findByText('How often do you want to work out?');
  await press('Continue');
  await screen.findByRole('button', { name: 'See my plan' });
  expect(plansOf(MAYA)[0]?.projections).toMatchObject({ assessmentType: 'BODY_SCAN' });
});

test('what fails is said, and can be tried again', async () => {
  await open();
  await press('Get started');
  await answerAll('Gain muscle');
  await press('Start without a scan');
  recommendations.refuse(503);
  await press('Got it');
  await press('Continue');
  await screen.findByText("That didn't work");
  expect(screen.queryByRole('button', { name: 'See my plan' })).toBeNull();
  expect(held()).toEqual([]);

  recommendations.recover();
  await press('Try again');
  await screen.findByRole('button', { name: 'See my plan' });
  expect(held()).toEqual(['GAIN_MUSCLE ACTIVE']);
});

test('a missing network stays the reason of a failure, also when it is back', async () => {
  await open();
  await press('Get started');
  await answerAll('Gain muscle');
  await press('Start without a scan');
  await press('Got it');
  act(() => simulatedPhone.network.goOffline());
  await press('Continue');
  await screen.findByText("You're offline");
  act(() => simulatedPhone.network.goOnline());
  screen.getByText("You're offline");
  expect(screen.queryByText("That didn't work")).toBeNull();
});

test('without knowing what to measure, nobody goes on', async () => {
  await open();
  await press('Get started');
  await screen.findByLabelText('Gain muscle');
  recommendations.refuse(503);
  await answerAll('Gain muscle');
  await screen.findByRole('button', { name: 'Try again' });
  recommendations.recover();
  await press('Try again');
  await screen.findByRole('button', { name: 'Start without a scan' });
});

test('"BETA 2" has no plan without a measurement', async () => {
  await startPlanStore('BETA 2');
  const { pageNames } = await open();
  await press('Get started');
  await answerAll('Gain muscle');
  await press('Maybe later');
  await waitFor(() => expect(pageNames()).toEqual(['HubPageRoute']));
  expect(held()).toEqual([]);
});

test('before "BETA 2" a plan needs no choice', async () => {
  await startPlanStore('ALPHA');
  await open();
  await answerAll('Gain muscle');
  await press('Continue');
  await press('Start without a scan');
  await press('Got it');
  await screen.findByRole('button', { name: 'See my plan' });
  expect(held()).toEqual(['GAIN_MUSCLE ACTIVE']);
});

test.each([
  ['the sheet’s second button', () => press('Keep my goal')],
  [
    'the phone’s back button, later',
    async () => {
      await press('Change my goal');
      await screen.findByRole('button', { name: 'Take a body scan' });
      act(() => simulatedPhone.systemBack.press());
    },
  ],
])('a change of goal that is left by %s changes nothing', async (_, leave) => {
  await startPlan('LOSE_FAT');
  const { pageNames } = await open({ editPlan: true });
  await answerAll('Gain muscle');
  await screen.findByText('Change your goal?');
  expect(goalOf(MAYA)).toBe('GAIN_MUSCLE');

  await leave();
  await waitFor(() => expect(pageNames()).toEqual(['HubPageRoute']));
  await waitFor(() => expect(goalOf(MAYA)).toBe('LOSE_FAT'));
  expect(held()).toEqual(['LOSE_FAT ACTIVE']);
});

async function reachTargetQuestion() {
  await startPlan('LOSE_FAT');
  simulatedHealthData.addBodyScans(MAYA, 1, '2025-06-10T08:00:00Z');
  const { pageNames } = await open({ enhancePlan: true });
  await screen.findByText('Where you start');
  await press('Continue');
  await screen.findByText('How often do you want to work out?');
  await press('Continue');
  await screen.findByText('Start again with a target?');
  expect(held()).toEqual(['LOSE_FAT ACTIVE']);
  return pageNames;
}

test('a plan without a target makes way for one that has it', async () => {
  await reachTargetQuestion();
  await press('Start again');
  await screen.findByRole('button', { name: 'See my plan' });
  expect(held()).toEqual(['LOSE_FAT ACTIVE', 'LOSE_FAT CANCELED']);
  expect(plansOf(MAYA)[0]?.projections).toBeDefined();
});

test('who closes the question about a target keeps their plan', async () => {
  const pageNames = await reachTargetQuestion();
  act(() => simulatedPhone.systemBack.press());
  await waitFor(() => expect(pageNames()).toEqual(['HubPageRoute']));
  expect(held()).toEqual(['LOSE_FAT ACTIVE']);
});

test('who is too lean for a target isn’t asked to start again, and keeps their plan', async () => {
  simulatedQuestionnaires.answer(MAYA, { goal: ['LOSE_FAT'] });
  const { adherenceGoal } = simulatedRecommendations.usualChoices();
  const adherenceGoalRange = { rangeFrom: 5, rangeTo: 5 };
  simulatedRecommendations.start(MAYA, { adherenceGoal: { ...adherenceGoal, adherenceGoalRange } });
  await fetchAllPfpData();
  simulatedHealthData.addBodyScans(MAYA, 1, '2025-06-10T08:00:00Z');
  const bodyFat = { amount: 10, unit: 'Percentage' };
  const scans = simulatedHealthData.bodyScansOf(MAYA).map((scan) => ({ ...scan, ...bodyFat }));
  simulatedHealthData.putRecords(MAYA, scans);
  await open({ enhancePlan: true });
  await screen.findByText('Where you start');
  await press('Continue');
  await screen.findByText('How often do you want to work out?');
  await press('Continue');
  await screen.findByRole('button', { name: 'See my plan' });
  expect(held()).toEqual(['LOSE_FAT ACTIVE']);
  expect(plansOf(MAYA)[0]?.adherenceGoal.adherenceGoalRange).toEqual(adherenceGoalRange);
});

test('the next person begins their own', async () => {
  pfpManifest.initialize();
  wobQuestManifest.initialize();
  await open();
  await press('Get started');
  await answerAll('Gain muscle');
  await screen.findByRole('button', { name: 'Take a body scan' });
  await act(() => Authentication.setCurrentPersonId(THEO));
  await press('Get started');
  await answerAll('Lose body fat');
  await vi.waitFor(() => expect([goalOf(MAYA), goalOf(THEO)]).toEqual(['GAIN_MUSCLE', 'LOSE_FAT']));
});
