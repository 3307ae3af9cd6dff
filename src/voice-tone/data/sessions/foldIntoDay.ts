import {
  filterNotableMoments,
  getSessionAggregationMetadata,
  updateAggregation,
  type VbmDailyAggregation,
  type VbmSegment,
  type VbmSession,
} from '../records';

const SHOWN_WORDS = 3;

const sumOf = (segments: readonly VbmSegment[], valueOf: (segment: VbmSegment) => number) =>
  segments.reduce((sum, segment) => sum + valueOf(segment), 0);

/** The most frequent words. On a tie, the earlier one counts. */
function wordsOf(sessions: readonly VbmSession[]): string[] {
  const counts = new Map<string, number>();
  for (const word of sessions.flatMap(({ descriptors }) => descriptors)) {
    counts.set(word, (counts.get(word) ?? 0) + 1);
  }
  return [...counts]
    .toSorted(([, a], [, b]) => b - a)
    .slice(0, SHOWN_WORDS)
    .map(([word]) => word);
}

/**
 * Adds conversations that are missing in the day's figures. The day's words stay, if there are any.
 */
export function foldIntoDay(
  day: VbmDailyAggregation,
  sessions: readonly VbmSession[],
): VbmDailyAggregation {
  const finished = sessions.filter(({ status, isEmpty }) => status === 'Normal' && !isEmpty);
  if (finished.length === 0) return day;

  const segments = finished.flatMap((session) => session.segments ?? []);
  const earlierDuration = day.totalSessionsDurationMillis ?? 0;
  const duration = earlierDuration + sumOf(segments, ({ durationMillis }) => durationMillis);

  function averageOf(dimension: 'positivity' | 'energy') {
    const earlier = (day[`${dimension}Summary`]?.average.amount ?? 0) * earlierDuration;
    const weight = earlier + sumOf(segments, (one) => one[dimension] * one.durationMillis);
    return { average: { amount: Math.round(weight / Math.max(1, duration)) } };
  }

  const folded: VbmDailyAggregation = {
    ...day,
    descriptors: day.descriptors?.length ? day.descriptors : wordsOf(finished),
    notableMoments: [...(day.notableMoments ?? []), ...filterNotableMoments(finished)].toSorted(
      (a, b) => a.startTime.toMillis() - b.startTime.toMillis(),
    ),
    totalSessionsDurationMillis: duration,
    positivitySummary: averageOf('positivity'),
    energySummary: averageOf('energy'),
  };
  for (const session of finished) updateAggregation(folded, getSessionAggregationMetadata(session));
  return folded;
}
