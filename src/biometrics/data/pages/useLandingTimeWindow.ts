import { DateTime } from 'luxon';
import { useState } from 'react';

import { createTimeWindow, type TimeWindow } from '#platform/relative-time';

import { useMidnightRolloverLocalDateRefresh } from './useMidnightRolloverLocalDateRefresh';

/** What a page was opened with. Links and services open pages too, so it can be anything. */
export interface InitialTimeWindow {
  timeGranularity?: unknown;
  /** An ISO date-time. */
  referenceTime?: unknown;
}

/**
 * The time window to open with. Without a readable period it's a day, and without a readable time
 * it's now.
 */
function createInitialTimeWindow(initial: InitialTimeWindow | undefined): TimeWindow {
  const { timeGranularity, referenceTime } = initial ?? {};
  const time = typeof referenceTime === 'string' ? DateTime.fromISO(referenceTime) : undefined;
  return createTimeWindow(
    timeGranularity === 'W' || timeGranularity === 'M' ? timeGranularity : 'D',
    time?.isValid ? time : undefined,
  );
}

/**
 * The day, week or month that a page shows. One that was left on the present is still on the present
 * after midnight, and a page that is opened anew while it's in front goes where it is sent.
 * `initial` comes from the page's parameters: the same object until it is opened anew.
 */
export function useLandingTimeWindow(initial: InitialTimeWindow | undefined) {
  const today = useMidnightRolloverLocalDateRefresh();
  const [last, setLast] = useState({ initial, today });
  const [timeWindow, setTimeWindow] = useState(() => createInitialTimeWindow(initial));

  if (initial !== last.initial) {
    setLast({ initial, today });
    setTimeWindow(createInitialTimeWindow(initial));
  } else if (today !== last.today) {
    setLast({ initial, today });
    if (timeWindow.startTime <= last.today && last.today <= timeWindow.endTime) {
      setTimeWindow(createTimeWindow(timeWindow.granularity, today));
    }
  }

  return { timeWindow, setTimeWindow, today };
}
