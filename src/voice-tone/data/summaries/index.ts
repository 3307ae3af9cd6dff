// The days' data, as home and the tone pages show it.

export { DailySummaryDataContext } from './DailySummaryDataProvider';
export {
  getDailySummaryFromCache,
  getTodaysSessions,
  useToday,
  useToneDomainHubData,
} from './homeAndFeedApi';
export { conversationDeleted, toneDataChanged } from './toneDataChanged';
export { registerUIUpdateListener } from './uiUpdates';
export { useDailySummaryData } from './useDailySummaryData';
export { createTimeWindowForToday, VbmSummaryDataSilo } from './VbmSummaryDataSilo';
