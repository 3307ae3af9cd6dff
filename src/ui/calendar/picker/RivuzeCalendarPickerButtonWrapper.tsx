/*
 * Shows an icon button that opens the calendar, and owns the state of whether it's open. A press
 * on a day first runs the caller's handler, whose result then decides whether the calendar closes.
 * Opening also starts the timer that MonthList stops when it mounts.
 */
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { IcoCalendar } from '#ui/icons';
import { disabledOpacity, minTouchSize } from '#ui/tokens';

import { getString } from '../strings';
import type { CalendarEntry, DayPress, DayPressResult } from './CalendarDay';
import { calendarPickerMetrics } from './calendarPickerMetrics';
import { RivuzeCalendarPicker, type RivuzeCalendarPickerProps } from './RivuzeCalendarPicker';

interface WrapperProps<Entry, Styles> extends Omit<
  RivuzeCalendarPickerProps<Entry, Styles>,
  'visible' | 'onCloseTouch'
> {
  /** Called when a day is pressed. By default, every press closes the calendar. */
  onDayComponentPress?: (press: DayPress) => DayPressResult;
  /**
   * Called when a day is pressed for long. By default, the calendar then stays open.
   */
  onDayComponentLongPress?: (press: DayPress) => DayPressResult;
}

/** A calendar icon that opens the calendar. */
export function RivuzeCalendarPickerButtonWrapper<Entry extends CalendarEntry, Styles>({
  onDayComponentPress = () => ({ closeCalendarPicker: true }),
  onDayComponentLongPress = () => ({ closeCalendarPicker: false }),
  ...pickerProps
}: WrapperProps<Entry, Styles>) {
  const [visible, setVisible] = useState(false);

  function open() {
    // Both timer calls come before the state change, since that change is what leads to MonthList
    // being mounted and stopping the timer.
    calendarPickerMetrics.clearLatencyStartEvent('InitialRenderLatency');
    calendarPickerMetrics.startLatencyTimer('InitialRenderLatency');
    setVisible(true);
  }

  // Can close the calendar but not open it: a false result leaves the state as it is.
  function follow({ closeCalendarPicker }: DayPressResult) {
    if (closeCalendarPicker) setVisible(false);
  }

  return (
    <>
      <Pressable
        role="button"
        aria-label={getString('open_calendar')}
        onPress={open}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <IcoCalendar />
      </Pressable>
      <RivuzeCalendarPicker
        {...pickerProps}
        visible={visible}
        onCloseTouch={() => setVisible(false)}
        onDayComponentPress={(press) => follow(onDayComponentPress(press))}
        onDayComponentLongPress={(press) => follow(onDayComponentLongPress(press))}
      />
    </>
  );
}

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: minTouchSize,
    height: minTouchSize,
  },
  pressed: { opacity: disabledOpacity },
});
