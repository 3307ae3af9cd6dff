import { screen, waitFor } from '@testing-library/react';
import { DateTime } from 'luxon';
import { expect, test } from 'vitest';

import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { startApplication } from '#simulator/testing';

import { getCelebrationFireWork } from './home/goal/fireworks';
import { createNewActivityGoalRecord, shouldShowActivityGoalCard } from './home/goal/goalRecord';
import { ActivityWorkoutCelebratoryText as texts } from './home/workouts/ActivityWorkoutCelebratoryText';

test('after a sync the tiles show the day', async () => {
  simulatedPhone.reset({ paired: true });
  simulatedHealthData.hideHistory('person-maya');
  simulatedPhone.band.record({ steps: 500 });
  await startApplication();

  await waitFor(() => expect(screen.getByTestId('pinned-steps').textContent).toBe('500Steps'), {
    timeout: 10_000,
  });
}, 30_000);

test.each([
  ['2025-06-12', 150, true],
  ['2025-06-13', 150, false],
  ['2025-06-13', 300, true],
  ['2025-06-17', 150, true],
])('150 was celebrated on 12 June; on %s a goal of %i shows: %s', (date, goal, shows) => {
  const stored = createNewActivityGoalRecord(150, DateTime.fromISO('2025-06-12'), null);
  const next = createNewActivityGoalRecord(goal, DateTime.fromISO(date), stored);
  expect(shouldShowActivityGoalCard(stored, next)).toBe(shows);
});

test('fireworks burst at the goal, and at each multiple of twice the goal', () => {
  const keys = [99, 100, 250, 450].map((score) => getCelebrationFireWork(score, 100).key);
  expect(keys).toEqual([0, 100, 200, 400]);
});

test.each([
  [5, true],
  [6, false],
  [24, false],
  [25, true],
])("the day's first workout with %i points has a lasting sentence: %s", async (points, has) => {
  const workout = (hour: number, value: number) => ({
    sessionId: String(hour),
    startTime: DateTime.now().set({ hour }),
    scoreFeature: { featureStatus: 'Available', value } as const,
  });
  const [first, later] = [workout(7, points), workout(8, 40)];

  await texts.processWorkoutsForToday([later, first]);
  const sentence = await texts.getMatchingWorkoutCelebratoryText(first);
  await texts.processWorkoutsForToday([later, first]);

  expect(sentence !== null).toBe(has);
  expect(await texts.getMatchingWorkoutCelebratoryText(first)).toBe(sentence);
  expect(await texts.getMatchingWorkoutCelebratoryText(later)).toBeNull();
});
