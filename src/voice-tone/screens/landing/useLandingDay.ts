import { DateTime } from 'luxon';
import { useEffect, useEffectEvent, useLayoutEffect, useMemo, useRef, useState } from 'react';

import { type InitialTimeWindow, useLandingTimeWindow } from '#biometrics/data';
import { usePageEvent } from '#core/navigation';
import { dispatch, getState } from '#core/store';
import { createTimeWindow } from '#platform/relative-time';
import { toastApi } from '#ui/toasts';

import { NetworkNotReachableError } from '../../data/records';
import {
  DailySummaryDataContext,
  registerUIUpdateListener,
  useDailySummaryData,
  VbmSummaryDataSilo,
} from '../../data/summaries';
import { verrinDomainActionCreators } from '../../store';
import { vbmL10n } from '../../strings';

/**
 * Errors of the landing page. "CacheLoad" means that the shown data is outdated. The others have no
 * data to show.
 */
type LandingPageErrorType = 'CacheLoad' | 'ConnectionError' | 'GenericError';

function getErrorType(
  error: Error | undefined,
  hasData: boolean,
): LandingPageErrorType | undefined {
  if (!error) return undefined;
  const isOffline = error instanceof NetworkNotReachableError;
  if (hasData) return isOffline ? undefined : 'CacheLoad';
  return isOffline ? 'ConnectionError' : 'GenericError';
}

const DAYS_BEFORE = [1, 2, 3];

/** The days to preload: the likely next ones, and the latest with a conversation. */
function getDaysToPreload(today: DateTime, latest: string | null | undefined) {
  const latestDay = DateTime.fromISO(latest ?? '');
  return [
    ...DAYS_BEFORE.map((days) => today.minus({ days })),
    ...(latestDay.isValid ? [latestDay] : []),
  ].map((day) => createTimeWindow('D', day));
}

interface LandingDayOptions {
  initialTimeWindow?: InitialTimeWindow;
  /** The day to preload, as an ISO date. */
  dayToPreload?: string | null;
}

/** The day that is shown. It updates with its data, and moves on at midnight if it was today. */
export function useLandingDay({ initialTimeWindow, dayToPreload }: LandingDayOptions) {
  const chosen = useLandingTimeWindow(initialTimeWindow);
  const summary = useDailySummaryData(DailySummaryDataContext);
  const { data, loading, setOnLoadStart, setCurrentTimeWindow, setTimeWindowsToPreload } = summary;
  // The window that the data belongs to.
  const timeWindow = summary.currentTimeWindow ?? chosen.timeWindow;
  const errorType = getErrorType(summary.error, data !== undefined);

  useLayoutEffect(() => {
    setOnLoadStart(() => dispatch(verrinDomainActionCreators.setShouldAutoRefreshSessions(false)));
    setCurrentTimeWindow(chosen.timeWindow);
  }, [setOnLoadStart, setCurrentTimeWindow, chosen.timeWindow]);

  useEffect(
    () => setTimeWindowsToPreload(getDaysToPreload(timeWindow.startTime, dayToPreload)),
    [setTimeWindowsToPreload, timeWindow, dayToPreload],
  );

  const refresh = () => VbmSummaryDataSilo.refresh({ timeWindow });

  const onUIUpdate = useEffectEvent(summary.setLastRefresh);
  useEffect(() => registerUIUpdateListener((time) => onUIUpdate(time)), []);

  usePageEvent('didFocus', () => {
    if (getState().verrinDomain?.navigationFlags.shouldAutoRefreshSessions) void refresh();
  });

  const last = useRef({ timeWindow, loading });
  useEffect(() => {
    const hasEnded = last.current.loading && !loading && last.current.timeWindow === timeWindow;
    last.current = { timeWindow, loading };
    if (!hasEnded || errorType !== 'CacheLoad') return;
    toastApi.showToast({
      toastID: 'vbm-home-page-no-internet-toast',
      toastCategory: 'no internet',
      toastType: 'default',
      text: vbmL10n.getString('data_not_syncing'),
    });
  }, [timeWindow, loading, errorType]);

  // Deleted conversations, which the service may still include for a while.
  const [deletedSessionsIds, setDeletedSessionsIds] = useState<readonly string[]>([]);
  const sessions = useMemo(
    () =>
      (data?.sessions ?? [])
        .filter(({ id }) => !deletedSessionsIds.includes(id))
        .toSorted((a, b) => a.startTime.toMillis() - b.startTime.toMillis()),
    [data, deletedSessionsIds],
  );

  return {
    data,
    errorType,
    timeWindow,
    setTimeWindow: chosen.setTimeWindow,
    sessions,
    refresh,
    leaveOut: (sessionId: string) => setDeletedSessionsIds((ids) => [...ids, sessionId]),
  };
}

export type LandingDay = ReturnType<typeof useLandingDay>;
