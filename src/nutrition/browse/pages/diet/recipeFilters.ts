import { EatingStyle } from '#nutrition/base';
import { retrieveStoredPreferencesAndAllergens } from '#nutrition/client';
import type { FilterParam } from '#programs/base';

/** How the person eats, as filters of the catalog. */
export interface Diet {
  /** Their eating style, and what they can't eat. */
  preferences: readonly FilterParam[];
  /** Only what they can't eat. */
  allergies: readonly FilterParam[];
}

/** Rejects when nobody can tell: no recipes are shown then. */
export async function readDiet(): Promise<Diet> {
  const [preferences, allergies] = await retrieveStoredPreferencesAndAllergens();
  return { preferences, allergies };
}

export const findEatingStyle = (filters: readonly FilterParam[]): EatingStyle | undefined =>
  Object.values(EatingStyle).find((style) =>
    filters.some(({ type, value }) => type === 'EATING_STYLE' && value === style),
  );

/** Each filter once, in their order. */
export const joinFilters = (...lists: readonly (readonly FilterParam[])[]): FilterParam[] => [
  ...new Map(lists.flat().map((filter) => [`${filter.type}=${filter.value}`, filter])).values(),
];

/** With all that the person can't eat, and their eating style unless another one is asked for. */
export const fitToDiet = (filters: readonly FilterParam[], { preferences, allergies }: Diet) =>
  joinFilters(filters, findEatingStyle(filters) ? allergies : preferences);
