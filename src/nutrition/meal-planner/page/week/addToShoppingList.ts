import { navigate } from '#core/navigation';
import {
  getMealPlannerAddToShoppingListTapEvent,
  groceryListIngressTapEvent,
  logNutritionAnalyticsEvent,
  logNutritionStandardizedEvent,
  nutritionDomainMetricsRecorder as metrics,
} from '#nutrition/base';
import type { MealComponentView } from '#nutrition/client';
import { getString, type NutritionStringKey } from '#nutrition/strings';
import { defaultShoppingList } from '#shopping-list';
import { IcoDoneWhite } from '#ui/icons';
import { toastApi } from '#ui/toasts';

const ADD_ONE = 'NutritionAddRecipeToShoppingListOverflow';
const ADD_ALL = 'NutritionAddAllRecipesToShoppingList';

interface AddedToast {
  toastID: string;
  text: NutritionStringKey;
  action: NutritionStringKey;
  onPress: () => void;
}

const showToast = ({ toastID, text, action, onPress }: AddedToast) =>
  toastApi.showToast({
    toastID,
    toastType: 'success',
    toastCategory: 'nutrition',
    icon: IcoDoneWhite,
    text: getString(text),
    touchableConfiguration: { touchableText: getString(action), onPress },
  });

const showShoppingList = () => navigate('GroceryListPage');

/** Rejects when nothing was added. A meal that nobody knows needs nothing. */
export async function addMealToShoppingList(meal: MealComponentView | undefined): Promise<void> {
  metrics.clearLatencyStartEvent(ADD_ONE);
  metrics.startLatencyTimer(ADD_ONE);
  if (meal?.consumable) {
    await defaultShoppingList.addMealPlanRecipeToList(meal.consumable);
    logNutritionStandardizedEvent(getMealPlannerAddToShoppingListTapEvent(meal));
    showToast({
      toastID: 'add-meal-component-to-shopping-list',
      text: 'meal_planner_toast_title_added',
      action: 'meal_planner_toast_touchable_added',
      onPress: showShoppingList,
    });
  }
  metrics.stopTimerAndRecordForegroundOnlyLatency(ADD_ONE);
}

/** Rejects when nothing was added. */
export async function addAllToShoppingList(meals: readonly MealComponentView[]): Promise<void> {
  metrics.clearLatencyStartEvent(ADD_ALL);
  metrics.startLatencyTimer(ADD_ALL);
  await defaultShoppingList.addMealPlanComponentsToList(meals);
  showToast({
    toastID: 'add-all-to-grocery-list-toast',
    text: 'meal_planner_add_all_to_shopping_list_toast_title',
    action: 'meal_planner_add_all_to_shopping_list_toast_touchable',
    onPress() {
      logNutritionAnalyticsEvent('grocery_list_ingress_clicked');
      logNutritionStandardizedEvent(groceryListIngressTapEvent);
      showShoppingList();
    },
  });
  metrics.stopTimerAndRecordForegroundOnlyLatency(ADD_ALL);
}
