export { RivuzeTimeGranularityToDurationUnit, type RivuzeTimeGranularity } from './granularity';
export {
  countPeriods,
  createRelativeDateTimeString,
  createRelativeTime,
  createRelativeTimeDay,
  createRelativeTimeMonth,
  createRelativeTimeWeek,
  createRelativeTimeWindow,
  isRelativeTimeEqual,
  printRelativeTime,
  relativeTimeContainsNow,
  translateToDateTime,
  type RelativeTime,
  type RelativeTimeDay,
  type RelativeTimeMonth,
} from './relativeTime';
export { createTimeWindow, timeWindowContainsNow, type TimeWindow } from './timeWindow';
