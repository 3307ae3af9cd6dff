import type { TimeWindow } from '#platform/relative-time';
import { createLogger, describeError } from '#platform/utilities';

import { getCalendarEvents } from '../calendar';
import {
  enrichNotableMomentsWithCalendarEvents,
  type VbmCalendarEvent,
  type VbmDailySummary,
} from '../records';

const log = createLogger('ToneCalendarEvents');

/** The day's calendar events. None without the permission, or when the phone doesn't answer. */
export async function askForEvents(day: TimeWindow): Promise<readonly VbmCalendarEvent[]> {
  try {
    return await getCalendarEvents(day);
  } catch (error) {
    log.warn(`The day's events are unknown: ${describeError(error)}`);
    return [];
  }
}

/**
 * Adds calendar events for display. Never cache the result: the person may withdraw the permission
 * at any time.
 */
export function withEvents(
  summary: VbmDailySummary,
  events: readonly VbmCalendarEvent[],
): VbmDailySummary {
  const { notableMoments } = summary.dailyAggregation;
  if (!notableMoments || events.length === 0) return summary;
  return {
    ...summary,
    dailyAggregation: {
      ...summary.dailyAggregation,
      notableMoments: enrichNotableMomentsWithCalendarEvents(notableMoments, events),
    },
  };
}
