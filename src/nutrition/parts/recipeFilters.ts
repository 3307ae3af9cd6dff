import { DateTime } from 'luxon';
import { v4 as uuid } from 'uuid';

import { navigate } from '#core/navigation';
import type { FilterParam } from '#programs/base';

export const SESSION_TOKEN_TYPE = 'NutritionSessionToken';

/** Adds a unique token to the filters, so that each visit to the recipes begins anew. */
const addSessionTokenFilterParam = (filters: readonly FilterParam[]): FilterParam[] => [
  ...filters,
  { type: SESSION_TOKEN_TYPE, value: uuid() },
];

/** Opens the search with these filters. */
export const discoverRecipes = (filters: readonly FilterParam[] = []): void =>
  navigate('MyLabsBrowsePageWrapper', { recipeFilters: addSessionTokenFilterParam(filters) });

function toDate(day: unknown): DateTime {
  const date = typeof day === 'string' && day ? DateTime.fromISO(day) : DateTime.now();
  return date.isValid ? date : DateTime.now();
}

/**
 * The navigation options of a server's card for a recipe list. Its day is a text, or missing for
 * today.
 */
export function getBrowsePageNavigateOptions({
  navigateOptions,
}: {
  navigateOptions?: Readonly<Record<string, unknown>>;
}) {
  return (
    navigateOptions && {
      ...navigateOptions,
      preselectedDate: toDate(navigateOptions.preselectedDate),
    }
  );
}
