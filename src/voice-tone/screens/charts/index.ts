export { ConversationPhrasesWidget } from './ConversationPhrasesWidget';
export { DailySummaryPhrasesWidget } from './DailySummaryPhrasesWidget';
export { DayHeroChartContainer } from './day-hero/DayHeroChartContainer';
export { PhraseTooltip } from './tooltip/PhraseTooltip';
