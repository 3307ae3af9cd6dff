/*
 * Turns tables of name keys, filter values and pictures into categories that open the recipe list
 * with one filter each. createNodes binds a filter type to its rows and returns a getter, which
 * builds new nodes on each call and captures the planned day in their press handlers. The getters
 * share one signature, so a section can call them alike, but just getMainIngredients uses the
 * diet: it filters and reorders its rows before it passes them to createNodes.
 */
import type { DateTime } from 'luxon';

import { navigate } from '#core/navigation';
import { getPictureUrl, type PictureFile } from '#nutrition/pictures';
import { getString, type NutritionStringKey } from '#nutrition/strings';
import type { FilterParam } from '#programs/base';

import type { BrowseNode } from './BrowseNode';
import { fitsDiet } from './fitsDiet';

/**
 * Takes the prefix off the string keys: 'browse_node_salads' gives 'salads', and a key without the
 * prefix becomes never and drops out. A row whose name has no string therefore doesn't compile.
 */
type NodeName<Key> = Key extends `browse_node_${infer Name}` ? Name : never;

/**
 * The name and the filter value are separate because they can differ, as in 'lamb' and
 * 'GAME_AND_LAMB'. The value is a plain string, so the compiler doesn't catch a typo in it.
 */
type Row = readonly [
  name: NodeName<NutritionStringKey>,
  filterValue: string,
  picture?: PictureFile,
];

/**
 * Gets the categories for the day that is being planned, if any, and for a person with this diet.
 */
type GetNodes = (preselectedDate?: DateTime, diet?: readonly FilterParam[]) => BrowseNode[];

/**
 * The tables are bound when the module loads, but names and picture addresses are looked up when
 * the getter is called.
 */
const createNodes =
  (type: string, rows: readonly Row[]): GetNodes =>
  (preselectedDate) =>
    rows.map(([key, value, picture]) => {
      const name = getString(`browse_node_${key}`);
      return {
        name,
        imageUrl: picture && getPictureUrl(picture),
        // The row for 'salads' under 'COURSE_TYPE' opens the list with the single filter { type:
        // 'COURSE_TYPE', value: 'SALAD' }, and its name becomes the subtitle.
        onButtonPress: () =>
          navigate('NutritionRecipesBrowsePage', {
            preferenceFilters: [{ type, value }],
            subtitle: name,
            preselectedDate,
          }),
      };
    });

export const getMealTypes = createNodes('MEAL_TYPE', [
  ['breakfast', 'BREAKFAST', 'bqdaazzjdp.svg'],
  ['lunch', 'LUNCH', 'wiypepkkxz.svg'],
  ['dinner', 'DINNER', 'lpfvizqumo.svg'],
  ['snack', 'SNACK', 'mgqivgeyec.svg'],
]);

/**
 * One picture shared by the course types.
 */
const COURSE = 'fpgzpmkljw.png';

export const getCourseTypes = createNodes('COURSE_TYPE', [
  ['beverages', 'BEVERAGES', COURSE],
  ['dessert', 'DESSERT', COURSE],
  ['main_course', 'MAIN_COURSE', COURSE],
  ['salads', 'SALAD', COURSE],
  ['sauces', 'SAUCES', COURSE],
  ['side', 'SIDE_DISH', COURSE],
  ['soups', 'SOUP', COURSE],
]);

/**
 * One plain list in the order of the filter values, since getMainIngredients forms the columns
 * itself. The values must match those in fitsDiet: an ingredient that no exclusion there names is
 * kept for any diet.
 */
const mainIngredients: readonly Row[] = [
  ['beans', 'BEANS_AND_LEGUMES'],
  ['beef', 'BEEF'],
  ['cheese', 'CHEESE'],
  ['chicken', 'CHICKEN'],
  ['eggs', 'EGGS'],
  ['fish', 'FISH'],
  ['fruit', 'FRUIT'],
  ['lamb', 'GAME_AND_LAMB'],
  ['greens', 'LEAFY_GREENS'],
  ['dairy', 'MILK_AND_DAIRY'],
  ['nuts', 'NUTS_AND_SEEDS'],
  ['pasta', 'PASTA'],
  ['pork', 'PORK'],
  ['potato', 'POTATO'],
  ['rice', 'RICE_AND_GRAINS'],
  ['shellfish', 'SHELLFISH'],
  ['squash', 'SQUASH'],
  ['tofu', 'TOFU'],
  ['tomatoes', 'TOMATO'],
  ['turkey', 'TURKEY'],
];

