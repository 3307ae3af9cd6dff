import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { pfpActionCreators } from '#fitness-plan';
import {
  readLatestIntakeStep,
  updateIsIntakeInProgress,
  updateLatestIntakeStep,
} from '#fitness-plan/actions';
import { dispatchPFPAction, getStoredFgsOverrides, StorageKey } from '#fitness-plan/base';
import {
  dismissBodyScanReminderForTwoWeeks,
  fetchAllPfpData,
  isBodyScanReminderDismissed,
} from '#fitness-plan/data';
import { lastPoints } from '#fitness-plan/metrics';
import { pfpManifest } from '#manifest/fitness-plan';
import { Authentication, installBandDeregistration } from '#platform/authentication';
import { simulatedCloud, simulatedRecommendations } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { MAYA, startPlanStore } from '../plan.fixtures';
import { deleteOnAppDataDeletionRequested } from './deletion';
import { sendFitnessEnrollmentChanges } from './enrolmentMessages';

const { messageBus, storage } = simulatedPhone;
const service = simulatedCloud.service('recommendations');

beforeEach(() => startPlanStore());

const toldStatuses = () =>
  messageBus
    .messages()
    .filter(({ typeTag }) => typeTag === 'FitnessEnrollmentChangeEvent')
    .map(({ payload }) => JSON.parse(payload).status);

test("the phone's native side hears of each change of the enrolment once, and of nothing that isn't known", async () => {
  service.breakOff();
  sendFitnessEnrollmentChanges();
  await fetchAllPfpData();
  expect(toldStatuses()).toEqual([]);

  service.recover();
  await fetchAllPfpData();
  await vi.waitFor(() => expect(toldStatuses()).toEqual(['NO_PLAN']));
  simulatedRecommendations.start(MAYA);
  await fetchAllPfpData();
  await fetchAllPfpData();
  await vi.waitFor(() => expect(toldStatuses()).toEqual(['NO_PLAN', 'ACTIVE']));

  // This resets the slice, as when somebody else signs in.
  dispatchPFPAction(pfpActionCreators.initialize());
  await vi.waitFor(() => expect(toldStatuses()).toEqual(['NO_PLAN', 'ACTIVE', 'NO_PLAN']));
});

test("a deletion of the application's data takes what the plan keeps on the phone", async () => {
  await updateLatestIntakeStep('QUESTIONNAIRE');
  await updateIsIntakeInProgress(true);
  await dismissBodyScanReminderForTwoWeeks();
  const inProgress = () => storage.get(StorageKey.intakeInProgress);
  const before = inProgress();

  // The progress chart may hold a scan's figure.
  const figures = lastPoints.open();
  await figures.keep([{ x: 1, y: 30, id: 'scan' }]);
  await deleteOnAppDataDeletionRequested('VBC');
  await figures.keep([{ x: 1, y: 30, id: 'scan' }]);
  expect(await lastPoints.open().recall()).toBeUndefined();
  expect(await readLatestIntakeStep()).toBe('QUESTIONNAIRE');

  await pfpManifest.onAppDataDeletionRequested('All');
  expect(await readLatestIntakeStep()).toBeNull();
  expect(await isBodyScanReminderDismissed()).toBe(false);
  expect(await getStoredFgsOverrides()).toEqual({});
  expect(inProgress()).toBe(before);
});

const open = (page: keyof typeof pfpManifest.debugPages) =>
  renderPages({ ...pfpManifest.pages, ...pfpManifest.debugPages }, page, undefined, {
    keepsStore: true,
  });
const press = (name: string) => act(() => fireEvent.click(screen.getByRole('button', { name })));

test('a deletion of all answers signs out only once the services have done it', async () => {
  installBandDeregistration(async () => {});
  simulatedRecommendations.start(MAYA);
  await open('PFPDeleteUserDataDebug');
  simulatedCloud.service('questionnaires').refuse(500);
  await press('Delete PFP & WOB answers data');
  await screen.findByText(/RESPONSE_NOT_OK/);
  expect(await Authentication.isLoggedIn()).toBe(true);

  simulatedCloud.service('questionnaires').recover();
  await press('Delete PFP & WOB answers data');
  await waitFor(async () => expect(await Authentication.isLoggedIn()).toBe(false));
  expect(simulatedRecommendations.plansOf(MAYA)).toEqual([]);
});

test("the overview's first button follows the plan", async () => {
  await open('PFPDomainDebug');
  screen.getByText('open intake flow (FTUE)');
  simulatedRecommendations.start(MAYA);
  await act(() => fetchAllPfpData());
  screen.getByText('open intake flow (edit plan)');
});

test('a phase that a tester chooses is stored, and can be given back to the gate', async () => {
  await open('PFPFeatureGateDebug');
  fireEvent.click(screen.getByRole('radio', { name: /^beta 1$/i }));
  await waitFor(async () =>
    expect(await getStoredFgsOverrides()).toEqual({ PersonalizedFitnessPlans: 'BETA 1' }),
  );
  fireEvent.click(screen.getByRole('radio', { name: "The gate's own" }));
  await waitFor(async () => expect(await getStoredFgsOverrides()).toEqual({}));
});

test('the chart shows for a number alone', async () => {
  await open('PFPDadeProgressionWidgetTest');
  const field = screen.getByLabelText('Initial metric value');
  const countDrawings = () => document.querySelectorAll('svg').length;
  const without = countDrawings();
  await act(async () => fireEvent.change(field, { target: { value: '7.5' } }));
  await waitFor(() => expect(countDrawings()).toBeGreaterThan(without));
  fireEvent.change(field, { target: { value: 'x' } });
  expect(countDrawings()).toBe(without);
});
