/*
 * Chooses and looks up a workout's sentence by its points. Only an index is chosen and kept; the
 * list it points into is worked out from the score each time.
 */
import type { ActivitySummaryWorkout } from '#activity/data';
import { activityLocalization, type ActivityStringKey } from '#activity/strings';
import { interimExtractFeatureAttributeValueOrNull } from '#biometrics/data';

import { pickRandomIndex } from '../pickRandomIndex';

type Score = ActivitySummaryWorkout['scoreFeature'];

const MOST_POINTS_TO_ENCOURAGE = 5;
const FEWEST_POINTS_TO_CELEBRATE = 25;

const ENCOURAGEMENTS = ([0, 1] as const).map(
  (index) => `activity_workout_encouragement_text_${index}` as const,
);
const CELEBRATIONS = ([0, 1, 2, 3, 4, 5] as const).map(
  (index) => `activity_workout_celebration_text_${index}` as const,
);

/**
 * 5 points get an encouragement, 25 a celebration, and 10 or a missing score nothing.
 */
function keysFor(score: Score): ActivityStringKey[] {
  const points = interimExtractFeatureAttributeValueOrNull(score);
  if (points === null) return [];
  if (points <= MOST_POINTS_TO_ENCOURAGE) return ENCOURAGEMENTS;
  return points >= FEWEST_POINTS_TO_CELEBRATE ? CELEBRATIONS : [];
}

export function selectRandomActivityWorkoutCelebratoryTextIndex(score: Score): number | null {
  const keys = keysFor(score);
  return keys.length > 0 ? pickRandomIndex(keys) : null;
}

/**
 * The sentence for a workout. If its score has changed since the choice, the sentence matches the
 * new score.
 */
export function getActivityWorkoutCelebratoryText(score: Score, index: number): string | null {
  const keys = keysFor(score);
  // Index 4 of the celebrations becomes 4 % 2 = 0 among the encouragements. With no keys the
  // remainder is NaN, so `key` is undefined and the result null.
  const key = keys[index % keys.length];
  return key ? activityLocalization.getString(key) : null;
}
