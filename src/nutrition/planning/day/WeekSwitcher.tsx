/*
 * Draws a row with a caret on either side of the week's name. Just one caret is enabled at a time:
 * the left one in the next week, the right one in this week. A press changes nothing here; it asks
 * the parent through onChange, which has to pass the new isNextWeek back.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import {
  IconCaretLeftBrand650,
  IconCaretRightBrand650,
  IconCaretRightCore600,
} from '#nutrition/pictures';
import { getString } from '#nutrition/strings';
import { disabledOpacity, minTouchSize, rivuzeColorsV2 } from '#ui/tokens';

interface WeekSwitcherProps {
  isNextWeek: boolean;
  /**
   * Gets the week that is wanted, not the shown one: false from the left caret, true from the
   * right one.
   */
  onChange: (isNextWeek: boolean) => void;
  style?: StyleProp<ViewStyle>;
  /** The name of the shown week. */
  children: ReactNode;
}

/** Switches between this week and the next, the only ones that can be planned. */
export function WeekSwitcher({ isNextWeek, onChange, style, children }: WeekSwitcherProps) {
  // A disabled caret is drawn in another color instead of being left out, so the name between the
  // two keeps its place.
  return (
    <View style={[styles.row, style]}>
      <Pressable
        role="button"
        aria-label={getString('meal_planner_previous_week_accessibility_label')}
        disabled={!isNextWeek}
        onPress={() => onChange(false)}
        style={({ pressed }) => [styles.caret, pressed && styles.pressed]}
      >
        <IconCaretLeftBrand650 color={isNextWeek ? undefined : rivuzeColorsV2.core600} />
      </Pressable>
      {children}
      <Pressable
        role="button"
        aria-label={getString('meal_planner_next_week_accessibility_label')}
        disabled={isNextWeek}
        onPress={() => onChange(true)}
        style={({ pressed }) => [styles.caret, pressed && styles.pressed]}
      >
        {isNextWeek ? <IconCaretRightCore600 /> : <IconCaretRightBrand650 />}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  caret: {
    width: minTouchSize,
    height: minTouchSize,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: disabledOpacity },
});
