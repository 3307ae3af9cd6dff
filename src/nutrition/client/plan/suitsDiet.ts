import type { FilterParam } from '#programs/base';

import type { MealComponentView } from '../records';

/**
 * Whether the meal is for somebody who eats like this. Of one without tags nobody knows, so it isn't.
 * The classic style leaves nothing out.
 */
export const suitsDiet = (
  { consumable }: MealComponentView,
  diet: readonly FilterParam[],
): boolean => diet.every(({ value }) => value === 'CLASSIC' || consumable?.tags?.includes(value));
