/*
 * Shows two calendar pickers side by side, one with the default day marking and one with a day
 * component of its own. Both load the same made-up entries, but each half keeps its chosen day in
 * its own state. A press on a day goes through `choose`, which stores the day and asks the picker
 * to close, and the half then prints the new day below its picker.
 */
import { DateTime } from 'luxon';
import { useState, type PropsWithChildren } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import {
  createRelativeTimeDay,
  translateToDateTime,
  type RelativeTimeMonth,
} from '#platform/relative-time';
import { range } from '#platform/utilities';
import {
  RivuzeCalendarPickerButtonWrapper,
  useCustomDayComponent,
  type DayComponentProps,
  type DayPress,
} from '#ui/calendar';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import {
  disabledOpacity,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

type Day = DayPress['day'];

/** Loads made-up entries for every other day in the past. */
async function loadEntries(month: RelativeTimeMonth) {
  const start = translateToDateTime(month);
  // `endOf('month').day` is the number of days in the month, such as 30 in June. The odd days
  // among them remain, unless they are still to come.
  return range(1, start.endOf('month').day + 1)
    .filter((day) => day % 2 === 1 && start.set({ day }) <= DateTime.now())
    .map((day) => ({ day }));
}

/**
 * Of the odd days that are loaded, 3, 9, 15, 21 and 27 can be divided by 3 and get `ocean200`.
 */
const shadeOf = ({ day }: { day: number }) =>
  day % 3 === 0 ? rivuzeColorsV2.ocean200 : rivuzeColorsV2.ocean100;

/**
 * This text is both the line below a picker and the accessible name of a shaded day, so a change
 * here affects how tests find the days.
 */
const printDay = (day: Day) => translateToDateTime(day).toLocaleString(DateTime.DATE_MED);

/**
 * Each call has its own state, which is why a choice in one half leaves the other alone.
 */
function useChosenDay() {
  const [day, setDay] = useState(() => createRelativeTimeDay(DateTime.now()));
  function choose(press: DayPress) {
    setDay(press.day);
    return { closeCalendarPicker: true };
  }
  // `as const` keeps this a pair. Otherwise each element would have the type "day or function",
  // and callers couldn't use either directly.
  return [day, choose] as const;
}

function Half({ title, day, children }: PropsWithChildren<{ title: string; day: Day }>) {
  return (
    <View role="group" aria-label={title} style={styles.half}>
      <RivuzeText style={rivuzeFontsV2.h5}>{title}</RivuzeText>
      {children}
      <RivuzeText>{printDay(day)}</RivuzeText>
    </View>
  );
}

function DotMarkingDemo() {
  const [day, choose] = useChosenDay();

  return (
    <Half title="Dot marking" day={day}>
      <RivuzeCalendarPickerButtonWrapper
        selectedDay={day}
        onDayComponentPress={choose}
        loadDomainData={loadEntries}
      />
    </Half>
  );
}

/**
 * The marking is the color itself, as chosen by `shadeOf`. The day must be passed back in an
 * object, since `choose` reads `press.day`.
 */
function ShadedDay({ day, marking, isDisabled, onPress }: DayComponentProps<string>) {
  const look = { backgroundColor: marking, opacity: isDisabled ? disabledOpacity : 1 };

  return (
    <Pressable
      role="button"
      aria-label={printDay(day)}
      disabled={isDisabled}
      style={[styles.day, look]}
      onPress={() => onPress({ day })}
    >
      <RivuzeText>{day.day}</RivuzeText>
    </Pressable>
  );
}

function CustomDayComponentDemo() {
  const [day, choose] = useChosenDay();
  // `choose` is given to the hook here, and not to the picker as `onDayComponentPress` like in the
  // other demo.
  const [calendarProps, getMarking] = useCustomDayComponent(ShadedDay, choose, shadeOf);

  return (
    <Half title="Custom days" day={day}>
      <RivuzeCalendarPickerButtonWrapper
        {...calendarProps}
        selectedDay={day}
        loadDomainData={loadEntries}
        getMarking={getMarking}
      />
    </Half>
  );
}

export function CalendarDebugPage() {
  return (
    <RivuzeNavigationScrollingChildPage title="Calendars">
      <View style={styles.halves}>
        <DotMarkingDemo />
        <CustomDayComponentDemo />
      </View>
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  halves: { flexDirection: 'row', padding: rivuzeSpacing.outsideGutter },
  half: { flex: 1, alignItems: 'center', gap: rivuzeSpacing.small },
  day: {
    alignSelf: 'stretch',
    height: minTouchSize,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
