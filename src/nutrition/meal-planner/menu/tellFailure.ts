import { NUTRITION_ERROR_LOG_TAG } from '#nutrition/base';
import { MealPlannerClientNetworkError } from '#nutrition/client';
import { getString, type NutritionStringKey } from '#nutrition/strings';
import { describeError, isKnownToBeOffline, Log } from '#platform/utilities';
import { ClientNetworkError } from '#shopping-list';
import { commonStrings } from '#ui/strings';
import { toastApi } from '#ui/toasts';

/**
 * Waits for a change of the menu or the shopping list, and answers whether it was made. If not, a
 * toast tells the one who made it, offline with that as the reason.
 */
export async function tellFailure(
  change: Promise<unknown>,
  text: NutritionStringKey,
): Promise<boolean> {
  // Not later: a network that goes on the way may take only the answer along.
  const wasOffline = isKnownToBeOffline();
  try {
    await change;
    return true;
  } catch (reason) {
    const isOfNetwork =
      reason instanceof MealPlannerClientNetworkError || reason instanceof ClientNetworkError;
    const isOffline = isOfNetwork && (await wasOffline);
    Log.error(NUTRITION_ERROR_LOG_TAG, `The menu didn't change: ${describeError(reason)}`);
    toastApi.showToast({
      toastType: 'error',
      toastCategory: 'nutrition',
      toastID: text,
      text: isOffline ? commonStrings.getString('failure_offline') : getString(text),
      error: reason,
    });
    return false;
  }
}
