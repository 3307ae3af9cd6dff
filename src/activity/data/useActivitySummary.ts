import { useCallback, useMemo, useState, useSyncExternalStore } from 'react';

import { printRelativeTime, type RelativeTime } from '#platform/relative-time';

import { figuresEra } from './forgetActivityFigures';
import { useDebugActivitySchema } from './overrides/useDebugActivitySchema';
import { ActivitySummaryDataSilo } from './summary/ActivitySummaryDataSilo';
import type { ActivitySummaryData, ActivitySummarySchema } from './summary/ActivitySummarySchema';

export interface ActivitySummaryReading<Summary = ActivitySummarySchema> {
  /**
   * Null only while nothing is known of the period: it stays during a new load and after a failed
   * one, and is the same object for as long as the figures are the same.
   */
  summary: Summary | null;
  /** Of the latest load. A skeleton or an error page is for when there is no summary. */
  state: 'Loading' | 'Success' | 'Error';
  error: Error | null;
  /** Resolves when the answer is there, whichever it is. */
  refresh: () => Promise<void>;
}

type SummaryOf<Period extends RelativeTime> = Extract<
  ActivitySummarySchema,
  { type: Period['granularity'] }
>;

/** The last data under this key. The silo isn't enough: at midnight it drops what is on screen. */
function useLastKnown(key: string, data: ActivitySummaryData | null) {
  const era = useSyncExternalStore(figuresEra.onEmptied, figuresEra.get);
  const [held, setHeld] = useState({ key, era, data });

  const known = data ?? (held.key === key && held.era === era ? held.data : null);
  if (known !== held.data || key !== held.key) setHeld({ key, era, data: known });
  return known;
}

/**
 * The one way in which a screen reads a day, a week or a month, with the developer's overrides
 * applied. Pages leave `shouldLoad` out; tiles and cards pass false, and only watch.
 */
export function useActivitySummary<Period extends RelativeTime>(
  relativeTime: Period,
  shouldLoad?: boolean,
): ActivitySummaryReading<SummaryOf<Period>>;
export function useActivitySummary(
  relativeTime: RelativeTime,
  shouldLoad = true,
): ActivitySummaryReading {
  const key = printRelativeTime(relativeTime);
  // oxlint-disable-next-line react/exhaustive-deps -- Periods that print alike are the same.
  const request = useMemo(() => ({ relativeTime }), [key]);

  const loaded = ActivitySummaryDataSilo.use(request, shouldLoad);
  const known = useLastKnown(key, loaded.data ?? ActivitySummaryDataSilo.getCachedData(request));
  const summary = useDebugActivitySchema(known)?.data ?? null;

  const refresh = useCallback(async () => {
    await ActivitySummaryDataSilo.refresh(request);
  }, [request]);

  return {
    summary,
    state: loaded.type,
    error: loaded.type === 'Error' ? loaded.error : null,
    refresh,
  };
}
