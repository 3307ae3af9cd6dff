import type { ReactNode } from 'react';

import type { RelativeTimeDay } from '#platform/relative-time';

export type CalendarDate = Omit<RelativeTimeDay, 'granularity'>;

/** A page's data for one day of a month. */
export interface CalendarEntry {
  /** The day of the month, from 1. */
  day: number;
}

export interface Marking<Styles> {
  customStyles?: Styles;
}

export interface DayPress {
  day: RelativeTimeDay;
}

export interface DayPressResult {
  closeCalendarPicker: boolean;
}

/** The props that the calendar passes to a day. */
export interface CalendarDayProps<Styles> {
  date: CalendarDate;
  /** The day's marking. Only a day with an entry has one. */
  marking?: Marking<Styles>;
  isSelected: boolean;
  /** Whether the day is outside of the allowed range. */
  isDisabled: boolean;
  onPress: (date: CalendarDate) => void;
  onLongPress: (date: CalendarDate) => void;
}

export type DrawDay<Styles> = (props: CalendarDayProps<Styles>) => ReactNode;

export function toRelativeDay({ year, month, day }: CalendarDate): RelativeTimeDay {
  return { granularity: 'D', year, month, day };
}
