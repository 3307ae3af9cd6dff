import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  groceryListBrowseRecipesTapEvent,
  logNutritionAnalyticsEvent,
  logNutritionStandardizedEvent,
  NUTRITION_ERROR_LOG_TAG,
} from '#nutrition/base';
import { getStoredPreferencesAsFilterParams } from '#nutrition/client';
import { BrowseRecipesLink, VerticalSpacer } from '#nutrition/parts';
import { NutritionGroceryListEmpty160 } from '#nutrition/pictures';
import { describeError, Log } from '#platform/utilities';
import type { FilterParam } from '#programs/base';
import { getString } from '#shopping-list/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

const GROCERY_LIST_EMPTY_VIEW_TEST_ID = 'grocery-list-empty-view';

function logBrowsing() {
  logNutritionAnalyticsEvent('grocery_list_browse_recipes_clicked');
  logNutritionStandardizedEvent(groceryListBrowseRecipesTapEvent);
}

/** None until they are known. */
function useStoredPreferences(): readonly FilterParam[] | undefined {
  const [filters, setFilters] = useState<readonly FilterParam[]>();

  useEffect(() => {
    getStoredPreferencesAsFilterParams().then(setFilters, (error: unknown) =>
      Log.error(NUTRITION_ERROR_LOG_TAG, `No recipe filters: ${describeError(error)}`),
    );
  }, []);

  return filters;
}

/** Stands under the link that adds an item. */
export function GroceryListEmptyView() {
  const filters = useStoredPreferences();

  return (
    <View testID={GROCERY_LIST_EMPTY_VIEW_TEST_ID} style={styles.view}>
      <NutritionGroceryListEmpty160 />
      <VerticalSpacer height={rivuzeSpacing.large} />
      <RivuzeText style={styles.text}>{getString('shopping_list_empty_view_message')}</RivuzeText>
      <VerticalSpacer height={rivuzeSpacing.base} />
      {/* Without them, it would offer what the person can't eat. */}
      {filters && (
        <BrowseRecipesLink
          name={getString('browse_recipes')}
          shouldGoToDiscover
          filterParams={filters}
          logAnalytics={logBrowsing}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  view: {
    alignItems: 'center',
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingVertical: rivuzeSpacing.large,
  },
  text: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800, textAlign: 'center' },
});
