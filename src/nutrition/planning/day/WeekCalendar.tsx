import type { DateTime } from 'luxon';
import { Pressable, StyleSheet, View } from 'react-native';

import {
  IconCaretLeftBrand650,
  IconCaretRightBrand650,
  IconCaretRightCore600,
} from '#nutrition/pictures';
import { getString } from '#nutrition/strings';
import { capitalizeOnlyFirstLetter } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import {
  disabledOpacity,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

import { AddToMealPlanCalendarDay } from './AddToMealPlanCalendarDay';
import { getMonthAbbreviation, monthAbbreviations, weekdayAbbreviations } from './calendarLabels';
import { isInNextWeek } from './plannableDays';

interface WeekCalendarProps {
  today: DateTime;
  /** The week that it's in is the one that shows. */
  selectedDay: DateTime;
  onSelect: (day: DateTime) => void;
}

/** A week's days. The carets go to the same day of the other week. */
export function WeekCalendar({ today, selectedDay, onSelect }: WeekCalendarProps) {
  const monday = selectedDay.startOf('week');
  const isNextWeek = isInNextWeek(selectedDay, today);
  const weekOf = getString('week_of');

  return (
    <View testID="add-to-meal-plan-modal-calendar">
      <View style={styles.header}>
        <Pressable
          role="button"
          aria-label={getString('add_to_meal_plan_previous_week_accessibility_label')}
          disabled={!isNextWeek}
          onPress={() => onSelect(selectedDay.minus({ weeks: 1 }))}
          style={({ pressed }) => [styles.caret, pressed && styles.pressed]}
        >
          <IconCaretLeftBrand650 color={isNextWeek ? undefined : rivuzeColorsV2.core600} />
        </Pressable>
        <RivuzeText
          aria-label={`${capitalizeOnlyFirstLetter(weekOf)} ${getMonthAbbreviation(monday.month)} ${monday.day}`}
          style={styles.weekOf}
        >
          {`${weekOf} ${monthAbbreviations.get(String(monday.month))} ${monday.day}`}
        </RivuzeText>
        <Pressable
          role="button"
          aria-label={getString('add_to_meal_plan_next_week_accessibility_label')}
          disabled={isNextWeek}
          onPress={() => onSelect(selectedDay.plus({ weeks: 1 }))}
          style={({ pressed }) => [styles.caret, pressed && styles.pressed]}
        >
          {isNextWeek ? <IconCaretRightCore600 /> : <IconCaretRightBrand650 />}
        </Pressable>
      </View>
      <View role="radiogroup" style={styles.days}>
        {weekdayAbbreviations.map((dayOfWeek, index) => {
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
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: rivuzeSpacing.small,
  },
  caret: {
    width: minTouchSize,
    height: minTouchSize,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: disabledOpacity },
  weekOf: { ...rivuzeFontsV2.capsSmall, color: rivuzeColorsV2.core800 },
  days: { flexDirection: 'row', justifyContent: 'space-between' },
});
