import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { initializeStatumFromManifests } from '#core/store';
import { pfpActionCreators, type PfpFitnessProgram } from '#fitness-plan';
import {
  dispatchPFPAction,
  fgsClient,
  PFP_FEATURE,
  setStoredFgsOverride,
} from '#fitness-plan/base';
import type { OutcomeGoalTypeEnum } from '#fitness-plan/service';
import { rivuzeVbcManifest } from '#manifest/body-scan';
import { pfpManifest } from '#manifest/fitness-plan';
import { braskManifest } from '#manifest/movement';
import { Authentication } from '#platform/authentication';
import { simulatedCloud, simulatedHealthData, simulatedMovement } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { DadeProgressWidget } from './DadeProgressWidget';

const MAYA = 'person-maya';
const { network } = simulatedPhone;
const healthData = simulatedCloud.service('healthData');

beforeEach(async () => {
  simulatedPhone.reset({ signedIn: true });
  initializeStatumFromManifests({
    pfpDomain: pfpManifest,
    vbcDomain: rivuzeVbcManifest,
    braskDomain: braskManifest,
  });
  await Authentication.clearCurrentPersonId();
  await Authentication.setCurrentPersonId(MAYA);
  await setStoredFgsOverride(PFP_FEATURE, 'BETA 3');
  await fgsClient.getMajorPfpVersion();
});

const programOf = (
  goal: OutcomeGoalTypeEnum,
  { initialValue, ...more }: Partial<PfpFitnessProgram> & { initialValue?: number } = {},
): PfpFitnessProgram => ({
  programId: goal,
  startDate: '2025-05-28',
  endDate: '2025-08-20',
  plannedDurationWeeks: 12,
  status: { isActive: true, endState: 'ACTIVE' },
  goal: { type: goal },
  projections: initialValue
    ? {
        initialValue,
        assessmentId: 'first',
        milestones: [],
        target: { differenceMin: 1, differenceMax: 3 },
      }
    : undefined,
  assessmentSchedule: { assessments: [] },
  adherenceGoal: {},
  ...more,
});

const save = (program: PfpFitnessProgram) =>
  dispatchPFPAction(pfpActionCreators.saveFitnessProgram(program));

const open = () =>
  renderPages({ Progress: { screen: DadeProgressWidget } }, 'Progress', undefined, {
    keepsStore: true,
    otherPages: ['BraskSetupPage', 'FitnessIntakeFlow', 'BodyFatScoreDetailPageNavigationWrapper'],
  });

const findChart = (name: string | RegExp) => screen.findByRole('img', { name });
const addScan = (time: string) => simulatedHealthData.addBodyScans(MAYA, 1, time);

test('the chart begins with the first figure as soon as the plan is there', async () => {
  await open();
  expect(screen.queryByRole('img')).toBeNull();

  act(() => save(programOf('LOSE_FAT', { initialValue: 30 })));
  await findChart('Body fat from 30% to 30%');
  screen.getByText('Target: 1 to 3% less');
  screen.getByText('May 28');
  screen.getByText('Aug 20');
});

test('the newest figure is shown large, also one that comes while the chart is shown', async () => {
  addScan('2025-06-03T08:00:00Z');
  save(programOf('LOSE_FAT', { initialValue: 30 }));
  const { pageInFront } = await open();
  await findChart(/^Body fat from 30% to (?!30%)/);
  expect(screen.getAllByTestId('chart-point')).toHaveLength(2);

  addScan('2025-06-12T08:00:00Z');
  const { fetchMostRecentScans } = await import('#body-scan');
  await act(fetchMostRecentScans);
  await waitFor(() => expect(screen.getAllByTestId('chart-point')).toHaveLength(3));

  fireEvent.click(screen.getByRole('button', { name: 'Body fat' }));
  await waitFor(() => expect(pageInFront().name).toBe('BodyFatScoreDetailPageNavigationWrapper'));
});

test('without an answer the first figure stands, and the others come with the network', async () => {
  addScan('2025-06-03T08:00:00Z');
  network.goOffline();
  save(programOf('LOSE_FAT', { initialValue: 30 }));
  await open();
  await findChart('Body fat from 30% to 30%');

  act(() => network.goOnline());
  await waitFor(() => expect(screen.getAllByTestId('chart-point')).toHaveLength(2));
});

