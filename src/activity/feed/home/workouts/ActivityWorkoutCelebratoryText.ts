/*
 * Picks one workout a day and a sentence for it. `processWorkoutsForToday` makes and stores the
 * choice, then `celebratoryTextChoices` fires; `getMatchingWorkoutCelebratoryText` reads the
 * stored choice and gives the sentence to the matching workout alone. Both ignore a choice from
 * another day, so a new day starts afresh.
 */
import { DateTime } from 'luxon';
import { Subject } from 'rxjs';

import type { ActivitySummaryWorkout } from '#activity/data';
import { interimExtractFeatureAttributeValueOrNull } from '#biometrics/data';
import { createSerialQueue } from '#platform/utilities';

import { ActivityWorkoutCelebratoryTextStorage as storage } from './ActivityWorkoutCelebratoryTextStorage';
import {
  getActivityWorkoutCelebratoryText,
  selectRandomActivityWorkoutCelebratoryTextIndex,
} from './celebratoryTexts';

export type CelebratedWorkout = Pick<
  ActivitySummaryWorkout,
  'sessionId' | 'startTime' | 'scoreFeature'
>;

async function readTodaysChoice() {
  const choice = await storage.getCelebratoryTextInfo();
  return choice?.dateTime.hasSame(DateTime.now(), 'day') ? choice : null;
}

/** Fires when a workout has been chosen. Its card may be on the screen already. */
export const celebratoryTextChoices = new Subject<void>();

async function chooseForToday(workouts: readonly CelebratedWorkout[]): Promise<void> {
  const choice = await readTodaysChoice();
  // The choice stands while its workout is in the list; if that workout is gone, another is
  // chosen.
  if (workouts.some(({ sessionId }) => sessionId === choice?.sessionId)) return;

  // The earliest start wins among those with a score. `filter` makes a new array, so `sort` leaves
  // the caller's order alone.
  const [first] = workouts
    .filter((each) => interimExtractFeatureAttributeValueOrNull(each.scoreFeature) !== null)
    .sort((a, b) => a.startTime.toMillis() - b.startTime.toMillis());
  if (!first) return;

  const { sessionId, scoreFeature } = first;
  const textIndex = selectRandomActivityWorkoutCelebratoryTextIndex(scoreFeature);
  // A score of 10 points, say, has no sentence. Nothing is stored then, so a later call can choose
  // again.
  if (textIndex === null) return;
  await storage.setCelebratoryTextInfo({ dateTime: DateTime.now(), sessionId, textIndex });
  // Fired after the write, so listeners read the new choice.
  celebratoryTextChoices.next();
}

/** Choices run one after another, as a second one would replace the first. */
const inTurn = createSerialQueue();

/** Chooses a sentence for one workout a day, which keeps it. */
export const ActivityWorkoutCelebratoryText = {
  async processWorkoutsForToday(workouts: readonly CelebratedWorkout[]): Promise<void> {
    if (workouts.length > 0) await inTurn(() => chooseForToday(workouts));
  },

  async getMatchingWorkoutCelebratoryText(workout: CelebratedWorkout): Promise<string | null> {
    const choice = await readTodaysChoice();
    if (choice?.sessionId !== workout.sessionId) return null;
    return getActivityWorkoutCelebratoryText(workout.scoreFeature, choice.textIndex);
  },
};
