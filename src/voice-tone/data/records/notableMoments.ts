import type { VbmCalendarEvent, VbmNotableMoment } from './VbmDailySummary';
import type { VbmSession } from './VbmSession';

/** Not built yet. */
export function convertDurationToString(_milliseconds: number): string {
  return '';
}

/** Not built yet. */
export function convertHourToPeriodString(_hour: number): string {
  return '';
}

/** Each moment with the events in which it began. Not built yet: none has any. */
export function enrichNotableMomentsWithCalendarEvents(
  moments: readonly VbmNotableMoment[],
  _events: readonly VbmCalendarEvent[],
): VbmNotableMoment[] {
  return [...moments];
}

/** Not built yet: keeps them all. */
export function filterNotableMomentsWithSessionIds(
  moments: readonly VbmNotableMoment[],
  _sessions: readonly VbmSession[],
): VbmNotableMoment[] {
  return [...moments];
}

/** What stood out in these sessions. Not built yet: nothing did. */
export function filterNotableMoments(_sessions: readonly VbmSession[]): VbmNotableMoment[] {
  return [];
}
