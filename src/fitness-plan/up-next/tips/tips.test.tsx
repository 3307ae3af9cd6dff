import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';

import { getPfpDomain, pfpActionCreators } from '#fitness-plan';
import { dispatchPFPAction } from '#fitness-plan/base';
import { isBodyScanReminderDismissed } from '#fitness-plan/data';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { toastApi } from '#ui/toasts';

import {
  PfpBodyScanBottomSheet,
  PfpTrainerTipOverride,
  PfpWeeklyPreviewToggleable,
} from '../index';
import { beginPlan, showPlan } from '../upNext.fixtures';
import { PfpTrainerTipOverrideIntegrated } from './PfpTrainerTipOverride';

const TODAY = '2025-06-11';

const workOut = (...days: string[]) =>
  dispatchPFPAction(
    pfpActionCreators.saveAdherence(
      days.map((day) => ({ day, content: { contentId: day, contentType: 'WORKOUT' } })),
    ),
  );

const nothingDue = {
  shouldDoMovementNow: false,
  shouldDoBodyScanNow: false,
  isFirstVbcInPfp: true,
  shouldSeeWeeklyPreview: false,
  shouldShowRestTodayTip: false,
};

const MOVEMENT = /^A movement assessment/;
const SCAN = /^A first body scan/;
const PREVIEW = /^You have done this week's workouts/;
const REST = /^Great job working out today/;

test.each([
  ['BETA 3', 4, MOVEMENT],
  ['ALPHA', 4, SCAN],
  ['BETA 3', 3, SCAN],
  ['BETA 3', 2, PREVIEW],
  ['BETA 3', 1, REST],
  ['ALPHA', 1, 'The caller’s own'],
  ['BETA 3', 0, 'The caller’s own'],
] as const)('in %s, the first of %i tips that are due is shown', async (phase, due, tip) => {
  await beginPlan(phase);
  await showPlan(() => (
    <PfpTrainerTipOverrideIntegrated
      {...nothingDue}
      shouldShowRestTodayTip={due > 0}
      shouldSeeWeeklyPreview={due > 1}
      shouldDoBodyScanNow={due > 2}
      shouldDoMovementNow={due > 3}
      trainerTip="The caller’s own"
    />
  ));
  await screen.findByText(tip);
});

test('a body scan that is due by the phone alone is asked for once more', async () => {
  await beginPlan();
  dispatchPFPAction(pfpActionCreators.saveBenchmarksRecommendations(undefined, undefined, TODAY));
  simulatedCloud.service('recommendations').refuse(503);
  await showPlan(() => <PfpTrainerTipOverride />);
  await screen.findByText(SCAN);
  await waitFor(() => expect(toastApi.get().toast.at(-1)?.text).toMatch(/^Loading takes longer/));
});

test('the week’s goal opens a look at the next week, which is loaded for it', async () => {
  await beginPlan();
  workOut('2025-06-09', '2025-06-10');
  await showPlan(() => (
    <>
      <PfpTrainerTipOverride />
      <PfpWeeklyPreviewToggleable />
    </>
  ));
  expect(screen.queryByText(PREVIEW)).toBeNull();
  act(() => workOut('2025-06-09', '2025-06-10', TODAY));
  fireEvent.click(await screen.findByRole('button', { name: 'See week 2' }));

  await screen.findByText('Week 2');
  screen.getByText('Jun 18 – 24');
  await screen.findByText('Weekly check-in');
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  await waitFor(() => expect(screen.queryByText('Week 2')).toBeNull());
  expect(getPfpDomain().miscFlags.displayWeeklyPreviewInFitnessPlanPage).toBe(false);
});

test('the plan’s last week has no next one', async () => {
  await beginPlan();
  const { fitnessProgram } = getPfpDomain();
  if (!fitnessProgram) throw new Error('There is no plan.');
  workOut('2025-06-09', '2025-06-10', TODAY);
  dispatchPFPAction(
    pfpActionCreators.saveFitnessProgram({ ...fitnessProgram, plannedDurationWeeks: 1 }),
  );
  await showPlan(() => <PfpTrainerTipOverride />);
  await screen.findByText(REST);
});

test('a body scan is put off before its sheet closes', async () => {
  await beginPlan('BETA 1');
  await showPlan(PfpBodyScanBottomSheet);
  act(() => dispatchPFPAction(pfpActionCreators.setDisplayBodyScanBottomSheet(true)));
  simulatedPhone.steps.refuse('KeyValueStore.setItem');
  fireEvent.click(await screen.findByTestId('second-button-id'));
  await waitFor(() => expect(toastApi.get().toast.at(-1)?.toastID).toBe('error_toast_generic'));
  simulatedPhone.steps.recover('KeyValueStore.setItem');
  fireEvent.click(screen.getByTestId('second-button-id'));
  await waitFor(() => expect(screen.queryByTestId('second-button-id')).toBeNull());
  expect(await isBodyScanReminderDismissed()).toBe(true);
  simulatedPhone.clock.set('2025-06-26T10:00');
  expect(await isBodyScanReminderDismissed()).toBe(false);
});
