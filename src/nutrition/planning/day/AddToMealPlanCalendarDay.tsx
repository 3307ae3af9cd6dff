/*
 * Draws one day of the calendar as a radio button, with a label above a circle that holds the
 * day's number. It keeps no state: the parent says whether the day is selected or disabled, and a
 * press hands the same date back through onSelect. The device's width is read on each render and
 * picks one of two sizes for the circle and its number.
 */
import type { DateTime } from 'luxon';
import { Pressable, StyleSheet, View } from 'react-native';

import { getDeviceWidth } from '#nutrition/parts';
import { RivuzeText } from '#ui/text';
import { disabledOpacity, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

/**
 * The limit itself counts as large: a width of 374 gets the circle of 32 points, 375 the one of
 * 36.
 */
const SMALL_SCREEN_WIDTH = 375;

const isSmallScreenForCalendarDayComponent = () => getDeviceWidth() < SMALL_SCREEN_WIDTH;

interface AddToMealPlanCalendarDayProps {
  /** The label above the day. */
  dayOfWeek: string;
  dateTime: DateTime;
  isSelected: boolean;
  /** Whether the day is over, so that nothing can be planned for it. */
  isDisabled: boolean;
  onSelect: (dateTime: DateTime) => void;
}

export function AddToMealPlanCalendarDay(props: AddToMealPlanCalendarDayProps) {
  const { dateTime, isSelected, isDisabled } = props;
  const isSmall = isSmallScreenForCalendarDayComponent();

  return (
    <Pressable
      testID={`add-to-meal-plan-calendar-day-${dateTime.toISODate()}`}
      role="radio"
      aria-checked={isSelected}
      aria-label={dateTime.toFormat('cccc, LLLL d')}
      disabled={isDisabled}
      onPress={() => props.onSelect(dateTime)}
      style={({ pressed }) => [styles.day, (pressed || isDisabled) && styles.faded]}
    >
      <RivuzeText style={styles.weekday}>{props.dayOfWeek}</RivuzeText>
      <View style={[isSmall ? styles.smallCircle : styles.circle, isSelected && styles.selected]}>
        <RivuzeText style={isSmall ? styles.smallNumber : styles.number}>{dateTime.day}</RivuzeText>
      </View>
    </Pressable>
  );
}

/**
 * Half the diameter as radius turns the square into a circle: 36 gives 18. The selected style only
 * replaces the border's color, so it has to come after the circle's style in the array.
 */
const createCircle = (diameter: number) => ({
  width: diameter,
  height: diameter,
  borderRadius: diameter / 2,
  // The border has a width even without a ring, so that the number doesn't move when that appears.
  borderWidth: 2,
  borderColor: 'transparent',
  alignItems: 'center' as const,
  justifyContent: 'center' as const,
});

const styles = StyleSheet.create({
  day: { alignItems: 'center', gap: rivuzeSpacing.tiny },
  faded: { opacity: disabledOpacity },
  weekday: { ...rivuzeFontsV2.h5, color: rivuzeColorsV2.coreDark, textAlign: 'center' },
  circle: createCircle(36),
  smallCircle: createCircle(32),
  selected: { borderColor: rivuzeColorsV2.brand600 },
  number: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.coreDark },
  smallNumber: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.coreDark },
});
