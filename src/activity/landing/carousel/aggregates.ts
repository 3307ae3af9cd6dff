import { getActiveMilliseconds, type ActivitySummaryWorkout } from '#activity/data';
import type { SessionSubtype } from '#platform/health-data';

export type SubtypeSelection = 'All' | SessionSubtype;

export interface SubtypeAggregate {
  subtype: SessionSubtype;
  sessionCount: number;
  totalTimeMilliseconds: number;
  /** The points of these workouts. Undefined if none of them has a score. */
  totalPoints?: number;
}

function addSessionToAggregate(workout: ActivitySummaryWorkout, aggregate: SubtypeAggregate): void {
  const points = workout.legacyEdge.sessionSummary.sessionScore?.amount;
  aggregate.sessionCount += 1;
  aggregate.totalTimeMilliseconds += getActiveMilliseconds(workout);
  if (typeof points === 'number') aggregate.totalPoints = (aggregate.totalPoints ?? 0) + points;
}

/** Groups workouts by their type, the most frequent first. */
export function aggregateBySubtype(
  workouts: readonly ActivitySummaryWorkout[],
): SubtypeAggregate[] {
  const aggregates = new Map<SessionSubtype, SubtypeAggregate>();
  for (const workout of workouts) {
    const subtype = workout.legacyEdge.sessionSubtype;
    if (!subtype) continue;
    const aggregate = aggregates.get(subtype) ?? {
      subtype,
      sessionCount: 0,
      totalTimeMilliseconds: 0,
    };
    addSessionToAggregate(workout, aggregate);
    aggregates.set(subtype, aggregate);
  }
  return Array.from(aggregates.values()).sort((a, b) => b.sessionCount - a.sessionCount);
}

export function getFilteredWorkouts(
  workouts: readonly ActivitySummaryWorkout[],
  selection: SubtypeSelection,
): readonly ActivitySummaryWorkout[] {
  if (selection === 'All') return workouts;
  return workouts.filter(({ legacyEdge }) => legacyEdge.sessionSubtype === selection);
}
