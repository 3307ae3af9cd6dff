import { ClientNetworkError, MissingDefaultListError } from '#shopping-list';
import { getString, type ShoppingListStringKey } from '#shopping-list/strings';
import { IcoInfoWhite } from '#ui/icons';
import { commonStrings } from '#ui/strings';
import { toastApi } from '#ui/toasts';

function explain(error: unknown, otherwise: ShoppingListStringKey): string {
  if (error instanceof ClientNetworkError) return commonStrings.getString('failure_offline');
  if (error instanceof MissingDefaultListError) return getString('grocery_list_no_default_title');
  return getString(otherwise);
}

/** Says that a change was refused. */
export function showFailure(error: unknown, otherwise: ShoppingListStringKey): void {
  toastApi.showToast({
    toastID: 'grocery_list_change_failed',
    toastCategory: 'nutrition',
    toastType: 'error',
    text: explain(error, otherwise),
    error,
    icon: IcoInfoWhite,
  });
}
