import { FavoriteIngredient, FoodToAvoid, MealType } from '#nutrition/base';
import type { PreferenceType } from '#nutrition/client';
import { getString } from '#nutrition/strings';

import { EATING_STYLE_DATA } from '../catalogue/eatingStyles';

export interface PreferenceOption {
  /** The option's id in selections and in the phone's storage. */
  id: string;
  text: string;
}

export interface PreferenceConfiguration {
  /**
   * The question for this preference. The eating style has none, because it's chosen from cards.
   */
  question?: string;
  tip?: string;
  options: readonly PreferenceOption[];
  isSingleChoice: boolean;
}

/** The id for none of the options, in a selection. */
export const NONE = 'NONE';
/** The id for every cuisine, in a selection. */
export const ALL = 'ALL';

function toLowerCase<Text extends string>(text: Text): Lowercase<Text>;
function toLowerCase(text: string) {
  return text.toLowerCase();
}

const CUISINES = [
  'AFRICAN',
  'AMERICAN',
  'CAJUN_CREOLE',
  'CARIBBEAN',
  'CHINESE',
  'FRENCH',
  'INDIAN',
  'ITALIAN',
  'JAPANESE',
  'KOREAN',
  'MEDITERRANEAN',
  'MEXICAN',
  'MIDDLE_EASTERN',
  'NORDIC',
  'SOUTH_AMERICAN',
  'SPANISH',
  'THAI',
] as const;

const RESTRICTIONS = [
  'VEGAN',
  'VEGETARIAN',
  'EXCLUDES_RED_MEAT',
  'NUT_FREE',
  'DAIRY_FREE',
  'SHELLFISH_FREE',
  'FISH_FREE',
  'GLUTEN_FREE',
  'EGG_FREE',
  'SUGAR_CONSCIOUS',
] as const;

const DAYS = [
  'MONDAY',
  'TUESDAY',
  'WEDNESDAY',
  'THURSDAY',
  'FRIDAY',
  'SATURDAY',
  'SUNDAY',
] as const;

export const getMealTypesAsString = (mealType: MealType): string =>
  getString(toLowerCase(mealType));

const toFoodOption = (id: FoodToAvoid | FavoriteIngredient): PreferenceOption => ({
  id,
  text: getString(`food_${toLowerCase(id)}`),
});

const CONFIGURATIONS: Readonly<Record<PreferenceType, PreferenceConfiguration>> = {
  MealTypes: {
    question: getString('preference_question_meal_types'),
    tip: getString('preference_tip_meal_types'),
    options: [
      ...Object.values(MealType).map((id) => ({ id, text: getMealTypesAsString(id) })),
      { id: NONE, text: getString('nutrition_preferences_meal_types_none') },
    ],
    isSingleChoice: false,
  },
  DietaryConsiderations: {
    question: getString('preference_question_dietary_considerations'),
    tip: getString('preference_tip_dietary_considerations'),
    options: [
      { id: NONE, text: getString('nutrition_preferences_none') },
      ...RESTRICTIONS.map((id) => ({
        id,
        text: getString(`dietary_restriction_${toLowerCase(id)}`),
      })),
    ],
    isSingleChoice: false,
  },
  DislikedIngredients: {
    question: getString('preference_question_disliked_ingredients'),
    tip: getString('preference_tip_disliked_ingredients'),
    options: [
      { id: NONE, text: getString('nutrition_preferences_none') },
      ...Object.values(FoodToAvoid).map(toFoodOption),
    ],
    isSingleChoice: false,
  },
  FavoriteIngredients: {
    question: getString('preference_question_favorite_ingredients'),
    options: [
      { id: NONE, text: getString('ingredient_preferences_skip_for_now') },
      ...Object.values(FavoriteIngredient).map(toFoodOption),
    ],
    isSingleChoice: false,
  },
  PreferredCuisines: {
    question: getString('preference_question_preferred_cuisines'),
    options: [
      { id: ALL, text: getString('nutrition_preferences_all_cuisines') },
      ...CUISINES.map((id) => ({ id, text: getString(`browse_node_${toLowerCase(id)}`) })),
    ],
    isSingleChoice: false,
  },
  ShoppingDay: {
    question: getString('preference_question_shopping_day'),
    tip: getString('preference_tip_shopping_day'),
    options: DAYS.map((id) => ({ id, text: getString(toLowerCase(id)) })),
    isSingleChoice: true,
  },
  EatingStyle: {
    options: EATING_STYLE_DATA.map(({ eatingStyle, title }) => ({ id: eatingStyle, text: title })),
    isSingleChoice: true,
  },
};

export const getConfigurationForPreference = (key: PreferenceType): PreferenceConfiguration =>
  CONFIGURATIONS[key];
