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

const hasIngredients = ({ consumable }: MealComponentView) =>
  consumable?.ingredients?.some(({ name }) => name?.trim()) ?? false;

/** Tells which meals' ingredients aren't on the list, because they are unknown. */
function tellUnknown(meals: readonly MealComponentView[]): void {
  const names = meals.flatMap(({ consumable }) => consumable?.displayName ?? []);
  if (names.length === 0) return;
  toastApi.showToast({
    toastID: 'meals-without-ingredients',
    toastType: 'error',
    toastCategory: 'nutrition',
    text: getString('meal_planner_ingredients_unknown', { meals: names.join(', ') }),
  });
}

const showShoppingList = () => navigate('GroceryListPage');

/** Adds a meal's ingredients to the shopping list. Rejects when the list couldn't be changed. */
export async function addMealToShoppingList(meal: MealComponentView | undefined): Promise<void> {
  metrics.clearLatencyStartEvent(ADD_ONE);
  metrics.startLatencyTimer(ADD_ONE);
  if (meal && !hasIngredients(meal)) {
    tellUnknown([meal]);
  } else if (meal?.consumable) {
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

async function addKnown(meals: readonly MealComponentView[], areAll: boolean): Promise<void> {
  await defaultShoppingList.addMealPlanComponentsToList(meals);
  showToast({
    toastID: 'add-all-to-grocery-list-toast',
    text: areAll
      ? 'meal_planner_add_all_to_shopping_list_toast_title'
      : 'meal_planner_toast_title_added',
    action: 'meal_planner_add_all_to_shopping_list_toast_touchable',
    onPress() {
      logNutritionAnalyticsEvent('grocery_list_ingress_clicked');
      logNutritionStandardizedEvent(groceryListIngressTapEvent);
      showShoppingList();
    },
  });
}

/**
 * Adds the ingredients of several meals to the shopping list. Rejects when the list couldn't be
 * changed.
 */
export async function addAllToShoppingList(meals: readonly MealComponentView[]): Promise<void> {
  metrics.clearLatencyStartEvent(ADD_ALL);
  metrics.startLatencyTimer(ADD_ALL);
  const known = meals.filter(hasIngredients);
  if (known.length > 0) await addKnown(known, known.length === meals.length);
  tellUnknown(meals.filter((meal) => !hasIngredients(meal)));
  metrics.stopTimerAndRecordForegroundOnlyLatency(ADD_ALL);
}
