import { useMemo } from 'react';
import { BehaviorSubject } from 'rxjs';

import { useBehaviorSubject } from '#platform/utilities';

import { toActivitySummaryData, type ActivitySummaryData } from '../summary/ActivitySummarySchema';

/** By their ids, which never come back. */
const deletedWorkouts = new BehaviorSubject<ReadonlySet<string>>(new Set());

/** It leaves every list at once. The period's figures follow with the service. */
export const noteDeletedWorkout = (sessionId: string): void =>
  deletedWorkouts.next(new Set([...deletedWorkouts.getValue(), sessionId]));

/** A summary that was told before a deletion, or by a service that doesn't know of it yet. */
export function useWithoutDeletedWorkouts(
  entry: ActivitySummaryData | null,
): ActivitySummaryData | null {
  const [deleted] = useBehaviorSubject(deletedWorkouts);
  return useMemo(() => {
    if (!entry?.data.workouts.some(({ sessionId }) => deleted.has(sessionId))) return entry;
    const workouts = entry.data.workouts.filter(({ sessionId }) => !deleted.has(sessionId));
    return toActivitySummaryData({ ...entry.data, workouts });
  }, [entry, deleted]);
}
