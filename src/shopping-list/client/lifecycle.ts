import { defaultShoppingList } from './defaultShoppingList';

/** After the first screen: sends what the last run has left, and goes on doing so. */
export function startShoppingList(): void {
  defaultShoppingList.SDK.keepSendingChanges();
}

/** For a deletion of all data. */
export function deleteShoppingListData(): Promise<void> {
  return defaultShoppingList.SDK.deleteKeptLists();
}
