import { describeError, Log } from '#platform/utilities';

import { defaultShoppingList, getShownList } from './defaultShoppingList';

/** After the first screen: sends what the last run has left, and goes on doing so. */
export function startShoppingList(): void {
  defaultShoppingList.SDK.keepSendingChanges();
}

/** For a page from which things go on the list: they still do if the network goes meanwhile. */
export function readListAhead(): void {
  if (getShownList()) return;
  defaultShoppingList
    .getDefaultList()
    .catch((error: unknown) =>
      Log.info('ShoppingList', `The list waits for the first press: ${describeError(error)}`),
    );
}

/** For a deletion of all data. */
export function deleteShoppingListData(): Promise<void> {
  return defaultShoppingList.SDK.deleteKeptLists();
}
