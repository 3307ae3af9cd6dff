import { DateTime } from 'luxon';

import {
  activitySummaries,
  ActivitySummaryDataSilo,
  listWorkouts,
  type ActivitySummaryWorkout,
} from '#activity/data';
import { isSyncRunning, timeForSync } from '#biometrics/data';
import type { CardBatches, LoadedCard, PresentableDataRequest } from '#home/contract';
import { createRelativeTimeDay, createRelativeTimeWindow } from '#platform/relative-time';
import { describeError, sleep } from '#platform/utilities';

import { describeForAnalytics, WORKOUT_CARDS_KEY, type WorkoutCardData } from '../cards';
import { homeFeedMetricsRecorder, log } from '../metrics';
import { reloadOnNews } from '../reloadOnNews';
import { waitForCachedActivitySummaryData, waitForNextActivitySummaryData } from '../waits';
import { ActivityWorkoutCelebratoryText } from './ActivityWorkoutCelebratoryText';

const today = () => createRelativeTimeDay(DateTime.now());

function readToday() {
  const relativeTime = today();
  const summary = ActivitySummaryDataSilo.getCachedData({ relativeTime });
  const workouts = listWorkouts(
    relativeTime,
    summary ?? activitySummaries.getLastKnown(relativeTime),
  );
  return { relativeTime, isKnown: !!summary?.data.workouts, workouts };
}

/** Chooses a workout to celebrate. It's also called later, as points may arrive after the card. */
function celebrate(workouts: readonly ActivitySummaryWorkout[]): Promise<void> {
  return ActivityWorkoutCelebratoryText.processWorkoutsForToday(workouts).catch((error: unknown) =>
    log.warn(`No workout is celebrated: ${describeError(error)}`),
  );
}

async function createWorkoutCards(): Promise<LoadedCard<WorkoutCardData>[]> {
  const { relativeTime, workouts } = readToday();
  const known = new Set(workouts.map(({ sessionId }) => sessionId));
  // Cards follow the changes of their own workout, so only new workouts need a reload.
  reloadOnNews(WORKOUT_CARDS_KEY, async () => {
    const present = readToday().workouts;
    await celebrate(present);
    return present.some(({ sessionId }) => !known.has(sessionId));
  });

  await celebrate(workouts);
  homeFeedMetricsRecorder.recordCounter('yieldWorkoutCards', 'Count', workouts.length);

  const timeWindow = createRelativeTimeWindow(relativeTime);
  const analyticsMetadata = describeForAnalytics('ACTIVITY_DETAILS_CARD');
  return workouts.map(({ sessionId, startTime }) => ({
    key: `${WORKOUT_CARDS_KEY}/${sessionId}`,
    data: { type: 'workout', relativeTime, workoutSessionId: sessionId, timeWindow },
    slotLayoutMetadata: { date: startTime, analyticsMetadata },
  }));
}

export async function* loadWorkoutCards(request: PresentableDataRequest): CardBatches<LoadedCard> {
  const patience = sleep(request.cacheTimeoutMs);
  // Without a network the summary fails at once, while the phone still reads its waiting workouts.
  const isKnown = await waitForCachedActivitySummaryData(today(), request.cacheTimeoutMs);
  if (!isKnown) await patience;
  yield await createWorkoutCards();

  if (isSyncRunning() && (await waitForNextActivitySummaryData(today(), timeForSync(request)))) {
    yield await createWorkoutCards();
  }
  if (!readToday().isKnown)
    throw new Error('There is no summary of today, so no workout is known.');
}
