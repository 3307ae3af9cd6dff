import type { DateTime } from 'luxon';

import type { MealComponentView } from '#nutrition/client';
import type { FilterParam } from '#programs/base';

/** One day of the shown week. */
export interface MenuSection {
  date: DateTime;
  /** Empty for a day without meals. */
  data: readonly MealComponentView[];
}

interface MenuListContainerProps {
  /** All days of the week, in their order. */
  menuSectionList: readonly MenuSection[];
  /** The first and the last instant of the week. */
  startTime: DateTime;
  endTime: DateTime;
  filterParams: readonly FilterParam[];
  allergies: readonly FilterParam[];
  /** The first day that was ever planned for the person. */
  ftueDate?: DateTime;
  testID: string;
}

/** Not built yet: the week's meals day by day. What can be done with them is in `useMealPlanner`. */
export function MenuListContainer(_props: MenuListContainerProps) {
  return null;
}
