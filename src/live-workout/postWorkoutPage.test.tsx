import { fireEvent, screen, waitFor } from '@testing-library/react';
import * as v from 'valibot';
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedCloud, simulatedHealthData, simulatedPresentation } from '#simulator/cloud';

import { prepareSummary, putWorkout, showSummary, SQUATS } from './postWorkout.fixtures';

/** The plan isn't built yet: it has no workouts. */
const planWorkouts = vi.hoisted(() => new Set<string>());
vi.mock('#fitness-plan', async (importOriginal) => ({
  ...(await importOriginal<object>()),
  getAdherenceRecordsForCurrentWeek: () =>
    Array.from(planWorkouts, (activitySessionId) => ({ day: '2025-06-12', activitySessionId })),
}));

const presentation = simulatedCloud.service('presentation');
const healthData = simulatedCloud.service('healthData');

const Placements = v.object({
  requestContext: v.object({ customMetadata: v.record(v.string(), v.string()) }),
});
const cardsAskedFor = () =>
  presentation
    .requests()
    .filter(({ url }) => url.endsWith('/placements'))
    .map(({ body }) => v.parse(Placements, JSON.parse(body)).requestContext.customMetadata);

const findCards = () => screen.findByText('Running session');

beforeEach(async () => {
  planWorkouts.clear();
  await prepareSummary();
});

const REPETITIONS = [{ exercise: 'Squat', totalReps: 12, goodFormReps: 9 }];
const GATED = { status: 'Gated', genericGatedFeature: { reason: 'Membership' } };

test.each([
  ['a run of the plan', {}, { activityType: 'Running', isPfp: 'true' }],
  [
    'a camera workout',
    { workoutsAIMovementsV2: SQUATS },
    { isComputerVision: 'true', planType: 'interactive' },
  ],
  ['one that is gated', { workoutsAIMovementsV2: GATED }, { isComputerVision: 'true' }],
  [
    'a check-in',
    { workoutsAIMovementsV2: SQUATS, repetitions: REPETITIONS },
    { isComputerVision: 'true', planType: 'checkIn' },
  ],
])('the service hears once what it was: %s', async (_, fields, metadata) => {
  if ('isPfp' in metadata) planWorkouts.add('run');
  putWorkout('run', fields);
  await showSummary('run');
  await findCards();

  expect(cardsAskedFor()).toEqual([
    {
      activityType: 'Running',
      isComputerVision: 'false',
      isPfp: 'false',
      planType: '',
      ...metadata,
    },
  ]);
});

test('a broken card is missing, and the others stay', async () => {
  simulatedPresentation.setPostWorkoutCards('one broken');
  putWorkout('run');
  await showSummary('run');
  await findCards();

  expect(screen.queryByText('Activity points')).toBeNull();
  await screen.findByRole('button', { name: 'Edit workout' });
});

test('without any card it says why, and asks again', async () => {
  presentation.refuse(400);
  putWorkout('run');
  await showSummary('run');
  await screen.findByText("Your summary couldn't be loaded");

  presentation.recover();
  simulatedPresentation.setPostWorkoutCards('none');
  fireEvent.click(screen.getByRole('button', { name: 'Try again' }));
  await screen.findByText('Nothing to show yet');

  simulatedPresentation.setPostWorkoutCards();
  fireEvent.click(screen.getByRole('button', { name: 'Try again' }));
  await findCards();
});

test('a workout that has not arrived says so, until it does', async () => {
  await showSummary('run');
  await screen.findByText('Nothing to show yet');
  putWorkout('run');
  fireEvent.click(screen.getByRole('button', { name: 'Try again' }));
  await findCards();
});

test('a pull brings later figures, under the same cards', async () => {
  putWorkout('run');
  await showSummary('run');
  await findCards();
  const asked = cardsAskedFor().length;
  const pull = () => fireEvent.click(screen.getByRole('button', { name: 'Refresh' }));

  // Another kind of workout may have other cards, but these stay until they come.
  simulatedHealthData.changeSession('person-maya', 'run', { sessionSubtype: 'Hiking' });
  presentation.refuse(400);
  pull();
  await screen.findByText('Hiking session');
  await waitFor(() => expect(cardsAskedFor()).toHaveLength(asked + 1));

  healthData.refuse(400);
  const requests = healthData.requests().length;
  pull();
  await waitFor(() => expect(healthData.requests().length).toBeGreaterThan(requests));
  screen.getByText('Hiking session');
});
