import type { PreferenceType } from '#nutrition/client';
import {
  IconActivity,
  IconDislikeCoreDark,
  IconGroceryCart,
  IconLikeCoreDark,
  IconMealsCoreDark,
  IconNutritionApple,
  IconRestrictionsCoreDark,
} from '#nutrition/pictures';
import { getString, type NutritionStringKey } from '#nutrition/strings';
import type { Picture } from '#ui/icons';

import { ALL, getConfigurationForPreference } from './configuration';

export interface UpdatePreferenceButtonDetails {
  name: string;
  icon: Picture;
  /** The chosen options, as a text. */
  description?: string;
}

type TextName<Key> = Key extends `change_preferences_confirmation_title_${infer Name}`
  ? Name
  : never;

const LOOKS: Readonly<
  Record<PreferenceType, readonly [NutritionStringKey, Picture, TextName<NutritionStringKey>]>
> = {
  ShoppingDay: ['grocery_shopping_day', IconGroceryCart, 'shopping_day'],
  MealTypes: ['meals_on_menu', IconMealsCoreDark, 'meal_types'],
  DietaryConsiderations: [
    'allergies_and_restrictions',
    IconRestrictionsCoreDark,
    'dietary_considerations',
  ],
  DislikedIngredients: ['ingredients_to_avoid', IconDislikeCoreDark, 'disliked_ingredients'],
  FavoriteIngredients: ['favorite_ingredients', IconActivity, 'favorite_ingredients'],
  PreferredCuisines: ['preferred_cuisines', IconLikeCoreDark, 'preferred_cuisines'],
  EatingStyle: ['eating_style', IconNutritionApple, 'eating_style'],
};

function describeSelection(key: PreferenceType, selection: readonly string[]): string | undefined {
  if (key === 'PreferredCuisines' && selection.includes(ALL)) {
    return getString('nutrition_preferences_all_cuisines');
  }
  const { options } = getConfigurationForPreference(key);
  // Unknown options are left out, with their commas.
  const names = selection.flatMap((chosen) => options.find(({ id }) => id === chosen)?.text ?? []);
  return names.join(', ') || undefined;
}

/** The name of a preference and its present value, as texts. */
export function getUpdatePreferenceButtonDetails(
  key: PreferenceType,
  selection: readonly string[] = [],
): UpdatePreferenceButtonDetails {
  const [name, icon] = LOOKS[key];
  return { name: getString(name), icon, description: describeSelection(key, selection) };
}

/** The title of the sheet that asks before a preference is changed. */
export const getPreferenceUpdateConfirmationTitle = (key: PreferenceType): string =>
  getString(`change_preferences_confirmation_title_${LOOKS[key][2]}`);
