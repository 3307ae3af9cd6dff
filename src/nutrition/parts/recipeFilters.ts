import { DateTime } from 'luxon';
import { v4 as uuid } from 'uuid';

import { navigate } from '#core/navigation';
import type { FilterParam } from '#programs/base';

export const SESSION_TOKEN_TYPE = 'NutritionSessionToken';

/** With a token of its own, each visit to the recipes begins anew. */
const addSessionTokenFilterParam = (filters: readonly FilterParam[]): FilterParam[] => [
  ...filters,
  { type: SESSION_TOKEN_TYPE, value: uuid() },
];

/** The search through all recipes, for those that match. */
export const discoverRecipes = (filters: readonly FilterParam[] = []): void =>
  navigate('MyLabsBrowsePageWrapper', { recipeFilters: addSessionTokenFilterParam(filters) });

function toDate(day: unknown): DateTime {
  const date = typeof day === 'string' && day ? DateTime.fromISO(day) : DateTime.now();
  return date.isValid ? date : DateTime.now();
}

/** The options of a server's card for a recipe list. The day is a text there, or left out for today. */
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
