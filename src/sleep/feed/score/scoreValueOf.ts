import type { SleepDaySummaryData } from '../../data/summary';

/** "simplified" is a night without stages, or without a score for this person. */
export type SleepScoreValue =
  | { type: 'simplified' }
  /** Null without a night, undefined for a night whose score is missing. */
  | { type: 'normal'; score: number | null | undefined };

export function scoreValueOf(day: SleepDaySummaryData | null): SleepScoreValue {
  if (!day?.hasSummaryResponseData) return { type: 'normal', score: null };

  const { SleepScore } = day.biometrics;
  return SleepScore.featureStatus === 'Available' && !day.isSimplifiedSleep
    ? { type: 'normal', score: SleepScore.value?.value?.value }
    : { type: 'simplified' };
}
