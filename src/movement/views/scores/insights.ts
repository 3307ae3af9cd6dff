import type {
  BodyRegionScore,
  FitnessMetric,
  Score,
  SessionDataResult,
  SessionSummary,
} from '../../base/records';
import { BODY_REGION_SCORES } from './metrics';

/** A score's name in a summary. The keys of its texts begin with it. */
export type ScoredMetric = 'totalScore' | FitnessMetric | BodyRegionScore;

/** A notable score, compared with that of an older assessment. */
export interface MetricInsight {
  metric: ScoredMetric;
  newScore: number;
  /** The older score. Null if that assessment doesn't have it. */
  prevScore: Score;
  /**
   * How much the score has changed. Negative if it fell, and 0 if there is nothing to compare it
   * with.
   */
  gap: number;
  category: 'TOP IMPROVEMENT' | 'LOWEST SCORE' | 'HIGHEST SCORE';
}

const METRICS = ['stability', 'mobility', 'posture'] as const satisfies readonly FitnessMetric[];

/** Of equal scores, the first in this order is shown. */
const ORDER: readonly ScoredMetric[] = ['totalScore', ...METRICS, ...BODY_REGION_SCORES];

/** Of equal scores, those of body parts come first, as they tell more. */
const ORDER_OF_EXTREMES: readonly ScoredMetric[] = [...BODY_REGION_SCORES, ...METRICS];

const scoresOf = (summary: SessionSummary): Readonly<Record<ScoredMetric, Score>> => ({
  totalScore: summary.totalScore,
  ...summary.fitnessMetricsScores,
  ...summary.bodyRegionsScores,
});

/** Compares each score of the newer assessment with the older one. */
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

/** Gives the largest improvements, up to that number. */
export function getTopKImprovements(
  newer: SessionDataResult,
  older: SessionDataResult,
  count: number,
): MetricInsight[] {
  const improvements = compare(newer, older, ORDER, 'TOP IMPROVEMENT').filter(({ gap }) => gap > 0);
  const largest = improvements.toSorted((a, b) => b.gap - a.gap).slice(0, count);
  return improvements.filter((one) => largest.includes(one));
}

/** Gives the lowest score. Null if there are no scores. */
export const getLowestScoreInsight = (
  newer: SessionDataResult,
  older: SessionDataResult,
): MetricInsight | null =>
  compare(newer, older, ORDER_OF_EXTREMES, 'LOWEST SCORE').reduce<MetricInsight | null>(
    (lowest, one) => (lowest && lowest.newScore <= one.newScore ? lowest : one),
    null,
  );

/** Gives the highest score. Null if no score is above 0. */
export const getTopScoreInsight = (
  newer: SessionDataResult,
  older: SessionDataResult,
): MetricInsight | null =>
  compare(newer, older, ORDER_OF_EXTREMES, 'HIGHEST SCORE').reduce<MetricInsight | null>(
    (highest, one) => (one.newScore > (highest?.newScore ?? 0) ? one : highest),
    null,
  );
