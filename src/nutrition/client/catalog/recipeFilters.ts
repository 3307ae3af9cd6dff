import type { FilterParam } from '#programs/base';

import { nutritionPreferencesClient } from '../preferences/nutritionPreferencesClient';

const { getNutritionEatingPreferences } = nutritionPreferencesClient;

export const getRecipeFilters = (filter?: FilterParam): FilterParam[] => (filter ? [filter] : []);

/** Filters for what the current person can't eat. */
export async function getAllergensAsFilterParams(): Promise<FilterParam[]> {
  const { DietaryConsiderations = [] } = await getNutritionEatingPreferences();
  return DietaryConsiderations.map((value) => ({ type: 'ALLERGENS', value }));
}

/** Filters for the current person's eating style, and for what they can't eat. */
export async function getStoredPreferencesAsFilterParams(): Promise<FilterParam[]> {
  const { EatingStyle } = await getNutritionEatingPreferences();
  const allergens = await getAllergensAsFilterParams();
  return EatingStyle ? [{ type: 'EATING_STYLE', value: EatingStyle }, ...allergens] : allergens;
}

export const retrieveStoredPreferencesAndAllergens = (): Promise<
  [preferences: FilterParam[], allergens: FilterParam[]]
> => Promise.all([getStoredPreferencesAsFilterParams(), getAllergensAsFilterParams()]);
