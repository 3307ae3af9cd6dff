import type { MealComponentView } from '#nutrition/client';
import type { FilterParam } from '#programs/base';

/** Whether the meal is for somebody who eats like this. One that nobody knows counts as such. */
export const suitsDiet = (
  { consumable }: MealComponentView,
  diet: readonly FilterParam[],
): boolean => {
  const tags = consumable?.tags;
  return !tags || diet.every(({ value }) => tags.includes(value));
};
