/*
 * Checks a person's entries, turns them into the fields to send, and tells whether two workouts
 * are the same. The total is always converted by one function, so the check of its length, the end
 * and a shifted start agree to the millisecond.
 */
import { DateTime, Duration } from 'luxon';

import type { SessionSubtype } from '#platform/health-data';
import { localTimeOffsetAt, ONE_DAY_MS } from '#platform/utilities';

import type { ActivityTotalTime, Entries } from '../ActivityValues';

/** The fields of a workout that both mutations need. */
export interface SessionFields {
  startTime: string;
  endTime: string;
  sessionSubtype: SessionSubtype;
  /**
   * In hours, at the workout's start and not at the time of saving.
   */
  localTimeOffset: number;
}

/**
 * Rounded, as the seconds may have a fraction.
 */
const millisecondsOf = (total: ActivityTotalTime) =>
  Math.round(Duration.fromObject(total).toMillis());

const endOf = (entries: Entries) =>
  entries.activityStartTime.plus(millisecondsOf(entries.activityTotalTime));

export const endsInFuture = (entries: Entries) => endOf(entries).toMillis() > Date.now();

/**
 * Keeps the total and moves the start: 30 minutes at 15:00 start at 14:30.
 */
export function endingNow(entries: Entries): Entries {
  const activityStartTime = DateTime.now().minus(millisecondsOf(entries.activityTotalTime));
  return { ...entries, activityStartTime };
}

/** Returns the fields to send, or the first problem with the entries. */
export function checkEntries(entries: Entries): SessionFields | 'TotalTime' | 'Type' | 'Future' {
  const total = millisecondsOf(entries.activityTotalTime);
  // Exactly 24 hours is still allowed.
  if (total <= 0 || total > ONE_DAY_MS) return 'TotalTime';
  if (!entries.activityType) return 'Type';
  if (endsInFuture(entries)) return 'Future';

  const startTime = entries.activityStartTime.toJSDate().toISOString();
  return {
    startTime,
    endTime: endOf(entries).toJSDate().toISOString(),
    // This may be a type that the list doesn't offer, if the person hasn't changed it.
    sessionSubtype: entries.activityType,
    localTimeOffset: localTimeOffsetAt(startTime),
  };
}

type Workout = { [Field in 'startTime' | 'endTime' | 'sessionSubtype']: string | null };

export function isSameWorkout(one: Workout, other: Workout): boolean {
  // Compares moments and not texts, so 18:00:00Z equals 18:00:00.000Z.
  const isSameTime = (field: 'startTime' | 'endTime') =>
    Date.parse(one[field] ?? '') === Date.parse(other[field] ?? '');
  return (
    one.sessionSubtype === other.sessionSubtype && isSameTime('startTime') && isSameTime('endTime')
  );
}
