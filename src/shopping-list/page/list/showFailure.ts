import { getString, type NutritionStringKey } from '#nutrition/strings';
import { AnswerDroppedError } from '#platform/authentication';
import { ClientNetworkError, MissingDefaultListError } from '#shopping-list';
import { IcoInfoWhite } from '#ui/icons';
import { toastApi } from '#ui/toasts';

function explain(error: unknown, otherwise: NutritionStringKey): NutritionStringKey {
  if (error instanceof ClientNetworkError) return 'grocery_list_offline';
  if (error instanceof MissingDefaultListError) return 'grocery_list_no_default_title';
  return otherwise;
}

/** Says that a change was refused, unless it was made by somebody who isn't there any more. */
export function showFailure(error: unknown, otherwise: NutritionStringKey): void {
  if (error instanceof AnswerDroppedError) return;
  toastApi.showToast({
    toastID: 'grocery_list_change_failed',
    toastCategory: 'nutrition',
    toastType: 'error',
    text: getString(explain(error, otherwise)),
    icon: IcoInfoWhite,
  });
}
