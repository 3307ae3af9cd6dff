/*
 * Builds and shows the success toast for a planned recipe. A press on its link logs the tap and
 * then opens the menu page. Without the link, the toast has no touchable part at all, so nothing
 * on it reacts to a press.
 */
import { navigate } from '#core/navigation';
import { logNutritionStandardizedEvent, quickAddSuccessToastTapEvent } from '#nutrition/base';
import { getString } from '#nutrition/strings';
import { IcoDoneWhite } from '#ui/icons';
import { type Toast, toastApi } from '#ui/toasts';

function viewMenu() {
  logNutritionStandardizedEvent(quickAddSuccessToastTapEvent);
  navigate('MealPlanPage');
}

/**
 * The id gets a prefix: "salad" becomes "add-to-meal-plan-salad".
 */
function getToastProps(toastId: string, withoutViewMenu: boolean): Toast {
  return {
    toastType: 'success',
    toastCategory: 'nutrition',
    icon: IcoDoneWhite,
    text: getString('add_to_meal_plan_toast_added'),
    toastID: `add-to-meal-plan-${toastId}`,
    touchableConfiguration: withoutViewMenu
      ? undefined
      : {
          touchableText: getString('add_to_meal_plan_toast_touchable_view_menu'),
          onPress: viewMenu,
        },
  };
}

/** Shows that a recipe is on the menu, with a link to that unless it's left out. */
export function showAddToMealPlanToast(toastId: string, withoutViewMenu = false): void {
  toastApi.showToast(getToastProps(toastId, withoutViewMenu));
}
