import type { DateTime } from 'luxon';

import type { MealComponentView } from '#nutrition/client';
import { range } from '#platform/utilities';

import type { MenuSection } from '../../menu/MenuListContainer';

/** The week's seven days with their meals. A meal without a day in this week counts as today's. */
export function getMenuSections(
  monday: DateTime,
  today: DateTime,
  meals: readonly MealComponentView[],
): MenuSection[] {
  const dates = range(0, 7).map((days) => monday.plus({ days }));
  const dateOf = ({ canonicalDate }: MealComponentView) =>
    dates.find((date) => date.toISODate() === canonicalDate) ??
    dates.find((date) => date.hasSame(today, 'day')) ??
    dates[0];
  return dates.map((date) => ({ date, data: meals.filter((meal) => dateOf(meal) === date) }));
}
