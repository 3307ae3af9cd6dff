/*
 * Joins the calendar's window and its list of months: it passes the list's props through and
 * connects the window's scroll-back button to the list's handle.
 */
import { useRef } from 'react';

import { getString } from '../strings';
import type { CalendarEntry } from './CalendarDay';
import { CalendarPickerModal } from './CalendarPickerModal';
import { MonthList, type MonthListHandle, type MonthListProps } from './MonthList';

/**
 * These include the props of MonthList, so a new one there reaches the list without a change here.
 */
export interface RivuzeCalendarPickerProps<Entry, Styles> extends MonthListProps<Entry, Styles> {
  visible: boolean;
  onCloseTouch: () => void;
  title?: string;
  /** The text of the button that scrolls back to today. */
  scrollBackText?: string;
}

/** A calendar that fills the screen. */
export function RivuzeCalendarPicker<Entry extends CalendarEntry, Styles>({
  visible,
  onCloseTouch,
  title = getString('calendar'),
  scrollBackText = getString('this_day'),
  ...listProps
}: RivuzeCalendarPickerProps<Entry, Styles>) {
  // Null while the list isn't mounted, and then a touch on the scroll-back button does nothing.
  const list = useRef<MonthListHandle>(null);

  return (
    <CalendarPickerModal
      visible={visible}
      title={title}
      scrollBackText={scrollBackText}
      onScrollBackTextTouch={() => list.current?.scrollToToday()}
      onCloseTouch={onCloseTouch}
    >
      <MonthList ref={list} {...listProps} />
    </CalendarPickerModal>
  );
}
