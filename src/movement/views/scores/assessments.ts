import { range } from '#platform/utilities';

import { momentNow, momentToDate } from '../../base/dates';
import type { FitnessMetric, Score, SessionDataResult } from '../../base/records';
import { getScoreRangeDescription, type ScoreRangeDescription } from './bands';
import { getValueOfMetric, type MetricName } from './metrics';

// Lists of assessments begin with the newest.

/** Gives the assessment before the given one, which may have been deleted from the list. */
export const getPreviousSession = (
  results: readonly SessionDataResult[],
  selected: SessionDataResult,
): SessionDataResult | undefined => results.find(({ startTime }) => startTime < selected.startTime);

/** Gives the total score of the selected assessment, or else of the newest. */
export const getSelectedSessionScore = (
  selected: SessionDataResult | undefined,
  results: readonly SessionDataResult[] = [],
): Score => (selected ?? results[0])?.sessionSummary.totalScore ?? null;

/** The number of days between an assessment and the next one that makes sense. */
export const getScanIntervalDays = (): number => 28;

/** Gives a metric for each day of this week, which begins on Monday. */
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

/** What a card shows of one metric. */
export interface ScoreData {
  metric: FitnessMetric;
  score: Score;
  /** The score of the assessment before. Null if there is none. */
  prevScore: Score;
  /** The score's range. Null if the score isn't known. */
  range: ScoreRangeDescription | null;
}

export const getScoreData = (metric: FitnessMetric, score: Score, prevScore: Score): ScoreData => ({
  metric,
  score,
  prevScore,
  range: score === null ? null : getScoreRangeDescription(metric, score),
});

/** The data of a card that is still loading. */
export const EMPTY_SCORE_DATA_PLACEHOLDER: ScoreData = {
  metric: 'mobility',
  score: -1,
  prevScore: null,
  range: null,
};
