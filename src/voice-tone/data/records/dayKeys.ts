import { createRelativeDateTimeString, type TimeWindow } from '#platform/relative-time';

/** The key of a day in every cache, such as "2024-03-10". It's also the service's `timeString`. */
export function serializeTimeWindow(timeWindow: TimeWindow): string;
export function serializeTimeWindow(timeWindow: TimeWindow | undefined): string | undefined;
export function serializeTimeWindow(timeWindow: TimeWindow | undefined): string | undefined {
  // This uses the window's own date, because the phone's present offset would move a day before a
  // clock change.
  return timeWindow && createRelativeDateTimeString(timeWindow.startTime, 'D');
}
