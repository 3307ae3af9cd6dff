/*
 * Loads a page's calendar entries month by month, and holds each month's state under its printed
 * name for the calendar to render. `load` marks a month as asked before it calls the loader, and
 * `byDay` then sorts the result into a map. A rejection or a timeout takes the mark away, so the
 * month can be asked for again.
 */
import { useCallback, useLayoutEffect, useRef, useState } from 'react';

import { printRelativeTime, type RelativeTimeMonth } from '#platform/relative-time';
import { describeError, Log, timeout } from '#platform/utilities';

import type { CalendarEntry } from './CalendarDay';
import { calendarPickerMetrics } from './calendarPickerMetrics';
import type { MonthLayout } from './layOutMonths';

export type LoadEntries<Entry> = (month: RelativeTimeMonth) => Promise<readonly Entry[]>;

/** A month's entries by their days. */
export type MonthEntries<Entry> = ReadonlyMap<number, Entry> | 'loading' | 'failed';

const TIME_LIMIT_MS = 15_000;

/**
 * If two entries have the same day, the later one wins. A day outside 1 to `days` is counted and
 * dropped, and the rest of the month is kept.
 */
function byDay<Entry extends CalendarEntry>(entries: readonly Entry[], days: number) {
  const found = new Map<number, Entry>();
  for (const entry of entries) {
    if (Number.isInteger(entry.day) && entry.day >= 1 && entry.day <= days) {
      found.set(entry.day, entry);
    } else {
      calendarPickerMetrics.recordCounter(
        'helpers.useMonthlyBatchUpdate',
        'addToBuffer.illegalDayNumberDetected',
      );
    }
  }
  return found;
}

/**
 * Loads the entries of each month. `load` is called once for a month, and again only after a
 * failure.
 */
export function useMonthlyEntries<Entry extends CalendarEntry>(loadEntries?: LoadEntries<Entry>) {
  const [entries, setEntries] = useState<Readonly<Record<string, MonthEntries<Entry>>>>({});
  // A ref, because a second call before the next render must already see the mark.
  const asked = useRef(new Set<string>());
  const latest = useRef(loadEntries);
  // `load` keeps its identity for the life of the component, so it reads the newest loader from
  // here.
  useLayoutEffect(() => {
    latest.current = loadEntries;
  });

  const load = useCallback(async ({ month, days }: MonthLayout) => {
    const key = printRelativeTime(month);
    // Without a loader the month isn't marked, so it can still load once there is one.
    if (!latest.current || asked.current.has(key)) return;
    // Months may load side by side; building on the current state keeps one from overwriting
    // another.
    const keep = (state: MonthEntries<Entry>) => setEntries((all) => ({ ...all, [key]: state }));

    asked.current.add(key);
    keep('loading');
    try {
      keep(byDay(await timeout(latest.current(month), TIME_LIMIT_MS), days));
    } catch (error) {
      Log.warn('CalendarPicker', `The days of ${key} did not load: ${describeError(error)}`);
      calendarPickerMetrics.recordCounter(
        'helpers.useVerySimpleProgressiveLoading',
        'onVisibleMonthsChange.loadDomainDataRejected',
      );
      asked.current.delete(key);
      keep('failed');
    }
  }, []);

  return { entries, load };
}