test("an answer for the former goal doesn't reach the present one's chart", async () => {
  addScan('2025-06-03T08:00:00Z');
  healthData.delay(500);
  save(programOf('LOSE_FAT', { initialValue: 30 }));
  await open();
  act(() => save(programOf('MOVE_BETTER', { initialValue: 65 })));

  await findChart('Movement score from 65 to 65');
  const { getVbcScans } = await import('#body-scan');
  await waitFor(() => expect(getVbcScans().size).toBe(1));
  expect(screen.getAllByTestId('chart-point')).toHaveLength(1);
  screen.getByText('A good goal is a score of 80 or more');
});

test.each([
  [65, 'Up 5 during your plan'],
  [75, 'Down 5 during your plan'],
  [70, 'Unchanged during your plan'],
])('who began with %i reads what the plan has changed once it is over', async (first, change) => {
  simulatedMovement.addAssessments(MAYA, 1);
  const [assessment] = simulatedMovement.resultsOf(MAYA);
  simulatedMovement.changeResult(MAYA, assessment?.id ?? '', {
    startTime: '2025-06-05T08:00:00+02:00',
    sessionSummary: { ...assessment?.sessionSummary, totalScore: 70 },
  });
  const plan = programOf('MOVE_BETTER', { initialValue: first });
  save(plan);
  await open();
  await findChart(`Movement score from ${first} to 70`);
  expect(screen.queryByText(change)).toBeNull();

  act(() => save({ ...plan, endDate: '2025-06-10' }));
  await screen.findByText(change);
});

test('who has a good heart rate needs no target', async () => {
  save(programOf('CARDIO_OVERALL', { initialValue: 58 }));
  await open();
  await findChart(/^Resting heart rate/);
  expect(screen.queryByText(/^Target/)).toBeNull();

  act(() => save(programOf('CARDIO_OVERALL', { initialValue: 61, programId: 'next' })));
  fireEvent.click(await screen.findByText('Target: 1 to 3 bpm less'));
  await screen.findByText(/falls in 12 weeks/);
  fireEvent.click(screen.getByTestId('target-info-bottom-sheet-close'));
  await waitFor(() => expect(screen.queryByText(/falls in 12 weeks/)).toBeNull());
});

test('a plan without a target invites to a measurement, until there is one', async () => {
  save(programOf('MOVE_BETTER', { startDate: '2025-06-11' }));
  const { pageInFront } = await open();
  await screen.findByText('See your movement score change');

  act(() => save(programOf('MOVE_BETTER')));
  fireEvent.click(await screen.findByText('Take the assessment to follow your score'));
  await waitFor(() => expect(pageInFront().name).toBe('BraskSetupPage'));
});

test('who was scanned in the first week sets a target without another scan', async () => {
  addScan('2025-06-12T08:00:00Z');
  save(programOf('LOSE_FAT', { startDate: '2025-06-11' }));
  const { pageInFront } = await open();
  await screen.findByText(/^Your latest body scan/);

  fireEvent.click(screen.getByText('Set a target'));
  await waitFor(() => expect(pageInFront().name).toBe('FitnessIntakeFlow'));
});

test('a plan without a target offers one also beside the figures', async () => {
  addScan('2025-06-12T08:00:00Z');
  save(programOf('LOSE_FAT'));
  const { pageInFront } = await open();
  await findChart(/^Body fat/);

  fireEvent.click(screen.getByText('Set a target for your plan'));
  await waitFor(() => expect(pageInFront().name).toBe('FitnessIntakeFlow'));
});

test("nobody is invited while it isn't known whether there are figures", async () => {
  simulatedMovement.addAssessments(MAYA, 1);
  const [assessment] = simulatedMovement.resultsOf(MAYA);
  simulatedMovement.changeResult(MAYA, assessment?.id ?? '', {
    startTime: '2025-06-12T08:00:00+02:00',
  });
  simulatedCloud.service('movement').refuse(503, 20);
  save(programOf('MOVE_BETTER'));
  await open();
  await screen.findByText("Your progress couldn't be loaded.");

  simulatedCloud.service('movement').refuse(503, 0);
  fireEvent.click(screen.getByRole('button', { name: 'Try again' }));
  await findChart(/^Movement score/);
  screen.getByText('May 28');
});
