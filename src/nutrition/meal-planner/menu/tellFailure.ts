import { NUTRITION_ERROR_LOG_TAG } from '#nutrition/base';
import { MealPlannerClientNetworkError } from '#nutrition/client';
import { getString, type NutritionStringKey } from '#nutrition/strings';
import { describeError, isKnownToBeOffline, Log } from '#platform/utilities';
import { ClientNetworkError } from '#shopping-list';
import { commonStrings } from '#ui/strings';
import { type Toast, toastApi } from '#ui/toasts';

let newestPress: Promise<unknown> = Promise.resolve();

/** Removes old messages, which would seem to belong to a newer press. */
function takeOldFailuresAway(): void {
  const isFailure = (toast?: Toast) =>
    toast?.toastCategory === 'nutrition' && toast.toastType === 'error';
  while (isFailure(toastApi.get().toast[0])) toastApi.pop();
}

/**
 * Waits for a change of the menu or the shopping list, and answers whether it was made. If it
 * fails, a toast tells the person who made it, and says if they are offline. If they have pressed
 * something else meanwhile, its result comes first, and this message then names the failed action.
 */
export async function tellFailure(
  change: Promise<unknown>,
  text: NutritionStringKey,
): Promise<boolean> {
  takeOldFailuresAway();
  newestPress = change;
  // This has to be read now: if the network goes later, only the answer may be lost.
  const wasOffline = isKnownToBeOffline();
  try {
    await change;
    return true;
  } catch (reason) {
    const isOfNetwork =
      reason instanceof MealPlannerClientNetworkError || reason instanceof ClientNetworkError;
    const isOffline = isOfNetwork && (await wasOffline);
    Log.error(NUTRITION_ERROR_LOG_TAG, `The menu didn't change: ${describeError(reason)}`);
    const tell = (words: string) =>
      toastApi.showToast({
        toastType: 'error',
        toastCategory: 'nutrition',
        toastID: text,
        text: words,
        error: reason,
      });

    if (newestPress === change) {
      tell(isOffline ? commonStrings.getString('failure_offline') : getString(text));
    } else {
      void newestPress.catch(() => {}).then(() => tell(getString(text)));
    }
    return false;
  }
}
