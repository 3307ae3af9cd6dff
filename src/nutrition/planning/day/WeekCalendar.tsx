/*
 * Shows the week of the selected day: a header that switches weeks above a radio group of seven
 * days. It holds no state, because the shown week follows from selectedDay. Arrows and days both
 * just call onSelect, and the calendar moves when the parent passes a new day. The arrows may ask
 * for a day that is over, which the parent has to turn into one that can be planned.
 */
import type { DateTime } from 'luxon';
import { StyleSheet, View } from 'react-native';

import { getString } from '#nutrition/strings';
import { capitalizeOnlyFirstLetter } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { AddToMealPlanCalendarDay } from './AddToMealPlanCalendarDay';
import { getMonthAbbreviation, monthAbbreviations, weekdayAbbreviations } from './calendarLabels';
import { isInNextWeek } from './plannableDays';
import { WeekSwitcher } from './WeekSwitcher';

interface WeekCalendarProps {
  today: DateTime;
  /** The selected day. The calendar shows its week. */
  selectedDay: DateTime;
  onSelect: (day: DateTime) => void;
}

/** The days of a week. The arrows select the same day of the other week. */
export function WeekCalendar({ today, selectedDay, onSelect }: WeekCalendarProps) {
  // Luxon's weeks begin on Monday, as weekdayAbbreviations does. For Friday, June 13 this gives
  // June 9.
  const monday = selectedDay.startOf('week');
  const isNextWeek = isInNextWeek(selectedDay, today);
  const weekOf = getString('week_of');

  return (
    <View testID="add-to-meal-plan-modal-calendar">
      <WeekSwitcher
        isNextWeek={isNextWeek}
        onChange={(wantsNext) => onSelect(selectedDay.plus({ weeks: wantsNext ? 1 : -1 }))}
        style={styles.header}
      >
        <RivuzeText
          aria-label={`${capitalizeOnlyFirstLetter(weekOf)} ${getMonthAbbreviation(monday.month)} ${monday.day}`}
          style={styles.weekOf}
        >
          {`${weekOf} ${monthAbbreviations.get(String(monday.month))} ${monday.day}`}
        </RivuzeText>
      </WeekSwitcher>
      <View role="radiogroup" style={styles.days}>
        {weekdayAbbreviations.map((dayOfWeek, index) => {
          // The index is the distance from Monday, so 4 gives June 13 in the week of June 9. The
          // result is the start of a day, which is why today itself isn't before today's start and
          // stays enabled.
          const dateTime = monday.plus({ days: index });
          return (
            <AddToMealPlanCalendarDay
              key={dayOfWeek}
              {...{ dayOfWeek, dateTime, onSelect }}
              isSelected={dateTime.hasSame(selectedDay, 'day')}
              isDisabled={dateTime < today.startOf('day')}
            />
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { marginBottom: rivuzeSpacing.small },
  weekOf: { ...rivuzeFontsV2.capsSmall, color: rivuzeColorsV2.core800 },
  days: { flexDirection: 'row', justifyContent: 'space-between' },
});
