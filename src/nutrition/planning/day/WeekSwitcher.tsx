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
  onChange: (isNextWeek: boolean) => void;
  style?: StyleProp<ViewStyle>;
  /** Says which week it is. */
  children: ReactNode;
}

/** Between this week and the next: nothing can be planned beyond them. */
export function WeekSwitcher({ isNextWeek, onChange, style, children }: WeekSwitcherProps) {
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
