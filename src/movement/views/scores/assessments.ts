import { range } from '#platform/utilities';

import { momentNow, momentToDate } from '../../base/dates';
import type { FitnessMetric, Score, SessionDataResult } from '../../base/records';
import { getScoreRangeDescription, type ScoreRangeDescription } from './bands';
import { getValueOfMetric, type MetricName } from './metrics';

// Lists of assessments begin with the newest.

/** The one before it. The given one needn't be in the list: it may have been deleted. */
export const getPreviousSession = (
  results: readonly SessionDataResult[],
  selected: SessionDataResult,
): SessionDataResult | undefined => results.find(({ startTime }) => startTime < selected.startTime);

/** The total score. Without a selected one, the newest counts. */
export const getSelectedSessionScore = (
  selected: SessionDataResult | undefined,
  results: readonly SessionDataResult[] = [],
): Score => (selected ?? results[0])?.sessionSummary.totalScore ?? null;

/** How long to exercise until the next assessment is worth it. */
export const getScanIntervalDays = (): number => 28;

/** The metric on each day of this week, which begins on Monday. */
export function getScoreMetricOverWeekFromDate(
  results: readonly SessionDataResult[],
  metric: MetricName,
): Score[] {
  const monday = momentNow().startOf('week');
  const days = range(0, 7).map((count) => momentToDate(monday.plus({ days: count })));
  return days.map((day) => {
    const result = results.findLast(({ dayString }) => dayString === day);
    return result ? getValueOfMetric(result.sessionSummary, metric) : null;
  });
}

/** What a card tells of one metric. */
export interface ScoreData {
  metric: FitnessMetric;
  score: Score;
  /** Null without an assessment before. */
  prevScore: Score;
  /** Null if the score isn't known. */
  range: ScoreRangeDescription | null;
}

export const getScoreData = (metric: FitnessMetric, score: Score, prevScore: Score): ScoreData => ({
  metric,
  score,
  prevScore,
  range: score === null ? null : getScoreRangeDescription(metric, score),
});

/** Stands for a card that is still loading. */
export const EMPTY_SCORE_DATA_PLACEHOLDER: ScoreData = {
  metric: 'mobility',
  score: -1,
  prevScore: null,
  range: null,
};
