import { DateTime } from 'luxon';

import type { ActivitySummaryWorkout } from '#activity/data';
import { interimExtractFeatureAttributeValueOrNull } from '#biometrics/data';

import { ActivityWorkoutCelebratoryTextStorage as storage } from './ActivityWorkoutCelebratoryTextStorage';
import {
  getActivityWorkoutCelebratoryText,
  selectRandomActivityWorkoutCelebratoryTextIndex,
} from './celebratoryTexts';

type Workout = Pick<ActivitySummaryWorkout, 'sessionId' | 'startTime' | 'scoreFeature'>;

async function readTodaysChoice() {
  const choice = await storage.getCelebratoryTextInfo();
  return choice?.dateTime.hasSame(DateTime.now(), 'day') ? choice : null;
}

/** One workout a day gets a sentence, and keeps it. */
export const ActivityWorkoutCelebratoryText = {
  async processWorkoutsForToday(workouts: readonly Workout[]): Promise<void> {
    if (workouts.length === 0) return;
    const choice = await readTodaysChoice();
    if (workouts.some(({ sessionId }) => sessionId === choice?.sessionId)) return;

    const [first] = workouts
      .filter((each) => interimExtractFeatureAttributeValueOrNull(each.scoreFeature) !== null)
      .sort((a, b) => a.startTime.toMillis() - b.startTime.toMillis());
    if (!first) return;

    const { sessionId, scoreFeature } = first;
    const textIndex = selectRandomActivityWorkoutCelebratoryTextIndex(scoreFeature);
    if (textIndex === null) return;
    await storage.setCelebratoryTextInfo({ dateTime: DateTime.now(), sessionId, textIndex });
  },

  async getMatchingWorkoutCelebratoryText(workout: Workout): Promise<string | null> {
    const choice = await readTodaysChoice();
    if (choice?.sessionId !== workout.sessionId) return null;
    return getActivityWorkoutCelebratoryText(workout.scoreFeature, choice.textIndex);
  },
};
