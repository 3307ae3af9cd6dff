import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import {
  logNutritionAnalyticsEvent,
  logNutritionStandardizedEvent,
  mealPlannerAddAllToShoppingListTapEvent,
} from '#nutrition/base';
import { TOAST_DELAY_TIME_IN_MILLISECONDS } from '#nutrition/parts';
import { IconShoppingCartBrand650 } from '#nutrition/pictures';
import { getString } from '#nutrition/strings';
import { sleep } from '#platform/utilities';
import { RivuzeDefaultButton } from '#ui/second-generation';
import { rivuzeSpacing } from '#ui/tokens';

import { tellFailure } from './tellFailure';

const ADD_ALL_TO_SHOPPING_LIST_BUTTON_TEST_ID = 'add-all-to-shopping-list-button';

interface AddAllToShoppingListButtonProps {
  onAddAllToGroceryList: () => Promise<void>;
}

/**
 * Adds the ingredients of the week's meals to the shopping list. The button stays busy until the
 * toast has been visible for a moment.
 */
export function AddAllToShoppingListButton(props: AddAllToShoppingListButtonProps) {
  const [isLoading, setIsLoading] = useState(false);

  // This catches a second press in the same frame, before the button is drawn as busy.
  const isAdding = useRef(false);
  async function addAll() {
    if (isAdding.current) return;
    isAdding.current = true;
    setIsLoading(true);
    logNutritionAnalyticsEvent('mp_add_all_to_shopping_list_clicked_event');
    logNutritionStandardizedEvent(mealPlannerAddAllToShoppingListTapEvent);
    await tellFailure(props.onAddAllToGroceryList(), 'meal_planner_add_to_shopping_list_failed');
    await sleep(TOAST_DELAY_TIME_IN_MILLISECONDS);
    isAdding.current = false;
    setIsLoading(false);
  }

  return (
    <RivuzeDefaultButton
      testID={ADD_ALL_TO_SHOPPING_LIST_BUTTON_TEST_ID}
      size="large"
      style="secondary"
      title={getString('meal_planner_add_all_to_shopping_list_button')}
      icon={<IconShoppingCartBrand650 width={rivuzeSpacing.base} height={rivuzeSpacing.base} />}
      isLoading={isLoading}
      onPress={() => void addAll()}
      containerStyle={styles.button}
    />
  );
}

const styles = StyleSheet.create({
  button: { marginHorizontal: rivuzeSpacing.outsideGutter },
});
