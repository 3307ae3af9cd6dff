/*
 * Holds what the cards of the home feed have in common: their keys, the list of pinned tiles and
 * the data that each kind carries. The data types differ in a literal `type`, by which the feed
 * card chooses a component.
 */
import { activityLocalization } from '#activity/strings';
import type { AnalyticsMetadata } from '#home/contract';
import type { RelativeTimeDay, TimeWindow } from '#platform/relative-time';

import type { ActivityGoalRecord } from './goal/goalRecord';

export const LISTENER_NAME = 'Activity';

export const WORKOUT_CARDS_KEY = 'pct://activity/workoutCards';
export const EDUCATION_CARD_KEY = 'pct://activity/educationCard';
export const GOAL_CARD_KEY = 'pct://activity/goalCard';

/**
 * The type parameter keeps each name as a literal, so that `PinnedBiometric` is a union of the
 * listed names and not just `string`. For steps, the key ends in `/steps` and the metric is
 * `pinned-biometric-steps`.
 */
const tile = <Name extends string>(
  biometric: Name,
  name: string,
  priority: number,
  metric: string,
) => ({
  biometric,
  key: `pct://activity/pinnedBiometric/${name}`,
  priority,
  metricName: `pinned-biometric-${metric}`,
});

export const PINNED_BIOMETRICS = [
  tile('Score', 'activityScore', 100, 'activity-score'),
  tile('Steps', 'steps', 200, 'steps'),
  tile('Calories', 'calories', 300, 'calories'),
  tile('MaxHeartRate', 'maxHeartRate', 500, 'max-heart-rate'),
  tile('RestingHeartRate', 'restingHeartRate', 600, 'resting-heart-rate'),
  tile('SedentaryTime', 'sedentaryTime', 700, 'sedentary-time'),
];

export type PinnedBiometric = (typeof PINNED_BIOMETRICS)[number]['biometric'];

/**
 * The exact types matter here: `EducationIndex` is used to look up a lesson, so a new index needs
 * a lesson too.
 */
export const getActivityHomeFeedEducationCardIndexes = () => ['1', '2', '3', '4', '5'] as const;
export type EducationIndex = ReturnType<typeof getActivityHomeFeedEducationCardIndexes>[number];

export interface PinnedBiometricData {
  type: 'pinned-biometric';
  biometric: PinnedBiometric;
  metricName: string;
}

export interface WorkoutCardData {
  type: 'workout';
  relativeTime: RelativeTimeDay;
  workoutSessionId: string;
  timeWindow: TimeWindow;
}

export interface GoalCardData {
  type: 'goal';
  weekScore: number;
  weekScoreGoal: number;
  /**
   * The record that the card stores once it has been in sight.
   */
  goalRecord: ActivityGoalRecord;
}

export interface EducationCardData {
  type: 'education';
  cardIndex: EducationIndex;
  cardKey: string;
}

/**
 * Only `objectName` tells the cards apart. The domain is fixed, and the value is the localized
 * header.
 */
export function describeForAnalytics(objectName: string): AnalyticsMetadata {
  const objectValue = activityLocalization.getString('home_feed_card_header_title');
  return { objectName, domainName: 'Activity', objectValue };
}
