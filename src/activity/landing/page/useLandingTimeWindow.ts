import { useState } from 'react';

import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
import type { PageParams } from '#core/navigation';
import { createTimeWindow } from '#platform/relative-time';

import { createInitialTimeWindow } from '../createInitialTimeWindow';

export type InitialTimeWindow = PageParams['ActivityPage']['initialTimeWindow'];

/** A page that was left on the present is still on the present after midnight. */
export function useLandingTimeWindow(initial: InitialTimeWindow) {
  const [timeWindow, setTimeWindow] = useState(() =>
    createInitialTimeWindow(initial?.timeGranularity, initial?.referenceTime),
  );
  const today = useMidnightRolloverLocalDateRefresh();
  const [lastToday, setLastToday] = useState(today);

  if (today !== lastToday) {
    setLastToday(today);
    if (timeWindow.startTime <= lastToday && lastToday <= timeWindow.endTime) {
      setTimeWindow(createTimeWindow(timeWindow.granularity, today));
    }
  }

  return { timeWindow, setTimeWindow, today };
}
