import { DateTime } from 'luxon';
import { useState } from 'react';

import { RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { FirstRun } from '../first-run/FirstRun';
import { MacroNutrientGuidance } from '../guidance/MacroNutrientGuidance';
import { WeeklyFoodMetrics } from '../guidance/WeeklyFoodMetrics';
import { MenuListContainer } from '../menu/MenuListContainer';
import { PreferencesSection } from '../preferences/PreferencesSection';
import { MealPlannerNavBar } from './MealPlannerNavBar';
import { UpNextCarousel } from './UpNextCarousel';

const NO_RATIO = { carbRatio: 0, proteinRatio: 0, fatRatio: 0 };

/** Not built yet: a place for each section, and no plan. */
export function MealPlannerViewContainer() {
  const [now] = useState(() => DateTime.now());
  const week = { startTime: now.startOf('week'), endTime: now.endOf('week') };
  const reload = async () => {};
  return (
    <RivuzeNavigationScrollingChildPage title="Nutrition">
      <MealPlannerNavBar isInCurrentWeek {...week} testID="meal-planner-nav-bar" />
      <FirstRun reloadMealPlannerPage={reload} />
      <UpNextCarousel carouselCardProps={[]} testID="up-next" />
      <MenuListContainer
        menuSectionList={[]}
        {...week}
        filterParams={[]}
        allergies={[]}
        testID="menu"
      />
      <MacroNutrientGuidance actual={NO_RATIO} target={NO_RATIO} testID="guidance" />
      <WeeklyFoodMetrics title="" description="" footnote="" weeklyMetrics={[]} />
      <PreferencesSection reloadMealPlannerPage={reload} />
    </RivuzeNavigationScrollingChildPage>
  );
}
