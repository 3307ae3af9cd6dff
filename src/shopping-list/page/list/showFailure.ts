import { ClientNetworkError, MissingDefaultListError } from '#shopping-list';
import { getString, type ShoppingListStringKey } from '#shopping-list/strings';
import { IcoInfoWhite } from '#ui/icons';
import { toastApi } from '#ui/toasts';

function explain(error: unknown, otherwise: ShoppingListStringKey): ShoppingListStringKey {
  if (error instanceof ClientNetworkError) return 'grocery_list_offline';
  if (error instanceof MissingDefaultListError) return 'grocery_list_no_default_title';
  return otherwise;
}

/** Says that a change was refused. */
export function showFailure(error: unknown, otherwise: ShoppingListStringKey): void {
  toastApi.showToast({
    toastID: 'grocery_list_change_failed',
    toastCategory: 'nutrition',
    toastType: 'error',
    text: getString(explain(error, otherwise)),
    error,
    icon: IcoInfoWhite,
  });
}
