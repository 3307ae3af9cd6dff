import { type ComponentType, useMemo } from 'react';

import type { RelativeTimeDay } from '#platform/relative-time';

import {
  type DayPress,
  type DayPressResult,
  type DrawDay,
  type Marking,
  toRelativeDay,
} from './CalendarDay';

/**
 * The props of a page's own day component. It has a cell with a height of 48, and a seventh of the
 * list's width.
 */
export interface DayComponentProps<Styles> {
  day: RelativeTimeDay;
  marking?: Styles;
  isSelected: boolean;
  isDisabled: boolean;
  onPress: (press: DayPress) => void;
}

/**
 * Puts a page's own day component into the calendar:
 *
 *     const [calendarProps, getMarking] = useCustomDayComponent(ScoreDay, showDay, colorOf);
 *     <RivuzeCalendarPickerButtonWrapper {...calendarProps} getMarking={getMarking} … />
 */
export function useCustomDayComponent<Entry, Styles>(
  DayComponent: ComponentType<DayComponentProps<Styles>>,
  onDayPress: (press: DayPress) => DayPressResult,
  getMarkingStyles: (entry: Entry) => Styles,
) {
  return useMemo(() => {
    const customDayComponent: DrawDay<Styles> = (calendar) => (
      <DayComponent
        day={toRelativeDay(calendar.date)}
        marking={calendar.marking?.customStyles}
        isSelected={calendar.isSelected}
        isDisabled={calendar.isDisabled}
        onPress={(press) => {
          if (calendar.isDisabled) return;
          if (onDayPress(press).closeCalendarPicker) calendar.onPress(press.day);
        }}
      />
    );
    const getMarking = (entry: Entry): Marking<Styles> => ({
      customStyles: getMarkingStyles(entry),
    });

    return [{ platformPrivateProps: { customDayComponent } }, getMarking, undefined] as const;
  }, [DayComponent, onDayPress, getMarkingStyles]);
}
