import { DateTime } from 'luxon';

import { activityLocalization } from '#activity/strings';
import type { FeatureStatusValue } from '#biometrics/data';
import type { ActivitySessionSummary, StoredSession } from '#biometrics/requests';
import { filterMap } from '#platform/utilities';

import { available, floorRoundedNegativeAndPostiveValues } from '../features';
import {
  createActivitySentenceText,
  createWorkoutTimeOfDayText,
  mapSessionSubtypeToActivityName,
} from './activityNames';

/** A session that is a workout, as the service sent it but with whole amounts. */
export type WorkoutEdge = StoredSession & { sessionSummary: ActivitySessionSummary };

/** A workout in a period's summary: enough for a tile or a card, without a second request. */
export interface ActivitySummaryWorkout {
  sessionId: string;
  version: string;
  /** The start in the phone's time zone. */
  startTime: DateTime;
  /** The time from the start to the end, with pauses. */
  durationMilliseconds: number;
  activityPause: ActivitySessionSummary['activityPause'];
  scoreFeature: FeatureStatusValue<number>;
  legacyEdge: WorkoutEdge;
  /** The time of day, such as "Morning". */
  getTimeOfDayText: () => string;
  /** The kind of workout, such as "Running". */
  getActivityTypeText: () => string;
  /** Both together, such as "Morning running". */
  getTimeOfDayActivityText: () => string;
}

function whenFirstAsked(create: () => string): () => string {
  let text: string | undefined;
  return () => (text ??= create());
}

function createActivitySummaryWorkout(
  sessionId: string,
  version: string,
  startTime: DateTime,
  durationMilliseconds: number,
  scoreFeature: FeatureStatusValue<number>,
  legacyEdge: WorkoutEdge,
): ActivitySummaryWorkout {
  const { sessionSubtype } = legacyEdge;
  const getTimeOfDayText = whenFirstAsked(() => createWorkoutTimeOfDayText(startTime));

  return {
    sessionId,
    version,
    startTime,
    durationMilliseconds,
    activityPause: legacyEdge.sessionSummary.activityPause,
    scoreFeature,
    legacyEdge,
    getTimeOfDayText,
    getActivityTypeText: whenFirstAsked(() => mapSessionSubtypeToActivityName(sessionSubtype)),
    getTimeOfDayActivityText: whenFirstAsked(() =>
      activityLocalization.getString('activity_home_feed_workout_card_title_time_and_type', {
        timeOfDay: getTimeOfDayText(),
        activityType: createActivitySentenceText(sessionSubtype),
      }),
    ),
  };
}

function truncateQuantities(summary: ActivitySessionSummary): ActivitySessionSummary {
  const quantities = Object.entries(summary).flatMap(([name, field]) => {
    if (typeof field !== 'object' || !field || !('amount' in field)) return [];
    return [
      [name, { ...field, amount: floorRoundedNegativeAndPostiveValues(field.amount) }] as const,
    ];
  });
  return { ...summary, ...Object.fromEntries(quantities) };
}

function toWorkout(edge: StoredSession): ActivitySummaryWorkout | undefined {
  const [start, end] = [DateTime.fromISO(edge.startTime), DateTime.fromISO(edge.endTime)];
  if (!edge.sessionSummary || !start.isValid || !end.isValid) return undefined;

  const sessionSummary = truncateQuantities(edge.sessionSummary);
  return createActivitySummaryWorkout(
    edge.id,
    edge.version,
    start,
    Math.abs(end.toMillis() - start.toMillis()),
    available(sessionSummary.sessionScore?.amount),
    { ...edge, sessionSummary },
  );
}

/**
 * A summary's workouts in the service's order. Other sessions are left out, and those whose times
 * can't be read.
 */
export const extractActivitySummaryWorkouts = (
  edges: readonly StoredSession[],
): ActivitySummaryWorkout[] => filterMap(edges, toWorkout);
