export { AssessmentPager, type AssessmentPagerProps } from './AssessmentPager';
export {
  EMPTY_SCORE_DATA_PLACEHOLDER,
  getPreviousSession,
  getScanIntervalDays,
  getScoreData,
  getScoreMetricOverWeekFromDate,
  getSelectedSessionScore,
  type ScoreData,
} from './assessments';
export {
  SCORE_RANGE_NAMES,
  SCORE_RANGE_TABLE,
  scoreToRange,
  scoreToRangeName,
  type ScoreRange,
  type ScoreRangeName,
} from './bands';
export { BraskDateSinceAssessment } from './BraskDateSinceAssessment';
export { BraskHeroScore, type BraskHeroScoreProps } from './BraskHeroScore';
export { BraskScoreRangesEducation } from './BraskScoreRangesEducation';
export { BraskScoresWidget } from './BraskScoresWidget';
export {
  getLowestScoreInsight,
  getTopKImprovements,
  getTopScoreInsight,
  type MetricInsight,
  type ScoredMetric,
} from './insights';
export { FITNESS_METRICS, getValueOfMetric, type MetricName } from './metrics';
export {
  MetricTrend,
  MetricTrendDown,
  type MetricTrendProps,
  MetricTrendUp,
  type TrendSize,
} from './MetricTrend';
export { renderParagraphs } from './paragraphs';
export {
  type MetricScores,
  type ScoreBarData,
  type ShownAssessment,
  useShownAssessment,
} from './useShownAssessment';
