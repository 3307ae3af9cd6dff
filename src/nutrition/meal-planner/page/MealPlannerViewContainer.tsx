import type { DateTime } from 'luxon';
import { useState } from 'react';

import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
import { getString } from '#nutrition/strings';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { MealPlannerWeek } from './MealPlannerWeek';
import { WeekSwitcher } from './WeekSwitcher';

/** The menu of this week, and one step ahead that of the next. */
export function MealPlannerViewContainer() {
  const today = useMidnightRolloverLocalDateRefresh();
  const [chosenWeek, setChosenWeek] = useState<DateTime>();
  const thisWeek = today.startOf('week');
  const nextWeek = thisWeek.plus({ weeks: 1 });
  // A week that was the next one is this one from its Monday on.
  const isNextWeek = chosenWeek?.hasSame(nextWeek, 'day') ?? false;
  const monday = isNextWeek ? nextWeek : thisWeek;

  return (
    <RivuzeNavigationScrollingChildPage
      title={getString('meal_planner_page_title')}
      shouldRenderSyncSpinner={false}
    >
      <MealPlannerWeek
        key={monday.toISODate()}
        {...{ monday, today }}
        isInCurrentWeek={!isNextWeek}
      >
        <WeekSwitcher
          isNextWeek={isNextWeek}
          onChange={(wantsNext) => setChosenWeek(wantsNext ? nextWeek : thisWeek)}
        />
      </MealPlannerWeek>
    </RivuzeNavigationScrollingChildPage>
  );
}
