import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { getState } from '#core/store';
import { braskMetrics } from '#movement/for-workouts';
import { simulatedCloud, simulatedMovement } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';
import { toastApi } from '#ui/toasts';

import { pollForLatestAssessmentSession } from '../../assessments/completion';
import { endAssessment } from '../../assessments/completion/completion.fixtures';
import { braskManifest } from '../../manifest';
import { MAYA, startMovementStore } from '../../movement.fixtures';
import { assessmentOn } from '../../views/scores/scores.fixtures';
import { getNotableChanges } from './getNotableChanges';

const movement = simulatedCloud.service('movement');
const HISTORY = 'movement.simulated.test/session-data/v2/person/evaluations';

const { BraskResultsPage, BraskScoreDetailsPage } = braskManifest.pages;

const open = (name: string, params: object) =>
  renderPages({ BraskResultsPage, BraskScoreDetailsPage }, name, params, {
    beneath: ['BraskMainPageWrapper'],
    otherPages: ['BraskSetupPage'],
    keepsStore: true,
  });
const openResults = (sessionIdToWaitFor?: string, arrivedFromAssessment = false) =>
  open('BraskResultsPage', { arrivedFromAssessment, sessionIdToWaitFor });

const idOf = (index: number) => simulatedMovement.resultsOf(MAYA)[index]?.id ?? '';
const stored = () => getState().braskDomain?.sessionDataResultsState;
const storedIds = () => stored()?.sessionDataResults?.map(({ id }) => id);
const toasts = () => toastApi.get().toast.map(({ toastID }) => toastID);
const findText = (text: string) => screen.findByText(text);
const press = (control: HTMLElement) => act(async () => void fireEvent.click(control));
const button = (name: string) => screen.getByRole('button', { name });

async function deleteShown() {
  await press(await screen.findByTestId('menuIcon'));
  await press(screen.getByTestId('DeleteSession'));
  await press(screen.getByTestId('warningApprove'));
}

beforeEach(async () => {
  await startMovementStore();
  while (toasts().length > 0) toastApi.pop();
});

test('the changes are the improvements, or else the best score, and the lowest one', () => {
  const older = assessmentOn('2026-05-01');
  const tell = (newer: Parameters<typeof assessmentOn>[1]) =>
    getNotableChanges(assessmentOn('2026-05-29', newer), older).map(
      ({ category, metric }) => `${category} ${metric}`,
    );
  const better = { mobility: 71, stability: 72, posture: 73 };
  expect(tell({ total: 71, fitness: better, regions: { hipsMobility: 50 } })).toEqual([
    'TOP IMPROVEMENT totalScore',
    'TOP IMPROVEMENT stability',
    'TOP IMPROVEMENT posture',
    'LOWEST SCORE hipsMobility',
  ]);
  expect(tell({ regions: { hipsMobility: 50 } })).toEqual([
    'HIGHEST SCORE upperStability',
    'LOWEST SCORE hipsMobility',
  ]);
});

test('after an assessment the page waits for its result, and shows it beside the one before', async () => {
  simulatedMovement.addAssessments(MAYA, 3);
  simulatedMovement.setComputing({ takesMs: 0 });
  const sessionId = await endAssessment();
  braskMetrics.startLatencyTimer('assessment_end_to_results_page_latency');
  movement.delay(1000);
  await openResults(sessionId, true);
  screen.getByText('Reading your movements');
  screen.getByTestId('brask-empty-score-card');

  movement.recover();
  act(() => pollForLatestAssessmentSession(sessionId));
  await findText('Notable changes');
  expect(screen.queryByText('Reading your movements')).toBeNull();
  await findText('Your program so far');
  expect(stored()?.selectedSessionDataResult?.id).toBe(sessionId);
  const timed = (name: string) => simulatedPhone.metrics.list(`RivuzeAppBrask.${name}`);
  expect(timed('assessment_end_to_results_page_latency')).toHaveLength(1);
  await waitFor(() => expect(timed('BraskWaitingForResultIdleTime')).toHaveLength(1));
});

