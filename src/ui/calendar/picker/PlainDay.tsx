/*
 * Draws one day as a pressable cell with its number in a disc, and builds the label that screen
 * readers speak. MonthList uses it when the caller gives no day component of its own. It keeps no
 * state: the selection, the marking and the limits arrive as props, and only today is worked out
 * here.
 */
import { DateTime } from 'luxon';
import { Pressable, StyleSheet, View } from 'react-native';

import { relativeTimeContainsNow, translateToDateTime } from '#platform/relative-time';
import { RivuzeText } from '#ui/text';
import { disabledOpacity, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { getString } from '../strings';
import { type CalendarDayProps, toRelativeDay } from './CalendarDay';

const DISC = rivuzeSpacing.xl;
const DOT = rivuzeSpacing.tiny;
/** The limit for the system's text size, because the cell can't grow. */
const MAX_TEXT_SCALE = 1.4;

/** A day's number. Today has a ring, a selected day a disc, and a marked day a dot. */
export function PlainDay(props: CalendarDayProps<unknown>) {
  const { date, marking, isSelected, isDisabled } = props;
  const day = toRelativeDay(date);
  const isToday = relativeTimeContainsNow(day);
  // Unmet conditions leave undefined or false in this list, and the filter below drops them. A
  // selected day without a marking is spoken as its full date with the weekday, a comma and the
  // selected text.
  const spoken = [
    translateToDateTime(day).toLocaleString(DateTime.DATE_HUGE),
    marking && getString('day_is_marked'),
    isSelected && getString('day_is_selected'),
  ];

  // The pressed style comes before the selected one, so a selected day keeps its color during a
  // press.
  return (
    <Pressable
      role="button"
      aria-label={spoken.filter(Boolean).join(', ')}
      disabled={isDisabled}
      onPress={() => props.onPress(date)}
      onLongPress={() => props.onLongPress(date)}
      style={[styles.cell, isDisabled && styles.disabled]}
    >
      {({ pressed }) => (
        <View
          style={[
            styles.disc,
            isToday && styles.today,
            pressed && styles.pressed,
            isSelected && styles.selected,
          ]}
        >
          <RivuzeText
            maxFontSizeMultiplier={MAX_TEXT_SCALE}
            style={[styles.number, isSelected && styles.onDisc]}
          >
            {date.day}
          </RivuzeText>
          {marking && <View style={[styles.dot, isSelected && styles.dotOnDisc]} />}
        </View>
      )}
    </Pressable>
  );
}

/**
 * The disc has a border even when it isn't today, in the `coreNull` color, so the ring doesn't
 * change the space inside. The dot is placed absolutely to leave the number centered.
 */
const styles = StyleSheet.create({
  cell: { flex: 1, alignItems: 'center', alignSelf: 'stretch', justifyContent: 'center' },
  disabled: { opacity: disabledOpacity },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: DISC,
    height: DISC,
    borderWidth: 1,
    borderRadius: DISC / 2,
    borderColor: rivuzeColorsV2.coreNull,
  },
  today: { borderColor: rivuzeColorsV2.brand600 },
  pressed: { backgroundColor: rivuzeColorsV2.core100 },
  selected: { backgroundColor: rivuzeColorsV2.brand600 },
  number: rivuzeFontsV2.base,
  onDisc: { color: rivuzeColorsV2.lightText },
  dot: {
    position: 'absolute',
    bottom: DOT,
    width: DOT,
    height: DOT,
    borderRadius: DOT / 2,
    backgroundColor: rivuzeColorsV2.brand600,
  },
  dotOnDisc: { backgroundColor: rivuzeColorsV2.coreWhite },
});
