/*
 * Builds a sender for each event of the time window picker. A sender passes the granularity as
 * `datePeriodType` and doesn't wait for the result.
 */
import { platformLogEvent } from '#platform/analytics';
import type { RivuzeTimeGranularity } from '#platform/relative-time';

const senderOf = (name: string) => (datePeriodType: RivuzeTimeGranularity) =>
  void platformLogEvent(name, { datePeriodType });

export const sendTimeWindowPreviousEvent = senderOf('time_window_previous');
export const sendTimeWindowNextEvent = senderOf('time_window_next');
export const sendTimeWindowGranularityEvent = senderOf('time_window_granularity');
