import { act, screen, waitFor } from '@testing-library/react';
import { useEffect } from 'react';
import { Pressable, Text } from 'react-native';
import { beforeEach, expect, test } from 'vitest';

import { back, navigate, usePageHandle, usePageParams } from '#core/navigation';
import { getPfpDomain } from '#fitness-plan';
import { fetchAllPfpData } from '#fitness-plan/data';
import { syncAndScheduleStateBasedNotifications } from '#fitness-plan/reminders';
import { Authentication } from '#platform/authentication';
import { initializeMeshLineClient } from '#platform/health-data';
import { Log, persistentDebounce } from '#platform/utilities';
import {
  simulatedCloud,
  simulatedHealthData,
  simulatedMovement,
  simulatedQuestionnaires,
  simulatedRecommendations,
} from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { MAYA, startPlanStore } from '../../plan.fixtures';
import { answerAll, openPlanPage, press } from '../byTouch.fixtures';

const movement = simulatedCloud.service('movement');
const SESSIONS = 'movement.simulated.test/session-data/v1/person/sessions';

function EndButton({ onPress }: { onPress: () => void }) {
  return (
    <Pressable role="button" onPress={onPress}>
      <Text>End</Text>
    </Pressable>
  );
}

/** Stands in for the scan, which ends with a result. */
function Scan() {
  const { onCaptureEnd } = usePageParams<'TwirlCaptureNavigationWrapper'>();
  const page = usePageHandle();
  return (
    <EndButton
      onPress={() => {
        simulatedHealthData.addBodyScans(MAYA, 1, '2025-06-13T12:00:00Z');
        onCaptureEnd?.('completed', page);
      }}
    />
  );
}

function AssessmentSetUp() {
  const { assessmentEndCallback } = usePageParams<'BraskSetupPage'>();
  useEffect(
    () => navigate('BraskCapturePage', { showInstructions: false, assessmentEndCallback }),
    [assessmentEndCallback],
  );
  return null;
}

/** Stands in for the assessment, whose result comes later. */
function Assessment() {
  const { assessmentEndCallback } = usePageParams<'BraskCapturePage'>();
  const navigation = usePageHandle();
  return (
    <EndButton
      onPress={() => {
        simulatedMovement.addAssessments(MAYA, 1);
        const sessionIdToWaitFor = simulatedMovement.resultsOf(MAYA)[0]?.id;
        assessmentEndCallback({ status: 'completed', sessionIdToWaitFor, navigation });
      }}
    />
  );
}

const captures = {
  TwirlCaptureNavigationWrapper: { screen: Scan },
  BraskSetupPage: { screen: AssessmentSetUp },
  BraskCapturePage: { screen: Assessment },
};

beforeEach(() => startPlanStore());

test('a scan needs the present weight, and returns to the intake with its result', async () => {
  const { pageNames } = await openPlanPage('FitnessIntakeFlow', undefined, captures);
  await press('Get started');
  await answerAll('Lose body fat');
  await press('Take a body scan');
  await screen.findByText('176');
  await press('Change weight');
  await waitFor(() => expect(pageNames().at(-1)).toBe('ProfilePage'));

  act(back);
  await press('Take a body scan');
  await press("Yes, that's right");
  await screen.findByRole('button', { name: 'End' });

  act(back);
  await press('Take a body scan');
  await press('End');
  await screen.findByText('Where you start');
});

test('who is too young for scans is asked for none: not in the intake, on the hub or by a reminder', async () => {
  simulatedHealthData.setProfile(MAYA, { ...simulatedHealthData.profileOf(MAYA), birthYear: 2011 });
  await initializeMeshLineClient(Authentication, Log, true, persistentDebounce);
  simulatedPhone.notifications.setStatus('Authorized');
  await openPlanPage('FitnessIntakeFlow', undefined, captures);
  await press('Get started');
  await answerAll('Lose body fat');
  await screen.findByRole('radio', { name: /^3 workouts/ });
  expect(screen.queryByText(/scan/i)).toBeNull();

  simulatedRecommendations.start(MAYA);
  await fetchAllPfpData();
  expect(getPfpDomain().benchmarksRecommendations.nextBodyScanDate).toBeUndefined();
  await syncAndScheduleStateBasedNotifications();
  const reminders = () => simulatedPhone.notifications.pending().map(({ title }) => title);
  await waitFor(() => expect(reminders()).toContain('Your next workout is ready'));
  expect(reminders()).toHaveLength(4);
});

test('where every plan needs a scan, nobody is offered one without', async () => {
  await startPlanStore('BETA 2');
  await openPlanPage('FitnessIntakeFlow', undefined, captures);
  await press('Get started');
  await answerAll('Lose body fat');
  await screen.findByRole('button', { name: 'Take a body scan' });
  expect(screen.queryByText('Without')).toBeNull();
  expect(screen.queryByRole('button', { name: 'Start without a scan' })).toBeNull();
  await press('Maybe later');
  await waitFor(() => expect(screen.queryByText('Take a body scan')).toBeNull());
});

test('an assessment returns to the intake, which waits for its score', async () => {
  await openPlanPage('FitnessIntakeFlow', undefined, captures);
  await press('Get started');
  await answerAll(/^Improve my mobility/);
  await press('Take the assessment');
  const score = simulatedPhone.steps.stopBefore(`${SESSIONS}/assessment-2025-05-14-0`);
  await press('End');
  await score.reached;
  await screen.findByText('Loading your results...');
  expect(screen.queryByText('Where you start')).toBeNull();
  score.goOn();
  await screen.findByText('Where you start');
});

async function startMovementPlan() {
  simulatedQuestionnaires.answer(MAYA, { goal: ['MOVE_BETTER'] });
  simulatedRecommendations.start(MAYA);
  await fetchAllPfpData();
}

test('nobody gives up their plan for a target before the score is there', async () => {
  await startMovementPlan();
  simulatedMovement.addAssessments(MAYA, 1);
  const sessionIdToWaitFor = 'assessment-2025-05-14-0';
  const startTime = '2025-06-13T08:00:00+02:00';
  simulatedMovement.changeResult(MAYA, sessionIdToWaitFor, { startTime });
  const score = simulatedPhone.steps.stopBefore(`${SESSIONS}/${sessionIdToWaitFor}`);
  await openPlanPage('FitnessIntakeFlow', { enhancePlan: true, sessionIdToWaitFor });
  await score.reached;
  await screen.findByText('Loading your results...');
  score.goOn();
  await screen.findByText('Where you start');
  await screen.findByText('81');
});

test('the result of a running plan is that of the session that has just ended', async () => {
  await startMovementPlan();
  movement.refuse(503);
  simulatedMovement.addAssessments(MAYA, 2);
  const [latest] = simulatedMovement.resultsOf(MAYA);

  const { pageNames } = await openPlanPage('PfpMiniResultsPage', {
    sessionIdToWaitFor: latest?.id,
  });
  await screen.findByRole('button', { name: 'Try again' });
  movement.recover();
  await press('Try again');
  await screen.findByText('Where you are now');
  screen.getByText('Week 1, Jun 13');
  await press('Close');
  await waitFor(() => expect(pageNames()).toEqual(['HubPageRoute', 'FitnessHubPage']));
});
