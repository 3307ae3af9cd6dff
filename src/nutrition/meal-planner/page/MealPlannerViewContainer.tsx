import type { DateTime } from 'luxon';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';
import { WeekSwitcher } from '#nutrition/planning';
import { getString } from '#nutrition/strings';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { MealPlannerWeek } from './MealPlannerWeek';

/** The menu of this week, with a button for that of the next. */
export function MealPlannerViewContainer() {
  const today = useMidnightRolloverLocalDateRefresh();
  const [chosenWeek, setChosenWeek] = useState<DateTime>();
  const thisWeek = today.startOf('week');
  const nextWeek = thisWeek.plus({ weeks: 1 });
  // The next week becomes this one on its Monday.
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
          style={styles.weekSwitcher}
        >
          <RivuzeText aria-live="polite" style={styles.week}>
            {getString(isNextWeek ? 'meal_planner_next_week' : 'meal_planner_this_week')}
          </RivuzeText>
        </WeekSwitcher>
      </MealPlannerWeek>
    </RivuzeNavigationScrollingChildPage>
  );
}

const styles = StyleSheet.create({
  weekSwitcher: {
    paddingHorizontal: rivuzeSpacing.small,
    backgroundColor: rivuzeColorsV2.brand000,
  },
  week: { ...rivuzeFontsV2.h5, color: rivuzeColorsV2.brandText },
});
