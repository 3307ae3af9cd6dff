import { NUTRITION_ERROR_LOG_TAG } from '#nutrition/base';
import { MealPlannerClientNetworkError } from '#nutrition/client';
import { getString, type NutritionStringKey } from '#nutrition/strings';
import { describeError, Log } from '#platform/utilities';
import { ClientNetworkError } from '#shopping-list';
import { toastApi } from '#ui/toasts';

/**
 * Waits for a change of the menu or the shopping list. If it fails a toast says so, offline with
 * that as the reason, and nothing is thrown.
 */
export async function tellFailure(
  change: Promise<unknown>,
  text: NutritionStringKey,
): Promise<void> {
  try {
    await change;
  } catch (reason) {
    const isOffline =
      reason instanceof MealPlannerClientNetworkError || reason instanceof ClientNetworkError;
    Log.error(NUTRITION_ERROR_LOG_TAG, `The menu didn't change: ${describeError(reason)}`);
    toastApi.showToast({
      toastType: 'error',
      toastCategory: 'nutrition',
      toastID: text,
      text: getString(isOffline ? 'nutrition_offline' : text),
    });
  }
}
