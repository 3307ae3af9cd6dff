export { BraskInsightsCardCarousel } from './insights/BraskInsightsCardCarousel';
export { BraskResultsSummaryDescription } from './BraskResultsSummaryDescription';
export { BraskScoreBarWidget } from './BraskScoreBarWidget';
export { NextStepsWidget } from './NextStepsWidget';
export { BraskScoreCardCarousel } from './scores/BraskScoreCardCarousel';
export { ScoreRangeChart } from './scores/ScoreRangeChart';
export { countExerciseDays } from './getResultsSummaryDescription';
export { BraskInsightHighestScore, BraskInsightTopImprovement } from './insights/pictures';
