import { beforeEach, expect, test, vi } from 'vitest';

import { getState } from '#core/store';
import { fetchHealthSessionInstances } from '#programs';
import { simulatedMovement } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { storeDebugSettings } from '../../common/debugFlags';
import { MAYA, startMovementStore } from '../../movement.fixtures';
import { sessionDataActions } from '../history';
import { loadWorkoutDates } from './workoutDays';

// Programs know of no workouts yet.
vi.mock(import('#programs'), { spy: true });
const workouts = vi.mocked(fetchHealthSessionInstances);

const days = () => getState().braskDomain?.recommendations.workoutSessionDates;

beforeEach(startMovementStore);

test("the days of this month's recommended workouts count, and a new one is told of", async () => {
  await storeDebugSettings({ flags: [], now: '2026-05-07T10:00:00' });
  const doWorkouts = (...times: string[]) =>
    workouts.mockResolvedValue(
      times.map((startTime) => ({ contentId: 'workout-hips', startTime })),
    );
  await loadWorkoutDates();
  expect(workouts).not.toHaveBeenCalled();

  simulatedMovement.addAssessments(MAYA, 2);
  await sessionDataActions.loadSessionDataResults();
  doWorkouts('2026-04-30T23:30:00-07:00', '2026-05-01T08:00:00Z', '2026-05-08T08:00:00Z');
  await loadWorkoutDates();
  expect(days()).toEqual(['2026-05-01']);
  const [ids = []] = workouts.mock.lastCall ?? [];
  expect(new Set(ids).size).toBe(ids.length);
  expect(ids).toContain('workout-hips');

  doWorkouts('2026-05-01T08:00:00Z', '2026-05-07T08:00:00Z');
  await loadWorkoutDates();
  expect(days()).toEqual(['2026-05-01', '2026-05-07']);
  await vi.waitFor(() =>
    expect(
      simulatedPhone.analytics
        .events('PageInteraction')
        .map(({ attributes }) => attributes.event_name),
    ).toEqual(['brask_recommended_workouts_end']),
  );
  await storeDebugSettings({ flags: [] });
});
