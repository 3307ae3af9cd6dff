export { AssessmentPager } from './AssessmentPager';
export {
  EMPTY_SCORE_DATA_PLACEHOLDER,
  getPreviousSession,
  getScanIntervalDays,
  getScoreData,
  getScoreMetricOverWeekFromDate,
  getSelectedSessionScore,
  type ScoreData,
} from './assessments';
export { SCORE_RANGE_NAMES, SCORE_RANGE_TABLE, scoreToRangeName, type ScoreRange } from './bands';
export { BraskDateSinceAssessment } from './BraskDateSinceAssessment';
export { BraskHeroScore } from './BraskHeroScore';
export { BraskScoreRangesEducation } from './BraskScoreRangesEducation';
export { BraskScoresWidget } from './BraskScoresWidget';
export {
  getLowestScoreInsight,
  getTopKImprovements,
  getTopScoreInsight,
  type MetricInsight,
} from './insights';
export { FITNESS_METRICS, getValueOfMetric } from './metrics';
export { MetricTrend, type MetricTrendProps } from './MetricTrend';
export {
  type MetricScores,
  type ScoreBarData,
  type ShownAssessment,
  useShownAssessment,
} from './useShownAssessment';
