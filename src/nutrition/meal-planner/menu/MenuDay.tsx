import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { PlusSign } from '#nutrition/pictures';
import { getString } from '#nutrition/strings';
import { RivuzeSmallImageButton } from '#ui/buttons';
import { RivuzeText } from '#ui/text';
import { minTouchSize, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface MenuDayProps {
  /** The day's name, such as "Monday". */
  name: string;
  /** Adds a meal to the day. Undefined if nothing can be planned for it. */
  onAddMeal?: () => void;
  children: ReactNode;
}

/** One day of the menu. */
export const MenuDay = ({ name, onAddMeal, children }: MenuDayProps) => (
  <View>
    <View style={styles.header}>
      <RivuzeText role="heading" aria-level={3} style={styles.name}>
        {name}
      </RivuzeText>
      {onAddMeal && (
        <RivuzeSmallImageButton
          imageSource={PlusSign}
          accessibilityLabel={getString('menu_add_meal_accessibility_label', { day: name })}
          onPress={onAddMeal}
        />
      )}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: minTouchSize,
    marginTop: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  name: { ...rivuzeFontsV2.h4, flexShrink: 1, color: rivuzeColorsV2.brandText },
});