/** The main ingredients that the person can eat, in two columns. */
export const getMainIngredients: GetNodes = (preselectedDate, diet = []) => {
  // Filtering has to come before the split, or the excluded ingredients would leave the columns
  // uneven.
  const rows = mainIngredients.filter(([, ingredient]) => fitsDiet(ingredient, diet));
  // Rounding up gives the left column the odd one: for nine rows, middle is 5, so row 0 stands
  // beside row 5 and row 3 beside row 8. Row 4 would need row 9, which doesn't exist, and stands
  // alone.
  const middle = Math.ceil(rows.length / 2);
  const inColumns = rows.slice(0, middle).flatMap((row, index) => {
    const beside = rows[middle + index];
    return beside ? [row, beside] : [row];
  });
  return createNodes('MAIN_INGREDIENT', inColumns)(preselectedDate);
};

// Lists with two columns run row by row, each column in the order of its names.

export const getAllergens = createNodes('ALLERGENS', [
  ['dairy_free', 'DAIRY_FREE'],
  ['nut_free', 'NUT_FREE'],
  ['egg_free', 'EGG_FREE'],
  ['red_meat_free', 'EXCLUDES_RED_MEAT'],
  ['fish_free', 'FISH_FREE'],
  ['shellfish_free', 'SHELLFISH_FREE'],
  ['gluten_free', 'GLUTEN_FREE'],
  ['sugar_conscious', 'SUGAR_CONSCIOUS'],
  ['high_fiber', 'HIGH_FIBER'],
  ['vegan', 'VEGAN'],
  ['low_fat', 'LOW_FAT'],
  ['vegetarian', 'VEGETARIAN'],
  ['low_sodium', 'LOW_SODIUM'],
]);

/**
 * The left column runs from 'african' to 'japanese' and the right one from 'korean' to 'thai'.
 * Adding a cuisine shifts the pairs after it, so the two columns must be interleaved anew.
 */
export const getCuisines = createNodes('CUISINE', [
  ['african', 'AFRICAN'],
  ['korean', 'KOREAN'],
  ['american', 'AMERICAN'],
  ['mediterranean', 'MEDITERRANEAN'],
  ['cajun_creole', 'CAJUN_CREOLE'],
  ['mexican', 'MEXICAN'],
  ['caribbean', 'CARIBBEAN'],
  ['middle_eastern', 'MIDDLE_EASTERN'],
  ['chinese', 'CHINESE'],
  ['nordic', 'NORDIC'],
  ['french', 'FRENCH'],
  ['south_american', 'SOUTH_AMERICAN'],
  ['indian', 'INDIAN'],
  ['spanish', 'SPANISH'],
  ['italian', 'ITALIAN'],
  ['thai', 'THAI'],
  ['japanese', 'JAPANESE'],
]);

/**
 * Runs from short to long, read across the rows.
 */
export const getTotalTimes = createNodes('TOTAL_TIME', [
  ['five', 'FIVE'],
  ['ten', 'TEN'],
  ['fifteen', 'FIFTEEN'],
  ['twenty', 'TWENTY'],
  ['twenty_five', 'TWENTY_FIVE'],
  ['thirty', 'THIRTY'],
  ['forty_five', 'FORTY_FIVE'],
  ['one_hour', 'ONE_HOUR'],
  ['greater_than_one_hour', 'GREATER_THAN_ONE_HOUR'],
]);

/** The companies that provide recipes. */
export const getBrands = createNodes('PARTNER', [
  ['fit_men_cook', 'FIT_MEN_COOK'],
  ['healthy_mood_sf', 'HEALTHY_MOOD_SF'],
  ['kaleva_in_the_kitchen', 'KALEVA_IN_THE_KITCHEN'],
  ['lifesum', 'LIFE_SUM'],
  ['pinch_of_yum', 'PINCH_OF_YUM'],
  ['verdane_market_market', 'VERDANE_MARKET'],
  ['weight_watchers', 'WEIGHT_WATCHERS'],
]);
