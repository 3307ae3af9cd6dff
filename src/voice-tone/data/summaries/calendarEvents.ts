import type { TimeWindow } from '#platform/relative-time';
import { createLogger, describeError } from '#platform/utilities';

import { getCalendarEvents } from '../calendar';
import {
  enrichNotableMomentsWithCalendarEvents,
  type VbmCalendarEvent,
  type VbmDailySummary,
} from '../records';

const log = createLogger('ToneCalendarEvents');

/** None without the person's leave, or when the phone doesn't tell. */
export async function askForEvents(day: TimeWindow): Promise<readonly VbmCalendarEvent[]> {
  try {
    return await getCalendarEvents(day);
  } catch (error) {
    log.warn(`The day's events are unknown: ${describeError(error)}`);
    return [];
  }
}

/** For who reads, never for a cache: the person may take their leave back at any time. */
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
