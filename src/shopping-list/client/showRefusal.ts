import { getString } from '#shopping-list/strings';
import { IcoInfoWhite } from '#ui/icons';
import { toastApi } from '#ui/toasts';

import { parseItem } from '../ingredients/listTexts';

const MOST_NAMES = 3;

/** Names the items that the service has refused, when no failed press says so. */
export function showRefusal(itemTexts: readonly string[]): void {
  const names = itemTexts.map((text) => parseItem(text).name);
  const item = names.slice(0, MOST_NAMES).join(', ') + (names.length > MOST_NAMES ? '…' : '');
  toastApi.showToast({
    toastID: 'grocery_list_later_change_refused',
    toastCategory: 'nutrition',
    toastType: 'error',
    text: getString('grocery_list_later_change_refused', { item }),
    icon: IcoInfoWhite,
  });
}
