import { Pressable, StyleSheet, View } from 'react-native';

import { IconCaretLeftBrand650, IconCaretRightBrand650 } from '#nutrition/pictures';
import { getString } from '#nutrition/strings';
import { RivuzeText } from '#ui/text';
import {
  disabledOpacity,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

interface WeekSwitcherProps {
  isNextWeek: boolean;
  onChange: (isNextWeek: boolean) => void;
}

/** Between this week and the next: nothing can be planned beyond them. */
export function WeekSwitcher({ isNextWeek, onChange }: WeekSwitcherProps) {
  const drawCaret = (leadsToNextWeek: boolean) => {
    const isDisabled = isNextWeek === leadsToNextWeek;
    const Caret = leadsToNextWeek ? IconCaretRightBrand650 : IconCaretLeftBrand650;
    return (
      <Pressable
        role="button"
        aria-label={getString(
          leadsToNextWeek
            ? 'meal_planner_next_week_accessibility_label'
            : 'meal_planner_previous_week_accessibility_label',
        )}
        disabled={isDisabled}
        onPress={() => onChange(leadsToNextWeek)}
        style={({ pressed }) => [styles.caret, (pressed || isDisabled) && styles.faded]}
      >
        <Caret />
      </Pressable>
    );
  };

  return (
    <View style={styles.row}>
      {drawCaret(false)}
      <RivuzeText aria-live="polite" style={styles.week}>
        {getString(isNextWeek ? 'meal_planner_next_week' : 'meal_planner_this_week')}
      </RivuzeText>
      {drawCaret(true)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: rivuzeSpacing.small,
    backgroundColor: rivuzeColorsV2.brand000,
  },
  caret: {
    width: minTouchSize,
    height: minTouchSize,
    alignItems: 'center',
    justifyContent: 'center',
  },
  faded: { opacity: disabledOpacity },
  week: { ...rivuzeFontsV2.h5, color: rivuzeColorsV2.brandText },
});
