import {
  use,
  useCallback,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';

import { useAskAgain } from '#platform/loading';
import type { TimeWindow } from '#platform/relative-time';
import { useAppState } from '#platform/utilities';

import { serializeTimeWindow, type VbmCalendarEvent, type VbmDailySummary } from '../records';
import { deletedConversations, withoutDeleted } from '../sessions';
import { askForEvents, withEvents } from './calendarEvents';
import type { DailySummaryDataContext } from './DailySummaryDataProvider';
import { followDay } from './followDay';
import { registerUIUpdateListener } from './uiUpdates';
import { isToldSince, VbmSummaryDataSilo } from './VbmSummaryDataSilo';

interface DailySummaryOfWindow {
  /** The data of the current window. The next two fields belong to it, too. */
  data: VbmDailySummary | undefined;
  loading: boolean;
  error: Error | undefined;
  currentTimeWindow: TimeWindow | undefined;
  setCurrentTimeWindow: (day: TimeWindow) => void;
  /** Sets the current window, but only if there is none yet. */
  setInitialTimeWindow: (day: TimeWindow) => void;
  /** Sets the days to load after the current window. Each call replaces the list before it. */
  setTimeWindowsToPreload: (days: readonly TimeWindow[]) => void;
  /**
   * Loads the current window again if the text is a new one. If it's an ISO time, figures that are
   * at least as recent will do.
   */
  setLastRefresh: (stamp: string) => void;
  setOnLoadStart: (action: () => void) => void;
}

/**
 * Adds calendar events to the day. They are never cached, so they are read again with each change.
 */
function useMeetings(day: TimeWindow | undefined, data: VbmDailySummary | undefined) {
  const [told, setTold] = useState<{ day: TimeWindow; events: readonly VbmCalendarEvent[] }>();
  // The person may have withdrawn the permission in the phone's settings while they were away.
  const isInFront = useAppState() === 'active';

  useEffect(() => {
    if (!day || !data || !isInFront) return undefined;
    let isOver = false;
    void askForEvents(day).then((events) => {
      if (!isOver) setTold({ day, events });
    });
    return () => {
      isOver = true;
    };
  }, [day, data, isInFront]);

  return useMemo(
    () => data && withEvents(data, told && told.day === day ? told.events : []),
    [data, day, told],
  );
}

/** Loads a screen's day into the context that all screens share. */
export function useDailySummaryData(context: typeof DailySummaryDataContext): DailySummaryOfWindow {
  const { dataMap, loadingMap, errorMap, addData, addLoading, addError } = use(context);
  const [day, setDay] = useState<TimeWindow>();
  const [daysToPreload, setTimeWindowsToPreload] = useState<readonly TimeWindow[]>([]);
  const onLoadStart = useRef<() => void>(undefined);
  const lastRefresh = useRef<string>(undefined);

  const key = serializeTimeWindow(day) ?? '';
  const told = dataMap[key];
  // A deletion calls the same listeners as any other change.
  const deleted = useSyncExternalStore(registerUIUpdateListener, deletedConversations.get);
  const data = useMemo(() => told && withoutDeleted(told, deleted), [told, deleted]);
  const error = errorMap[key];
  const loading = loadingMap[key] ?? false;

  const isShown = useEffectEvent(() => (data ?? error) !== undefined || loading);
  // This runs before the screen is drawn, so that a known day appears at once.
  useLayoutEffect(() => {
    if (!day) return undefined;
    return followDay(day, {
      isShown,
      showData: (summary) => addData([key, summary]),
      showError: (failure) => addError([key, failure]),
      showLoading(isLoading) {
        addLoading([key, isLoading]);
        if (isLoading) onLoadStart.current?.();
      },
    });
  }, [day, key, addData, addError, addLoading]);

  useAskAgain(loading ? 'awaited' : error && 'failed', (isNetworkBack) => {
    // The page already shows a toast for a failed load, so this doesn't cause another.
    if (day && (isNetworkBack || !data)) void VbmSummaryDataSilo.refresh({ timeWindow: day });
  });

  const isSettled = !loading && (data ?? error) !== undefined;
  useEffect(() => {
    if (!isSettled) return;
    for (const timeWindow of daysToPreload) VbmSummaryDataSilo.preload({ timeWindow });
  }, [isSettled, daysToPreload]);

  const setCurrentTimeWindow = useCallback(
    (next: TimeWindow) => setDay((now) => (next.equals(now) ? now : next)),
    [],
  );
  const setInitialTimeWindow = useCallback(
    (first: TimeWindow) => setDay((now) => now ?? first),
    [],
  );
  const setOnLoadStart = useCallback((action: () => void) => {
    onLoadStart.current = action;
  }, []);
  const setLastRefresh = useCallback(
    (stamp: string) => {
      if (stamp === lastRefresh.current) return;
      lastRefresh.current = stamp;
      if (day && !isToldSince(day, stamp)) void VbmSummaryDataSilo.refresh({ timeWindow: day });
    },
    [day],
  );

  return {
    data: useMeetings(day, data),
    loading,
    error,
    currentTimeWindow: day,
    setCurrentTimeWindow,
    setInitialTimeWindow,
    setTimeWindowsToPreload,
    setLastRefresh,
    setOnLoadStart,
  };
}
