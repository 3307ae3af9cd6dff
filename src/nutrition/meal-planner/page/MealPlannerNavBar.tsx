import type { DateTime } from 'luxon';
import { Pressable, StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import {
  logNutritionAnalyticsEvent,
  logNutritionStandardizedEvent,
  MealPlannerNavBarEditMenuEvent,
  MealPlannerNavBarShoppingListEvent,
} from '#nutrition/base';
import { IconEditCoreWhite, IconGroceryListCoreWhite } from '#nutrition/pictures';
import { getString } from '#nutrition/strings';
import { PRESSED_OPACITY } from '#ui/base';
import type { Icon } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import {
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
  selectV2ColorFromKeyForMireoLite,
} from '#ui/tokens';

import { useMealPlanner } from '../MealPlannerContext';

interface MealPlannerNavBarItemProps {
  title: string;
  icon: Icon;
  onPress?: () => void;
  /** Whether there is a line behind the item. */
  isSeparatorEnabled: boolean;
  testID: string;
}

function MealPlannerNavBarItem({ icon: Ico, ...props }: MealPlannerNavBarItemProps) {
  return (
    <View testID={props.testID} style={styles.item}>
      <Pressable
        testID="item-button"
        role="button"
        disabled={!props.onPress}
        onPress={props.onPress}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <View testID="item-icon" style={styles.icon}>
          <Ico width={rivuzeSpacing.medium} height={rivuzeSpacing.medium} />
        </View>
        <RivuzeText testID="item-title" style={styles.title}>
          {props.title}
        </RivuzeText>
      </Pressable>
      {props.isSeparatorEnabled && <View testID="item-separator" style={styles.separator} />}
    </View>
  );
}

interface MealPlannerNavBarProps {
  /** Whether the shown week contains today. */
  isInCurrentWeek: boolean;
  /** The first and the last instant of the shown week. */
  startTime: DateTime;
  endTime: DateTime;
  testID: string;
}

/** The bar with buttons for the menu's editor and the shopping list. */
export function MealPlannerNavBar({ testID, ...week }: MealPlannerNavBarProps) {
  const { mealPlanComponents, imageSrcMap } = useMealPlanner();

  function editMenu() {
    logNutritionAnalyticsEvent('meal_planner_nav_bar_edit_menu_clicked');
    logNutritionStandardizedEvent(MealPlannerNavBarEditMenuEvent);
    navigate('EditMenuPage', { mealComponents: mealPlanComponents, imageSrcMap, ...week });
  }

  function showShoppingList() {
    logNutritionAnalyticsEvent('meal_planner_nav_bar_edit_shopping_list_clicked');
    logNutritionStandardizedEvent(MealPlannerNavBarShoppingListEvent);
    navigate('GroceryListPage');
  }

  return (
    <View testID={testID} style={styles.bar}>
      <MealPlannerNavBarItem
        title={getString('meal_planner_edit_button')}
        icon={IconEditCoreWhite}
        onPress={editMenu}
        isSeparatorEnabled
        testID="edit-btn"
      />
      <MealPlannerNavBarItem
        title={getString('shopping_list_ingress_title')}
        icon={IconGroceryListCoreWhite}
        onPress={showShoppingList}
        isSeparatorEnabled={false}
        testID="shopping-list"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    height: rivuzeSpacing.xxl,
    backgroundColor: rivuzeColorsV2.brand700,
  },
  item: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: rivuzeSpacing.xxl,
  },
  pressed: { opacity: PRESSED_OPACITY },
  icon: { marginRight: rivuzeSpacing.small },
  title: { ...rivuzeFontsV2.h5, color: rivuzeColorsV2.coreWhite },
  separator: {
    width: 1,
    alignSelf: 'stretch',
    marginVertical: rivuzeSpacing.tiny + rivuzeSpacing.small,
    backgroundColor: selectV2ColorFromKeyForMireoLite('core700', 'brand500'),
  },
});
