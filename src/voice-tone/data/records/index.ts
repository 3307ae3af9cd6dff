// The records that the folders of tone exchange. Nothing here asks the phone's store or the
// service.

export { serializeTimeWindow } from './dayKeys';
export { NetworkNotReachableError } from './errors';
export {
  EMPTY_PE_BIN_PERCENTAGE_DISTRIBUTION,
  getDarkPEBinColor,
  getMediumDarkPEBinColor,
  getMediumPEBinColor,
  getPEBinEmoji,
  getPEBinFeedEmoji,
  getPEBinName,
  neutralPEBin,
  nonNeutralPEBins,
  PEBinCounts,
  type PEBin,
  type PEBinPercentageDistribution,
  UNDEFINED_PE_BIN_VALUE,
} from './PEBins';
export type { Phrase } from './Phrase';
export {
  type ExtremeDataPoint,
  type VbmCalendarEvent,
  type VbmDailyAggregation,
  type VbmDailySummary,
  type VbmDeletionResult,
  type VbmNotableMoment,
  type VbmSessionHistory,
  type VbmSummaryStatistics,
} from './VbmDailySummary';
export { MAX_PE_VALUE, SessionMode, type VbmSegment, type VbmSession } from './VbmSession';

// Times and days:
export {
  calculateDateFormatTypeForDescriptorSentence,
  generateDateTimeSessionDisplayDate,
  generateLocalDayStringFromUTCDate,
  getTimeValueUnitPair,
  isToday,
  type DateFormatType,
} from './toneTimes';

// Days with several conversations:
export {
  getSessionAggregationMetadata,
  shouldShowDailyAggregation,
  updateAggregation,
  updateExtremeValues,
} from './aggregation';
export {
  convertDurationToString,
  convertHourToPeriodString,
  enrichNotableMomentsWithCalendarEvents,
  filterNotableMoments,
  filterNotableMomentsWithSessionIds,
  tellMoment,
} from './notableMoments';

export { DataTransforms } from './DataTransforms';
