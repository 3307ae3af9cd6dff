import { describeError, Log } from '#platform/utilities';

import { defaultShoppingList, getShownList } from './defaultShoppingList';

/** After the first screen: sends what the last run has left, and goes on doing so. */
export function startShoppingList(): void {
  defaultShoppingList.SDK.keepSendingChanges();
}

/** Reads the list before a page adds to it, so that adding works even if the network goes. */
export function readListAhead(): void {
  if (getShownList()) return;
  defaultShoppingList
    .getDefaultList()
    .catch((error: unknown) =>
      Log.info('ShoppingList', `The list waits for the first press: ${describeError(error)}`),
    );
}

/** Part of a deletion of all data. */
export function deleteShoppingListData(): Promise<void> {
  return defaultShoppingList.SDK.deleteKeptLists();
}
