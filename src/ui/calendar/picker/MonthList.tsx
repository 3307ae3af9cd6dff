/*
 * Shows the months between two days as a scrolling list and loads a month's entries when it comes
 * into view. Days are turned into printed keys, which are compared as text for the selection, the
 * limits and the scroll position. Entries are looked up by month key and then by day, and each day
 * is drawn by the caller's function or by PlainDay. Heights and offsets come from layOutMonths, so
 * the list can open at a month without measuring those before it.
 */
import { DateTime } from 'luxon';
import { type Ref, useCallback, useEffect, useImperativeHandle, useMemo, useRef } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import {
  createRelativeTimeDay,
  printRelativeTime,
  type RelativeTimeDay,
} from '#platform/relative-time';
import { useReducedMotion } from '#ui/base';
import { rivuzeColorsV2 } from '#ui/tokens';

import {
  type CalendarDayProps,
  type CalendarEntry,
  type DayPress,
  type DrawDay,
  type Marking,
  toRelativeDay,
} from './CalendarDay';
import { calendarPickerMetrics } from './calendarPickerMetrics';
import { layOutMonths, type MonthLayout } from './layOutMonths';
import { Month } from './Month';
import { PlainDay } from './PlainDay';
import { type LoadEntries, useMonthlyEntries } from './useMonthlyEntries';

export interface MonthListProps<Entry, Styles> {
  /** The selected day. The list opens at its month, or else at today's. */
  selectedDay?: RelativeTimeDay;
  /** The first day that can be selected. By default, it's five years before `maxDay`. */
  minDay?: RelativeTimeDay;
  /** The last day that can be selected. By default, it's today. */
  maxDay?: RelativeTimeDay;
  /** Loads a month's entries. It's called when the month becomes visible, once for each opening. */
  loadDomainData?: LoadEntries<Entry>;
  /** Gets an entry's marking. By default, every entry marks its day. */
  getMarking?: (entry: Entry) => Marking<Styles> | undefined;
  /** Props that `useCustomDayComponent` creates. */
  platformPrivateProps?: { customDayComponent: DrawDay<Styles> };
  onDayComponentPress?: (press: DayPress) => void;
  onDayComponentLongPress?: (press: DayPress) => void;
}

export interface MonthListHandle {
  scrollToToday(): void;
}

const YEARS_BACK = 5;

const keyOf = ({ month }: MonthLayout) => printRelativeTime(month);

/**
 * The index of the month that contains the day, or of the nearest one. Keys are sorted like their
 * periods.
 */
function indexOfDay(months: readonly MonthLayout[], day: string): number {
  // Counts the months that start on or before the day. For a list from January to March, a day in
  // February gives 2 - 1 = 1, one in May gives 3 - 1 = 2, and one in the previous year gives -1,
  // which is raised to 0.
  return Math.max(0, months.filter((month) => keyOf(month) <= day).length - 1);
}

export function MonthList<Entry extends CalendarEntry, Styles>({
  ref,
  ...props
}: MonthListProps<Entry, Styles> & { ref: Ref<MonthListHandle> }) {
  // The default marking is an empty object, not undefined, because PlainDay draws a dot as soon as
  // there is a marking.
  const { selectedDay, minDay, maxDay, getMarking = (): Marking<Styles> => ({}) } = props;
  const today = printRelativeTime(createRelativeTimeDay(DateTime.now()));
  const selected = selectedDay && printRelativeTime(selectedDay);
  const last = maxDay ? printRelativeTime(maxDay) : today;
  // Counted back from the last day, not from today: with a `maxDay` in June 2020, the list starts
  // in June 2015.
  const first = printRelativeTime(
    minDay ?? createRelativeTimeDay(DateTime.fromISO(last).minus({ years: YEARS_BACK })),
  );

  // The dependencies are strings, so a caller that passes new but equal day objects doesn't cause
  // a new layout.
  const months = useMemo(
    () => layOutMonths(DateTime.fromISO(first), DateTime.fromISO(last)),
    [first, last],
  );

  const list = useRef<FlatList<MonthLayout>>(null);
  const animated = !useReducedMotion();
  // Without a dependency list the handle is renewed on every render, so it uses the current months
  // and motion setting.
  useImperativeHandle(ref, () => ({
    scrollToToday() {
      const offset = months[indexOfDay(months, today)]?.offset ?? 0;
      list.current?.scrollToOffset({ offset, animated });
    },
  }));

  const { entries, load } = useMonthlyEntries(props.loadDomainData);
  const loadVisible = useCallback(
    ({ changed }: { changed: { item: MonthLayout; isViewable: boolean }[] }) => {
      for (const { item, isViewable } of changed) if (isViewable) void load(item);
    },
    [load],
  );

  // Ends the timer that the button wrapper starts on opening. The empty dependency list makes this
  // run once per mount.
  useEffect(() => {
    calendarPickerMetrics.stopTimerAndRecordLatency('InitialRenderLatency');
  }, []);

  function drawDay({ month }: MonthLayout, day: number, entry: Entry | undefined) {
    const date = { year: month.year, month: month.month, day };
    const key = printRelativeTime(toRelativeDay(date));
    const dayProps: CalendarDayProps<Styles> = {
      date,
      marking: entry && getMarking(entry),
      isSelected: key === selected,
      isDisabled: key < first || key > last,
      onPress: (pressed) => props.onDayComponentPress?.({ day: toRelativeDay(pressed) }),
      onLongPress: (pressed) => props.onDayComponentLongPress?.({ day: toRelativeDay(pressed) }),
    };
    // Called as a function, not drawn as a component, so hooks used directly in it would belong to
    // Month.
    const custom = props.platformPrivateProps?.customDayComponent;
    return custom ? custom(dayProps) : <PlainDay {...dayProps} />;
  }

  // A new function on every render, which makes FlatList draw its rows again when the entries or
  // the selection change. If it were memoized, those would have to be among its dependencies.
  function drawMonth({ item }: { item: MonthLayout }) {
    // Either undefined, a status text or the loaded entries by day. In the first two cases the
    // days are drawn without markings.
    const known = entries[keyOf(item)];
    const isLoaded = typeof known === 'object';
    return (
      <Month
        layout={item}
        status={isLoaded ? undefined : known}
        onRetry={() => void load(item)}
        drawDay={(day) => drawDay(item, day, isLoaded ? known.get(day) : undefined)}
      />
    );
  }

  // `initialScrollIndex` counts only when the list mounts, so a later selection doesn't move it.
  return (
    <FlatList
      ref={list}
      data={months}
      keyExtractor={keyOf}
      renderItem={drawMonth}
      getItemLayout={(_, index) => {
        const { height = 0, offset = 0 } = months[index] ?? {};
        return { index, length: height, offset };
      }}
      initialScrollIndex={indexOfDay(months, selected ?? today)}
      initialNumToRender={3}
      windowSize={3}
      onViewableItemsChanged={loadVisible}
      style={styles.list}
    />
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: rivuzeColorsV2.primaryBackground },
});
