// Load it with the first press or after the first screen, never with a manifest.

export { defaultShoppingList, type CategorizedListItems } from './client/defaultShoppingList';
export {
  ClientNetworkError,
  MissingDefaultListError,
  ShoppingListClientError,
} from './client/errors';
export { deleteShoppingListData, startShoppingList } from './client/lifecycle';
