import { DateTime } from 'luxon';

import { sessionsOf, type StoredSession } from '../sessionStore';

type Counts = NonNullable<StoredSession['repetitions']>;

function resultsOf(counts: Counts, before: Counts) {
  const sum = (of: Counts, field: 'totalReps' | 'goodFormReps') =>
    of.reduce((total, count) => total + count[field], 0);
  const change = Math.sign(sum(counts, 'goodFormReps') - sum(before, 'goodFormReps'));

  return {
    totalReps: sum(counts, 'totalReps'),
    goodFormReps: sum(counts, 'goodFormReps'),
    weekOverWeekTrend:
      before.length === 0
        ? 'NoPreviousData'
        : ['Deterioration', 'NoChange', 'Improvement'][change + 1],
  };
}

/**
 * The session's repetitions beside those of earlier check-ins. Null if the session is no check-in.
 */
export function describeCheckIn(personId: string, session: StoredSession) {
  if (!session.repetitions) return null;

  const checkIns = sessionsOf(personId).filter(
    (other) => other.repetitions && Date.parse(other.startTime) < Date.parse(session.startTime),
  );
  const summaries = [...checkIns, session].map(({ startTime, repetitions = [] }, index) => {
    const before = checkIns[index - 1]?.repetitions ?? [];
    return {
      displayDateString: DateTime.fromISO(startTime).toFormat('M/d'),
      aggregatedResults: resultsOf(repetitions, before),
      exerciseResults: repetitions.map((count) => ({
        exercise: count.exercise,
        aggregatedResults: resultsOf(
          [count],
          before.filter(({ exercise }) => exercise === count.exercise),
        ),
      })),
    };
  });
  return {
    __typename: 'CheckInWorkout',
    current: summaries.at(-1),
    earlier: summaries.slice(0, -1),
  };
}
