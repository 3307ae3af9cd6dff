// Load it with the first press or after the first screen, never with a manifest.

export type { CategorizedListItems, KeptPlaces } from './client/categorizedItems';
export { defaultShoppingList } from './client/defaultShoppingList';
export {
  ClientNetworkError,
  MissingDefaultListError,
  ShoppingListClientError,
} from './client/errors';
export { deleteShoppingListData, readListAhead, startShoppingList } from './client/start';
export { createListIngredientsFromCatalogIngredients } from './ingredients/fromRecipes';
export { useDefaultList } from './client/useDefaultList';
