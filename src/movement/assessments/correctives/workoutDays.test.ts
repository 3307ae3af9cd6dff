import { beforeEach, expect, test, vi } from 'vitest';

import { getState } from '#core/store';
import { completeHealthSession } from '#programs/data';
import { simulatedCloud, simulatedHealthSessions, simulatedMovement } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { storeDebugSettings } from '../../base/debugFlags';
import { MAYA, startMovementStore } from '../../movement.fixtures';
import { sessionDataActions } from '../history';
import { getRecommendedWorkoutsIds, loadWorkoutDates } from './workoutDays';

const service = simulatedCloud.service('healthSessions');
const results = () => getState().braskDomain?.sessionDataResultsState.sessionDataResults ?? [];
const days = () => getState().braskDomain?.recommendations.workoutSessionDates;

async function doWorkouts(...startDateTimes: string[]) {
  const known = simulatedHealthSessions.healthSessionsOf(MAYA).length;
  const [contentId = ''] = getRecommendedWorkoutsIds(results());
  for (const startDateTime of startDateTimes) {
    await completeHealthSession({
      contentId,
      contentVersion: '3',
      contentType: 'WORKOUT',
      userTimeZone: 'America/Los_Angeles',
      startDateTime,
    });
  }
  await vi.waitFor(() =>
    expect(simulatedHealthSessions.healthSessionsOf(MAYA)).toHaveLength(
      known + startDateTimes.length,
    ),
  );
}

beforeEach(startMovementStore);

test("the days of this month's recommended workouts count, and a new one is told of", async () => {
  await storeDebugSettings({ flags: [], now: '2026-05-07T10:00:00' });
  await loadWorkoutDates();
  expect(service.requests()).toEqual([]);

  simulatedMovement.addAssessments(MAYA, 2);
  await sessionDataActions.loadSessionDataResults();
  // The first workout was still in April where it was done.
  await doWorkouts('2026-05-01T06:30:00Z', '2026-05-01T16:00:00Z', '2026-05-08T16:00:00Z');
  await loadWorkoutDates();
  expect(days()).toEqual(['2026-05-01']);

  await doWorkouts('2026-05-07T16:00:00Z');
  // With `fastCache`, nobody waits for the service, but the new day still comes.
  await loadWorkoutDates({ fastCache: true });
  expect(days()).toEqual(['2026-05-01']);
  await vi.waitFor(() => expect(days()?.toSorted()).toEqual(['2026-05-01', '2026-05-07']));
  await vi.waitFor(() =>
    expect(
      simulatedPhone.analytics
        .events('PageInteraction')
        .map(({ attributes }) => attributes.event_name),
    ).toEqual(['brask_recommended_workouts_end']),
  );

  // Those of this week count too, though it began in April.
  await storeDebugSettings({ flags: [], now: '2026-05-02T10:00:00' });
  await loadWorkoutDates();
  expect(days()?.toSorted()).toEqual(['2026-04-30', '2026-05-01']);
  await storeDebugSettings({ flags: [] });
});
