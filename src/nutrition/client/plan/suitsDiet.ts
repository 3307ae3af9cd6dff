import type { FilterParam } from '#programs/base';

import type { MealComponentView } from '../records';

/**
 * Whether the meal suits a person with this diet. Without tags nobody knows, so it doesn't. The
 * classic style excludes nothing.
 */
export const suitsDiet = (
  { consumable }: MealComponentView,
  diet: readonly FilterParam[],
): boolean => diet.every(({ value }) => value === 'CLASSIC' || consumable?.tags?.includes(value));
