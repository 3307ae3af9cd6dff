import { Pressable, StyleSheet, View } from 'react-native';

import type { MealComponentAttributes } from '#nutrition/client';
import { IconDeleteBrand650, IconShoppingCartBrand650 } from '#nutrition/pictures';
import { getString } from '#nutrition/strings';
import type { Icon } from '#ui/icons';
import { RivuzeBottomSheet } from '#ui/sheets';
import { RivuzeText } from '#ui/text';
import {
  disabledOpacity,
  minTouchSize,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
} from '#ui/tokens';

interface QuickAction {
  message: string;
  ico: Icon;
  onPress: () => void;
  testID: string;
}

const QuickActionRow = ({ message, ico: Ico, onPress, testID }: QuickAction) => (
  <Pressable
    testID={testID}
    role="button"
    onPress={onPress}
    style={({ pressed }) => [styles.action, pressed && styles.pressed]}
  >
    <View style={styles.icon}>
      <Ico width={rivuzeSpacing.medium} height={rivuzeSpacing.medium} />
    </View>
    <RivuzeText style={styles.message}>{message}</RivuzeText>
  </Pressable>
);

interface QuickActionMenuProps {
  isVisible: boolean;
  /** The meal that the options apply to. The caller keeps it. */
  mealComponent?: MealComponentAttributes;
  onCloseTouch: () => void;
  onDeleteTouch: () => void;
  onAddToShoppingListTouch: (meal: MealComponentAttributes) => unknown;
  testID?: string;
}

/** The sheet with a meal's options. Callers have to hide it: `MealActions` includes all of that. */
export function QuickActionMenu({
  isVisible,
  mealComponent,
  onCloseTouch,
  onDeleteTouch,
  onAddToShoppingListTouch,
  testID = 'quick-action-test-id',
}: QuickActionMenuProps) {
  return (
    <RivuzeBottomSheet
      visible={isVisible}
      onCloseTouch={onCloseTouch}
      accessibilityLabel={getString('menu_item_overflow_menu_accessibility_label')}
    >
      <View style={styles.actions}>
        <QuickActionRow
          message={getString('meal_planner_add_to_shopping_list')}
          ico={IconShoppingCartBrand650}
          onPress={() => mealComponent && onAddToShoppingListTouch(mealComponent)}
          testID={`${testID}-add-to-shopping-list-button-id`}
        />
        <QuickActionRow
          message={getString('meal_planner_delete_component')}
          ico={IconDeleteBrand650}
          onPress={onDeleteTouch}
          testID={`${testID}-delete-button-id`}
        />
      </View>
    </RivuzeBottomSheet>
  );
}

const styles = StyleSheet.create({
  actions: { gap: rivuzeSpacing.base },
  action: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.base },
  pressed: { opacity: disabledOpacity },
  icon: {
    alignItems: 'center',
    justifyContent: 'center',
    width: minTouchSize,
    height: minTouchSize,
    borderRadius: minTouchSize / 2,
    backgroundColor: rivuzeColorsV2.core100,
  },
  message: { ...rivuzeFontsV2.base, flexShrink: 1, color: rivuzeColorsV2.coreDark },
});
