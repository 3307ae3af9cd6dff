import { EatingStyle } from '#nutrition/base';
import { retrieveStoredPreferencesAndAllergens } from '#nutrition/client';
import type { FilterParam } from '#programs/base';

/** A person's diet as filters of the catalog. */
export interface Diet {
  /** The person's eating style, and what they can't eat. */
  preferences: readonly FilterParam[];
  /** The filters for what the person can't eat, without their eating style. */
  allergies: readonly FilterParam[];
}

/** Reads the person's diet. Rejects if that isn't possible: no recipes are shown then. */
export async function readDiet(): Promise<Diet> {
  const [preferences, allergies] = await retrieveStoredPreferencesAndAllergens();
  return { preferences, allergies };
}

export const findEatingStyle = (filters: readonly FilterParam[]): EatingStyle | undefined =>
  Object.values(EatingStyle).find((style) =>
    filters.some(({ type, value }) => type === 'EATING_STYLE' && value === style),
  );

/** Joins filters, in their order and without repeats. */
export const joinFilters = (...lists: readonly (readonly FilterParam[])[]): FilterParam[] => [
  ...new Map(lists.flat().map((filter) => [`${filter.type}=${filter.value}`, filter])).values(),
];

/**
 * Adds the person's diet to filters: all that they can't eat, and their eating style unless the
 * filters have another one.
 */
export const fitToDiet = (filters: readonly FilterParam[], { preferences, allergies }: Diet) =>
  joinFilters(filters, findEatingStyle(filters) ? allergies : preferences);
