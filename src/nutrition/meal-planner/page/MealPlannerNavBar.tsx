import type { DateTime } from 'luxon';

interface MealPlannerNavBarProps {
  isInCurrentWeek: boolean;
  startTime: DateTime;
  endTime: DateTime;
  testID: string;
}

/** Not built yet: the ways to the menu's editor and to the shopping list. */
export function MealPlannerNavBar(_props: MealPlannerNavBarProps) {
  return null;
}
