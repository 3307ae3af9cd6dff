import { createRelativeDateTimeString, type TimeWindow } from '#platform/relative-time';

/** Such as "2024-03-10": the key of a day in every cache, and the service's `timeString`. */
export function serializeTimeWindow(timeWindow: TimeWindow): string;
export function serializeTimeWindow(timeWindow: TimeWindow | undefined): string | undefined;
export function serializeTimeWindow(timeWindow: TimeWindow | undefined): string | undefined {
  // The window's own date: the phone's present offset would move a day before a clock change.
  return timeWindow && createRelativeDateTimeString(timeWindow.startTime, 'D');
}