test('an older session that is asked for is shown once, and the person pages on', async () => {
  simulatedMovement.addAssessments(MAYA, 3);
  await openResults(idOf(1));
  await waitFor(() => expect(storedIds()).toHaveLength(2));
  expect(stored()?.selectedSessionDataResult?.id).toBe(idOf(1));

  await press(button('Next assessment'));
  expect(stored()?.selectedSessionDataResult?.id).toBe(idOf(0));
});

test('a result that could not be loaded is asked for again', async () => {
  simulatedMovement.addAssessments(MAYA, 3);
  simulatedPhone.network.goOffline();
  await openResults(idOf(0));
  await findText("You're offline");

  simulatedPhone.network.goOnline();
  await press(button('Try again'));
  await findText('Notable changes');
});

test('who has no assessment is led to one', async () => {
  const { pageInFront } = await openResults();
  await press(await screen.findByRole('button', { name: 'Start your assessment' }));
  expect(pageInFront()).toMatchObject({ name: 'BraskSetupPage', params: { firstTimeUser: true } });
});

test.each([0, 2])(
  'one that will never be scored says so beside %i others, and leads to a new one',
  async (others) => {
    simulatedMovement.addAssessments(MAYA, others);
    simulatedMovement.setComputing({ takesMs: 0, fails: true });
    const sessionId = await endAssessment();
    pollForLatestAssessmentSession(sessionId);
    const { pageInFront } = await openResults(sessionId, true);
    await findText("We couldn't score this assessment");
    expect(screen.queryByText(/may need a few more minutes/)).toBeNull();
    await press(await screen.findByRole('button', { name: /^Take a new assessment$/i }));
    expect(pageInFront().name).toBe('BraskSetupPage');
  },
);

test('two assessments are deleted in a row, and each time the page closes', async () => {
  simulatedMovement.addAssessments(MAYA, 3);
  const [newest, second, oldest] = [idOf(0), idOf(1), idOf(2)];
  const first = await openResults(newest);
  await deleteShown();
  await waitFor(() => expect(storedIds()).toEqual([second, oldest]));
  expect(first.pageNames()).toEqual(['BraskMainPageWrapper']);
  expect(stored()?.selectedSessionDataResult?.id).toBe(second);
  first.unmount();

  // Loading the history again fails.
  const { pageNames } = await openResults();
  simulatedPhone.steps.refuse(HISTORY);
  await deleteShown();
  await waitFor(() => expect(storedIds()).toEqual([oldest]));
  expect(pageNames()).toEqual(['BraskMainPageWrapper']);
  expect(stored()?.selectedSessionDataResult?.id).toBe(oldest);
  const kept = () => simulatedPhone.storage.get('personRecord:movement.lastAnswer');
  await waitFor(() => expect(kept()).not.toContain(second));
});

test('who is asked about one assessment deletes no other that has come meanwhile', async () => {
  simulatedMovement.addAssessments(MAYA, 2);
  await openResults(idOf(1));
  await press(await screen.findByTestId('menuIcon'));
  await press(screen.getByTestId('DeleteSession'));
  screen.getByTestId('warningApprove');
  simulatedMovement.setComputing({ takesMs: 0 });
  const sessionId = await endAssessment();
  act(() => pollForLatestAssessmentSession(sessionId));
  await waitFor(() => expect(stored()?.selectedSessionDataResult?.id).toBe(sessionId));
  expect(screen.queryByTestId('warningApprove')).toBeNull();
});

test('an assessment that could not be deleted stays, and can be deleted again', async () => {
  simulatedMovement.addAssessments(MAYA, 2);
  const { pageInFront } = await openResults(idOf(0));
  await findText('Notable changes');
  movement.refuse(403);
  await deleteShown();
  await waitFor(() => expect(toasts()).toEqual(['results_page_delete_failed']));
  expect(pageInFront().name).toBe('BraskResultsPage');
  screen.getByTestId('menuIcon');
});

test('the details of a metric hold the scores of its parts of the body', async () => {
  simulatedMovement.addAssessments(MAYA, 2);
  await open('BraskScoreDetailsPage', { metric: 'mobility' });
  await findText('Hip mobility');
  expect(screen.queryByText('Hip stability')).toBeNull();
});
