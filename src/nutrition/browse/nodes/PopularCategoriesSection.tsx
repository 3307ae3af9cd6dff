/*
 * Shows a fixed set of categories in three columns and chooses where a press leads by whether a
 * day is being planned. With a day, the press goes straight to the recipe list with the category's
 * filters and that day. Without one, the press first reads the person's diet, fits the filters to
 * it and hands them to discoverRecipes.
 */
import type { DateTime } from 'luxon';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { StyleSheet } from 'react-native';

import { navigate } from '#core/navigation';
import { NUTRITION_ERROR_LOG_TAG } from '#nutrition/base';
import { discoverRecipes } from '#nutrition/parts';
import { getPictureUrl, type PictureFile } from '#nutrition/pictures';
import { getString, type NutritionStringKey } from '#nutrition/strings';
import { describeError, Log } from '#platform/utilities';
import type { FilterParam } from '#programs/base';
import { describeFailure } from '#ui/strings';
import { toastApi } from '#ui/toasts';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

import { fitToDiet, readDiet } from '../pages/diet/recipeFilters';
import type { BrowseNode } from './BrowseNode';
import { BrowseNodesSection } from './BrowseNodesSection';

/**
 * Opens the recipes of a category that the person can eat. If the diet can't be read, it shows
 * none.
 */
async function browse(filters: readonly FilterParam[]) {
  // Reading the diet on each press, not on render, makes a changed preference count from the next
  // press on. The await is inside the try, so a failed read jumps to the catch before
  // discoverRecipes is called.
  try {
    discoverRecipes(fitToDiet(filters, await readDiet()));
  } catch (error) {
    Log.error(NUTRITION_ERROR_LOG_TAG, `No preferences to browse with: ${describeError(error)}`);
    toastApi.showToast({
      toastType: 'error',
      toastCategory: 'nutrition',
      toastID: 'popular-category-failed',
      text: describeFailure(error),
      error,
    });
  }
}

/**
 * Several values become several filters of one type: 'TOTAL_TIME' with 'TEN' and 'FIFTEEN' gives
 * two filters, one for each value.
 */
const createCategory = (
  key: NutritionStringKey,
  picture: PictureFile,
  type: string,
  ...values: string[]
) => ({
  name: getString(key),
  imageUrl: getPictureUrl(picture),
  filters: values.map((value) => ({ type, value })),
});

/**
 * Built once, when the module loads, so getString and getPictureUrl must work by then. The names
 * aren't looked up again on later renders.
 */
const popularCategories = [
  createCategory('popular_category_breakfast', 'bqdaazzjdp.svg', 'MEAL_TYPE', 'BREAKFAST'),
  createCategory('popular_category_lunch', 'wiypepkkxz.svg', 'MEAL_TYPE', 'LUNCH'),
  createCategory('popular_category_dinner', 'lpfvizqumo.svg', 'MEAL_TYPE', 'DINNER'),
  createCategory('popular_category_snack', 'svqtcaasvb.svg', 'MEAL_TYPE', 'SNACK'),
  createCategory('popular_category_vegetarian', 'mgqivgeyec.svg', 'EATING_STYLE', 'VEGETARIAN'),
  createCategory(
    'popular_category_quick_and_easy',
    'bvutvzoede.svg',
    'TOTAL_TIME',
    'TEN',
    'FIFTEEN',
  ),
];

/** The popular categories. The page of a day's recipes applies the person's diet itself. */
const getNodes = (preselectedDate?: DateTime): BrowseNode[] =>
  popularCategories.map(({ filters, ...node }) => ({
    ...node,
    // The filters stay in this closure and aren't spread into the node. The promise of browse can
    // be dropped with void, because browse catches a failed read itself.
    onButtonPress: () =>
      preselectedDate
        ? navigate('NutritionRecipesBrowsePage', {
            preferenceFilters: filters,
            subtitle: node.name,
            preselectedDate,
          })
        : void browse(filters),
  }));

/**
 * Offers no fold props, so BrowseNodesSection shows a plain heading and the categories stay
 * unfolded.
 */
interface PopularCategoriesSectionProps {
  /** The page that shows the section, for analytics. */
  ingressPageId: string;
  /** The day that is being planned. */
  preselectedDate?: DateTime;
  containerStyleOverride?: StyleProp<ViewStyle>;
  /**
   * Replaces the default title style as a whole and isn't merged with it.
   */
  titleStyleOverride?: StyleProp<TextStyle>;
}

/** Six popular categories that lead into the search through all recipes. */
export const PopularCategoriesSection = ({
  preselectedDate,
  titleStyleOverride = styles.title,
  ...props
}: PopularCategoriesSectionProps) => (
  <BrowseNodesSection
    {...props}
    title={getString('popular_categories')}
    titleStyleOverride={titleStyleOverride}
    numberOfColumns={3}
    listData={getNodes(preselectedDate)}
  />
);

/**
 * The default parameter above can use this later constant, because it is evaluated on render,
 * after the module has loaded.
 */
const styles = StyleSheet.create({
  title: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.brand700 },
});
