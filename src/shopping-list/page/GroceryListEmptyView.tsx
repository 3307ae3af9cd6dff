/*
 * Fills the page when the list has no items: a picture, two texts and, once the stored filters
 * have loaded, a button that logs the tap and opens recipe discovery with those filters.
 */
import {
  groceryListBrowseRecipesTapEvent,
  logNutritionAnalyticsEvent,
  logNutritionStandardizedEvent,
} from '#nutrition/base';
import { getStoredPreferencesAsFilterParams } from '#nutrition/client';
import { discoverRecipes } from '#nutrition/parts';
import { NutritionGroceryListEmpty160 } from '#nutrition/pictures';
import { useAsyncLoader } from '#platform/loading';
import type { FilterParam } from '#programs/base';
import { getString } from '#shopping-list/strings';
import { PageMessage } from '#ui/pages';

const GROCERY_LIST_EMPTY_VIEW_TEST_ID = 'grocery-list-empty-view';

function browse(filters: readonly FilterParam[]) {
  logNutritionAnalyticsEvent('grocery_list_browse_recipes_clicked');
  logNutritionStandardizedEvent(groceryListBrowseRecipesTapEvent);
  discoverRecipes(filters);
}

/** What an empty list shows, under the link that adds an item. */
export function GroceryListEmptyView() {
  // While this is undefined, `action` is undefined too and the message has no button. An empty
  // array is truthy, so a person with no filters still gets the button, and `browse` passes on an
  // empty list.
  const { value: filters } = useAsyncLoader(getStoredPreferencesAsFilterParams);

  return (
    <PageMessage
      testID={GROCERY_LIST_EMPTY_VIEW_TEST_ID}
      picture={NutritionGroceryListEmpty160}
      title={getString('shopping_list_empty_view_title')}
      text={getString('shopping_list_empty_view_message')}
      // Without the person's filters, the recipes could be some that they can't eat.
      action={filters && { title: getString('browse_recipes'), onPress: () => browse(filters) }}
    />
  );
}
