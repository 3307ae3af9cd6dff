import { fireEvent, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { setWorkoutClient } from '#programs';
import { simulatedHealthData, simulatedPresentation } from '#simulator/cloud';

import { prepareSummary, putWorkout, showSummary, SQUATS } from './postWorkout.fixtures';
import { activityPresentationManifest } from './presentationManifest';

const MAYA = 'person-maya';
const endAfter = (minutes: number) => ({
  endTime: new Date(Date.parse('2025-06-12T16:00Z') + minutes * 60_000).toISOString(),
});

beforeEach(prepareSummary);

test('each call gives a new list of cards, and nothing is fetched ahead', () => {
  const { widgetTransformers, getPrefetchRequest } = activityPresentationManifest;
  expect(widgetTransformers?.()).toHaveLength(11);
  expect(widgetTransformers?.()).not.toBe(widgetTransformers?.());
  expect(getPrefetchRequest?.()).toEqual({ pageSlotMappings: {}, requestContext: {} });
});

test.each([
  [45, 'Thu, Jun 1245 min, 6:00 PMRunning'],
  [140, 'Thu, Jun 122 h 20 min, 6:00 PMRunning'],
])('what it was, and when: %i minutes', async (minutes, text) => {
  putWorkout('run', endAfter(minutes));
  await showSummary('run');
  const title = await screen.findByRole('heading', { name: 'Running session' });
  expect(title.parentElement?.textContent).toBe(`Added by youRunning session${text}`);
});

test.each([
  ['AI', { workoutsAIMovementsV2: SQUATS }, 'Camera workout', 'MyLabsInteractiveWorkoutDetailPage'],
  ['other', {}, 'Morning flow', 'MyLabsWorkoutDetailPage'],
])("a program's %s workout leads back to it", async (_, fields, name, page) => {
  setWorkoutClient({
    getActivitySessionDetailComponents: async () => ({
      contentTitle: 'Morning flow',
      contentType: 'WORKOUT',
    }),
  });
  putWorkout('run', { labsHealthContentId: 'flow', ...fields });
  const { pageInFront } = await showSummary('run');
  fireEvent.click(await screen.findByRole('link', { name }));
  expect(pageInFront()).toEqual({ name: page, params: { contentId: 'flow' } });
});

test('a figure that is missing leaves its place empty', async () => {
  simulatedPresentation.setPostWorkoutCards('all');
  const kind = { sessionSubtype: 'Hiit', creationType: 'WorkoutsAI' };
  putWorkout('run', { workoutsAIMovementsV2: SQUATS, ...kind });
  await showSummary('run');
  await waitFor(() => expect(screen.getAllByText('Good form')).toHaveLength(2));
  const places = screen.getAllByText('Good form')[1]?.closest(':has(> :nth-child(5))')?.children;
  expect(Array.from(places ?? [], ({ textContent }) => textContent)).toEqual([
    '90 %Good form',
    expect.stringMatching(/^\d+Calories$/),
    '',
    expect.stringMatching(/^\d+Average bpm$/),
    expect.stringMatching(/^\d+Max bpm$/),
  ]);
});

test('the exercise to work on says how good it was, and leads to its page', async () => {
  const status = 'Available';
  const message = 'Slow down.';
  simulatedPresentation.setPostWorkoutCards('all');
  putWorkout('run', {
    workoutsAIMovementsV2: {
      status,
      workoutsAIMovementsV2: {
        ...SQUATS.workoutsAIMovementsV2,
        overview: { status, workoutsAIMovementsOverview: { message: '', trend: 'NoChange' } },
        focusArea: { status, workoutsAIMovementsFocusArea: { exercise: 'Squat', message } },
      },
    },
  });
  const { pageInFront } = await showSummary('run');
  await screen.findByText(message);
  fireEvent.click(screen.getByRole('button', { name: 'Squat, Reps: 10, 90%' }));
  expect(pageInFront()?.name).toBe('InteractiveExerciseInformationPage');
});

test('the last check-ins stand side by side', async () => {
  for (const [index, totalReps] of [5, 10, 12, 20, 18].entries()) {
    const date = `2025-05-0${index + 1}`;
    putWorkout(date, {
      startTime: `${date}T10:00:00Z`,
      endTime: `${date}T10:30:00Z`,
      repetitions: [{ exercise: 'Squat', totalReps, goodFormReps: 4 }],
    });
  }
  await showSummary('2025-05-05');
  await screen.findByRole('img', { name: '5/2: 10. 5/3: 12. 5/4: 20. 5/5: 18' });
  screen.getByText('Since 5/4');
});

test('a workout of another application can only be changed there', async () => {
  putWorkout('run', { creationType: 'External' });
  await showSummary('run');
  await screen.findByText(/comes from another app/);
  expect(screen.queryByRole('button', { name: 'Edit workout' })).toBeNull();
});

test('the form begins with the workout, and a deletion leaves the page', async () => {
  putWorkout('run');
  const { pageInFront } = await showSummary('run');
  fireEvent.click(await screen.findByRole('button', { name: 'Edit workout' }));
  const form = await screen.findByRole('dialog');
  within(form).getByText('Running');
  fireEvent.click(within(form).getByRole('button', { name: /close/i }));

  fireEvent.click(screen.getByRole('button', { name: 'Delete workout' }));
  fireEvent.click(await screen.findByRole('button', { name: 'Delete' }));
  await waitFor(() => expect(pageInFront().name).toBe('Activity'));
  expect(simulatedHealthData.sessionsOf(MAYA)).toEqual([]);
});

test('the placeholders only say what they stand for', async () => {
  simulatedPresentation.setPostWorkoutCards('all');
  putWorkout('run');
  await showSummary('run');
  await screen.findByText('PostWorkoutSummaryBiometricsCard');
  screen.getByText('PostWorkoutSummaryCheckInWorkoutStatsCard');
});
