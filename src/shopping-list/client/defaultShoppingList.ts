import { NUTRITION_ERROR_LOG_TAG } from '#nutrition/base';
import { createRetriableExecution } from '#nutrition/client';
import { AnswerDroppedError, createPersonMemory } from '#platform/authentication';
import { Log, ONE_SECOND_MS } from '#platform/utilities';
import type { AllLists, ListItem, ShoppingList } from '#shopping-list/contract';
import {
  allListsSelector,
  configureSDKModuleManager,
  LIST_SDK_ADD_ITEM_EVENT,
  LIST_SDK_CHECK_OFF_ITEM_EVENT,
  LIST_SDK_CREATION_EVENT,
  LIST_SDK_DELETE_ITEM_EVENT,
  LIST_SDK_EDIT_ITEM_EVENT,
  LIST_SDK_GET_ITEMS_EVENT,
  LIST_SDK_GET_LISTS_EVENT,
  getSdkStore,
  ListSdk,
  QMTRRecorder,
} from '#shopping-list/sdk';

import { consolidateIngredients } from '../ingredients/consolidation';
import {
  createListIngredientsFromCatalogIngredients,
  createListIngredientsFromMealComponentViewV1,
  createListIngredientsFromMealPlanRecipeConsumableV1,
  type CatalogIngredientList,
  type MealPlanComponent,
  type MealPlanConsumable,
} from '../ingredients/fromRecipes';
import type { ListIngredient } from '../ingredients/ListIngredient';
import { mergeAmount } from '../ingredients/mergeAmount';
import { categorize } from './categorizedItems';
import { MissingDefaultListError } from './errors';
import { measured, shoppingListClientMetricsRecorder } from './metrics';
import { showRefusal } from './showRefusal';
import { translateErrors } from './translateErrors';

const retriableExecution = createRetriableExecution(shoppingListClientMetricsRecorder, {
  maxTimeout: 10 * ONE_SECOND_MS,
  // After a change of person, another attempt would ask for the next person's list.
  shouldRetry: (error) => !(error instanceof AnswerDroppedError),
});

const defaultListId = createPersonMemory<string | undefined>(() => undefined);

/** Once known, the default list stays the same while the person is signed in. */
const findDefaultListId = (lists: AllLists) =>
  defaultListId.get() ??
  Array.from(lists.values()).find(({ listInfo }) => listInfo.defaultList)?.listInfo.listId;

/** The default list as the person sees it. None before it was read. */
export function getShownList(): ShoppingList | undefined {
  const allLists = allListsSelector(getSdkStore().getState());
  return allLists.get(findDefaultListId(allLists) ?? '');
}

function missDefaultList(metric: string, reason: string): never {
  Log.error(NUTRITION_ERROR_LOG_TAG, `ShoppingListClientWrapper: ${reason}`);
  shoppingListClientMetricsRecorder.recordError('getList', metric);
  throw new MissingDefaultListError(reason);
}

/**
 * The person's default list. Its failures are `ClientNetworkError`, `ShoppingListClientError` and
 * `MissingDefaultListError`; and `AnswerDroppedError` when somebody else has signed in meanwhile.
 * A change that is kept for later has succeeded. No operation needs its receiver.
 */
class ShoppingListClientWrapper {
  readonly SDK: ListSdk;

  constructor(sdk: ListSdk) {
    this.SDK = sdk;
  }

  getAllLists = (): Promise<AllLists> =>
    translateErrors('getListId', () =>
      this.SDK.getAllLists(QMTRRecorder.start(LIST_SDK_GET_LISTS_EVENT)),
    );

  getDefaultListID = measured('getListId', async (): Promise<string> => {
    // The phone's copy has the id too, while the lists are being read again.
    const known = findDefaultListId(allListsSelector(getSdkStore().getState()));
    if (known) return known;

    const lists = await defaultListId.load(this.getAllLists, findDefaultListId);
    return findDefaultListId(lists) ?? missDefaultList('NoDefaultListId', 'No default list id');
  });

  getList = (listId: string): Promise<ShoppingList | undefined> =>
    translateErrors('getList', () =>
      retriableExecution('getList', () =>
        this.SDK.getListItemsByListIdAsync(listId, LIST_SDK_GET_ITEMS_EVENT),
      ),
    );

  getDefaultList = measured('getList', async (): Promise<ShoppingList> => {
    const list = await this.getList(await this.getDefaultListID());
    return list ?? missDefaultList('NoDefaultList', 'List with default list id does not exist');
  });

  getItemsForDefaultList = measured('getListInCategorizedView', async () =>
    categorize((await this.getDefaultList()).listItems),
  );

  addItem = measured('addItem', async (text: string) => {
    const listId = await this.getDefaultListID();
    return translateErrors('addItem', () =>
      this.SDK.addItemToListAsync(text, listId, LIST_SDK_ADD_ITEM_EVENT),
    );
  });

  editItem = measured('editItem', (item: ListItem, value: string) =>
    translateErrors('editItem', () =>
      this.SDK.editListItemAsync(item, { ...item, value }, LIST_SDK_EDIT_ITEM_EVENT),
    ),
  );

  checkOffItem = measured('checkOffItem', (item: ListItem, completed: boolean) =>
    translateErrors('checkOffItem', () =>
      this.SDK.checkoffListItemAsync(item, { ...item, completed }, LIST_SDK_CHECK_OFF_ITEM_EVENT),
    ),
  );

  deleteItem = measured('deleteItem', (item: ListItem) =>
    translateErrors('deleteItem', () =>
      this.SDK.deleteListItemAsync(item, LIST_SDK_DELETE_ITEM_EVENT),
    ),
  );

  deleteAllItems = measured('deleteAllItems', async () => {
    // The shown list is there at once, and holds only what the person has seen.
    const { listItems } = getShownList() ?? (await this.getDefaultList());
    const deletions = listItems.map((item) => ({ kind: 'delete', item }) as const);
    return translateErrors('deleteAllItems', () =>
      this.SDK.changeItemsAsync(deletions, LIST_SDK_DELETE_ITEM_EVENT),
    );
  });

  addCatalogRecipeToList = measured('addCatalogRecipeToList', (list: CatalogIngredientList) =>
    this.addIngredientsToList(createListIngredientsFromCatalogIngredients(list)),
  );

  addMealPlanComponentsToList = measured(
    'addMealPlanToList',
    (components: readonly MealPlanComponent[]) =>
      this.addIngredientsToList(createListIngredientsFromMealComponentViewV1(components)),
  );

  addMealPlanRecipeToList = measured('addMealPlanRecipeToList', (consumable: MealPlanConsumable) =>
    this.addIngredientsToList(createListIngredientsFromMealPlanRecipeConsumableV1(consumable)),
  );

  /** All ingredients are kept together, and each is added to what the list holds of it by then. */
  private async addIngredientsToList(ingredients: readonly ListIngredient[]): Promise<void> {
    // Others may have put some of these ingredients on the list since it was last read.
    const { listInfo } = await defaultListId.load(this.getDefaultList, (_list, id) => id);
    const { listId } = listInfo;
    const additions = consolidateIngredients(ingredients).map(
      (added) => ({ kind: 'amount', listId, added }) as const,
    );
    await translateErrors('addItem', () =>
      this.SDK.changeItemsAsync(additions, LIST_SDK_ADD_ITEM_EVENT),
    );
  }
}

export const defaultShoppingList = new ShoppingListClientWrapper(
  new ListSdk(configureSDKModuleManager, QMTRRecorder.start(LIST_SDK_CREATION_EVENT), {
    mergeAmount,
    onRefusedLater: showRefusal,
  }),
);
