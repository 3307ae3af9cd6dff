import type { ListItem } from '#shopping-list/contract';
import {
  configureSDKModuleManager,
  LIST_SDK_CREATION_EVENT,
  ListSdk,
  QMTRRecorder,
} from '#shopping-list/sdk';

import type {
  CatalogIngredientList,
  MealPlanComponent,
  MealPlanConsumable,
} from '../ingredients/fromRecipes';

/** The default list by category, in the order in which their first items stand in it. */
export interface CategorizedListItems {
  /** What is checked off stands under "Completed", whatever its own category. */
  categorizedItems: ReadonlyMap<string, readonly ListItem[]>;
}

/**
 * The person's default list. Its failures are `ClientNetworkError`, `ShoppingListClientError` and
 * `MissingDefaultListError`. A change that is kept for later has succeeded.
 */
export class ShoppingListClientWrapper {
  readonly SDK: ListSdk;

  constructor(sdk: ListSdk) {
    this.SDK = sdk;
  }

  // Not built yet.

  async getItemsForDefaultList(): Promise<CategorizedListItems> {
    return { categorizedItems: new Map() };
  }

  async addItem(_text: string): Promise<void> {}

  async editItem(_item: ListItem, _text: string): Promise<void> {}

  async checkOffItem(_item: ListItem, _completed: boolean): Promise<void> {}

  async deleteItem(_item: ListItem): Promise<void> {}

  async deleteAllItems(): Promise<void> {}

  async addCatalogRecipeToList(_ingredients: CatalogIngredientList): Promise<void> {}

  async addMealPlanComponentsToList(_components: readonly MealPlanComponent[]): Promise<void> {}

  async addMealPlanRecipeToList(_consumable: MealPlanConsumable): Promise<void> {}
}

export const defaultShoppingList = new ShoppingListClientWrapper(
  new ListSdk(configureSDKModuleManager, QMTRRecorder.start(LIST_SDK_CREATION_EVENT), {
    // Not built yet.
    mergeAmount: ({ name }) => ({ value: name }),
    onRefusedLater() {},
  }),
);
