import { fireEvent, render, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import type { WorkoutsAIMovementsV2 } from '#biometrics/requests';
import type { WorkoutResultsProps } from '#camera-workouts/vocabulary';
import { aiwManifest } from '#manifest/camera-workouts';
import { renderPages } from '#simulator/testing';

import { noteReports } from '../noteReports.fixtures';
import { CelebrationText } from './CelebrationText';
import { EarnedPointsComponent } from './EarnedPointsComponent';
import { WorkoutResultsModal } from './WorkoutResultsModal';

const AVAILABLE = { status: 'Available' } as const;

const MOVEMENTS: WorkoutsAIMovementsV2 = {
  rounds: [5, 3].map((completedReps, roundIndex) => ({
    roundIndex,
    exercises: [{ exercise: 'Squat', totalReps: 5, completedReps, errors: AVAILABLE }],
  })),
  overview: { ...AVAILABLE, workoutsAIMovementsOverview: { message: '', trend: 'Improvement' } },
  highlight: {
    ...AVAILABLE,
    workoutsAIMovementsHighlight: { exercise: 'Squat', message: 'Your back stayed straight.' },
  },
  focusArea: AVAILABLE,
  perfectRepsPercentage: 82,
};

let reported: string[];
beforeEach(() => (reported = noteReports()));

test.each([
  [undefined, 100, 'Every repetition counts!'],
  ['NoChange', 100, 'Perfect form from start to finish!'],
  ['Improvement', 51, 'Your form is better than last time!'],
  ['Deterioration', 51, 'Well done!'],
  ['Improvement', 50, 'Your form is getting better!'],
  ['NoPreviousData', 1, 'You did it!'],
  ['Improvement', 0, 'You kept going!'],
] as const)('with the trend %s, %i %% of good form is praised: %s', (trend, perfectReps, text) => {
  const overview = trend && { message: '', trend };
  render(<CelebrationText perfectReps={perfectReps} overview={overview} />);
  screen.getByText(text);
});

test.each([
  [0, '0 pts'],
  [1, '+1 pt'],
  [12, '+12 pts'],
  [null, '-- pts'],
])('%s points are told as "%s"', (earnedPoints, text) => {
  render(<EarnedPointsComponent loading={false} earnedPoints={earnedPoints} />);
  expect(screen.getByTestId('earned-points-loading-id').textContent).toBe(text);
});

async function showResults(
  healthSession: WorkoutResultsProps['healthSession'],
  movements: Partial<WorkoutsAIMovementsV2> = {},
) {
  const View = WorkoutResultsModal({ ...MOVEMENTS, ...movements });
  const heard: string[] = [];
  const Host = () => (
    <View contentId="c" healthSession={healthSession} onDismiss={() => heard.push('dismissed')} />
  );
  const EMPTY = { screen: () => null };
  const pages = await renderPages(
    { Host: { screen: Host }, ActivitySessionDetailsPage: EMPTY },
    'Host',
    undefined,
    { slices: { aiwDomain: aiwManifest } },
  );
  return { ...pages, heard };
}

const pressInsights = () => fireEvent.click(screen.getByText('See your insights'));

test('the results wait for the points alone, and lead to the stored session', async () => {
  const { heard, pageInFront } = await showResults({
    instanceMetadata: { ACTIVITY_SESSION_ID: 'run' },
  });
  expect(reported).toEqual(['logImpression CONGRATULATION CONGRATULATION CONGRATULATION']);
  screen.getByText('82%');
  screen.getByText('8 of 10');
  screen.getByText('Your back stayed straight.');
  within(screen.getByTestId('earned-points-loading-id')).getByTestId('skeleton-loading-id');

  pressInsights();
  expect(heard).toEqual(['dismissed']);
  await waitFor(() => expect(pageInFront().name).toBe('ActivitySessionDetailsPage'));
  expect(pageInFront().params).toMatchObject({ sessionId: 'run', sessionVersion: '' });
});

test.each([
  [{ instanceMetadata: {} }, ['dismissed']],
  [undefined, []],
])('without a stored session there is nowhere to go (%j)', async (healthSession, expected) => {
  const { heard, pageInFront } = await showResults(healthSession, { highlight: AVAILABLE });
  expect(screen.queryByText('Highlight')).toBeNull();
  // The placeholders only show while the session may still arrive.
  expect(screen.queryAllByTestId('skeleton-loading-id')).toHaveLength(healthSession ? 0 : 2);
  pressInsights();
  expect([heard, pageInFront().name]).toEqual([expected, 'Host']);
});

test('good form is explained in a sheet of its own', async () => {
  await showResults(undefined);
  fireEvent.click(screen.getByRole('link', { name: 'What is good form?' }));
  expect(reported).toContain(
    'logInteraction CONGRATULATION GOOD_FORM_EXPLANATION BUTTON TAP SHOW_EXPLANATION',
  );
  fireEvent.click(await screen.findByTestId('btn_got_it'));
  await waitFor(() => expect(screen.queryByTestId('btn_got_it')).toBeNull());
});
