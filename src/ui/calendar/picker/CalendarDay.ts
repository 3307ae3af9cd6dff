import type { ReactNode } from 'react';

import type { RelativeTimeDay } from '#platform/relative-time';

export type CalendarDate = Omit<RelativeTimeDay, 'granularity'>;

/** What a page knows of one day of a month. */
export interface CalendarEntry {
  /** From 1. */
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

/** What the calendar hands to whatever draws a day. */
export interface CalendarDayProps<Styles> {
  date: CalendarDate;
  /** Only a day with an entry has one. */
  marking?: Marking<Styles>;
  isSelected: boolean;
  /** It lies before the first or after the last day that may be picked. */
  isDisabled: boolean;
  onPress: (date: CalendarDate) => void;
  onLongPress: (date: CalendarDate) => void;
}

export type DrawDay<Styles> = (props: CalendarDayProps<Styles>) => ReactNode;

export function toRelativeDay({ year, month, day }: CalendarDate): RelativeTimeDay {
  return { granularity: 'D', year, month, day };
}
