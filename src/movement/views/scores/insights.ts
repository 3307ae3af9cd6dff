import type {
  BodyRegionScore,
  FitnessMetric,
  Score,
  SessionDataResult,
  SessionSummary,
} from '../../base/records';
import { BODY_REGION_SCORES } from './metrics';

/** A score under the name that it has in a summary. It begins the keys of its texts, too. */
export type ScoredMetric = 'totalScore' | FitnessMetric | BodyRegionScore;

/** What is worth telling of one score, beside that of an older assessment. */
export interface MetricInsight {
  metric: ScoredMetric;
  newScore: number;
  /** Null if the older assessment hasn't got it. */
  prevScore: Score;
  /** Below 0 if the score fell, and 0 if there is nothing to compare it with. */
  gap: number;
  category: 'TOP IMPROVEMENT' | 'LOWEST SCORE' | 'HIGHEST SCORE';
}

const METRICS = ['stability', 'mobility', 'posture'] as const satisfies readonly FitnessMetric[];

/** Of equal ones, the first is told of. */
const ORDER: readonly ScoredMetric[] = ['totalScore', ...METRICS, ...BODY_REGION_SCORES];

/** Where two are equal, the part of the body tells more. */
const ORDER_OF_EXTREMES: readonly ScoredMetric[] = [...BODY_REGION_SCORES, ...METRICS];

const scoresOf = (summary: SessionSummary): Readonly<Record<ScoredMetric, Score>> => ({
  totalScore: summary.totalScore,
  ...summary.fitnessMetricsScores,
  ...summary.bodyRegionsScores,
});

/** One for each score that the newer assessment has. */
function compare(
  newer: SessionDataResult,
  older: SessionDataResult,
  metrics: readonly ScoredMetric[],
  category: MetricInsight['category'],
): MetricInsight[] {
  const newScores = scoresOf(newer.sessionSummary);
  const prevScores = scoresOf(older.sessionSummary);

  return metrics.flatMap((metric) => {
    const newScore = newScores[metric];
    const prevScore = prevScores[metric];
    if (newScore === null) return [];
    return [{ metric, newScore, prevScore, gap: newScore - (prevScore ?? newScore), category }];
  });
}

/** The largest ones, at most that many. */
export function getTopKImprovements(
  newer: SessionDataResult,
  older: SessionDataResult,
  count: number,
): MetricInsight[] {
  const improvements = compare(newer, older, ORDER, 'TOP IMPROVEMENT').filter(({ gap }) => gap > 0);
  const largest = improvements.toSorted((a, b) => b.gap - a.gap).slice(0, count);
  return improvements.filter((one) => largest.includes(one));
}

/** Null if there are no scores. */
export const getLowestScoreInsight = (
  newer: SessionDataResult,
  older: SessionDataResult,
): MetricInsight | null =>
  compare(newer, older, ORDER_OF_EXTREMES, 'LOWEST SCORE').reduce<MetricInsight | null>(
    (lowest, one) => (lowest && lowest.newScore <= one.newScore ? lowest : one),
    null,
  );

/** Null if no score is above 0. */
export const getTopScoreInsight = (
  newer: SessionDataResult,
  older: SessionDataResult,
): MetricInsight | null =>
  compare(newer, older, ORDER_OF_EXTREMES, 'HIGHEST SCORE').reduce<MetricInsight | null>(
    (highest, one) => (one.newScore > (highest?.newScore ?? 0) ? one : highest),
    null,
  );
