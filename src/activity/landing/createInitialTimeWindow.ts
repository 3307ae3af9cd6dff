import { DateTime } from 'luxon';

import { createTimeWindow, type TimeWindow } from '#platform/relative-time';

/** Links and services open these pages too: what can't be read gives a day, and now. */
export function createInitialTimeWindow(granularity: unknown, referenceTime: unknown): TimeWindow {
  const time = typeof referenceTime === 'string' ? DateTime.fromISO(referenceTime) : undefined;
  return createTimeWindow(
    granularity === 'W' || granularity === 'M' ? granularity : 'D',
    time?.isValid ? time : undefined,
  );
}
