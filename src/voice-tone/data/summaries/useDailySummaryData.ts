import type { TimeWindow } from '#platform/relative-time';

import type { VbmDailySummary } from '../records';
import type { DailySummaryDataContext } from './DailySummaryDataProvider';

interface DailySummaryOfWindow {
  /** Of the current window, as are the next two. */
  data: VbmDailySummary | undefined;
  loading: boolean;
  error: Error | undefined;
  currentTimeWindow: TimeWindow | undefined;
  setCurrentTimeWindow: (day: TimeWindow) => void;
  setInitialTimeWindow: (day: TimeWindow) => void;
  /** Each call replaces the list before it. */
  setTimeWindowsToPreload: (days: readonly TimeWindow[]) => void;
  /** Another text than before loads the current window again. */
  setLastRefresh: (stamp: string) => void;
  setOnLoadStart: (action: () => void) => void;
}

const doNothing = () => {};

/** A screen's day, loaded into the context that all of them share. Not built yet: loads nothing. */
export function useDailySummaryData(
  _context: typeof DailySummaryDataContext,
): DailySummaryOfWindow {
  return {
    data: undefined,
    loading: false,
    error: undefined,
    currentTimeWindow: undefined,
    setCurrentTimeWindow: doNothing,
    setInitialTimeWindow: doNothing,
    setTimeWindowsToPreload: doNothing,
    setLastRefresh: doNothing,
    setOnLoadStart: doNothing,
  };
}
