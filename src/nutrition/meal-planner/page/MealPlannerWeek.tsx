import { DateTime } from 'luxon';
import { type ReactNode, useEffect } from 'react';

import { nutritionDomainMetricsRecorder as metrics } from '#nutrition/base';
import { useClock } from '#programs/base';

import { FirstRun } from '../first-run/FirstRun';
import { MealPlannerContext } from '../MealPlannerContext';
import { MenuListContainer } from '../menu/MenuListContainer';
import { PreferencesSection } from '../preferences/PreferencesSection';
import { MealPlannerNavBar } from './MealPlannerNavBar';
import { RecipesForDiet, WeekInFigures } from './sections';
import { getUpNext } from './up-next/getUpNext';
import { UpNextCarousel } from './up-next/UpNextCarousel';
import type { WeekPlan } from './week/createWeekPlan';
import { getMenuSections } from './week/getMenuSections';
import { KnownPlan } from './week/KnownPlan';
import { NoPlanYet } from './week/NoPlanYet';
import { useMealPlannerValue } from './week/useMealPlannerValue';
import { useWeekPlan } from './week/useWeekPlan';

const PAGE_LOAD = 'NutritionMealPlannerPageLoad';
const FTUE_PAGE_LOAD = 'NutritionMealPlannerFTUEPageLoad';

/** Measures how long it takes until the page shows its content. */
function useLoadMetric({ diet, meals }: WeekPlan) {
  useEffect(() => {
    const methods = [PAGE_LOAD, FTUE_PAGE_LOAD] as const;
    methods.forEach((method) => metrics.startLatencyTimer(method));
    return () => methods.forEach((method) => metrics.clearLatencyStartEvent(method));
  }, []);

  const isFirstRun = diet && !diet.eatingStyle;
  const isLoaded = isFirstRun || (diet && meals);
  useEffect(() => {
    if (!isLoaded) return;
    metrics.stopTimerAndRecordForegroundOnlyLatency(isFirstRun ? FTUE_PAGE_LOAD : PAGE_LOAD);
    metrics.clearLatencyStartEvent(isFirstRun ? PAGE_LOAD : FTUE_PAGE_LOAD);
  }, [isLoaded, isFirstRun]);
}

interface MealPlannerWeekProps {
  monday: DateTime;
  today: DateTime;
  isInCurrentWeek: boolean;
  /** The button that leads to the other week. */
  children: ReactNode;
}

/** The planner for the week that begins on this Monday. Another week needs another key. */
export function MealPlannerWeek({ monday, today, ...props }: MealPlannerWeekProps) {
  const { isInCurrentWeek, children: weekSwitcher } = props;
  const week = useWeekPlan(monday);
  const planner = useMealPlannerValue(week, today.toISODate() ?? '');
  const { plan, reload, tryAgain } = week;
  const { diet, meals, planningError } = plan;
  useLoadMetric(plan);
  const now = useClock((time) => [DateTime.fromMillis(time).endOf('hour').toMillis() + 1]);

  const noPlanYet = <NoPlanYet plan={plan} onTryAgain={tryAgain} />;
  if (!diet) return noPlanYet;

  const range = { startTime: monday, endTime: monday.endOf('week') };
  const menuSectionList = getMenuSections(monday, today, planner.mealPlanComponents);
  const menu = (
    <MenuListContainer
      {...{ menuSectionList, ...range }}
      filterParams={diet.filterParams}
      allergies={diet.allergies}
      ftueDate={plan.ftueDate}
      testID="menu"
    />
  );

  if (!diet.eatingStyle) {
    return (
      <MealPlannerContext value={planner}>
        <FirstRun reloadMealPlannerPage={reload} />
        {/* Meals may have been planned from a recipe's page, before the first menu. */}
        {planner.mealPlanComponents.length > 0 && menu}
      </MealPlannerContext>
    );
  }

  const isBeingMade = plan.isPlanning && meals?.length === 0;
  return (
    <MealPlannerContext value={planner}>
      <MealPlannerNavBar {...{ isInCurrentWeek, ...range }} testID="meal-planner-nav-bar" />
      {weekSwitcher}
      {!meals || isBeingMade ? (
        noPlanYet
      ) : (
        <KnownPlan week={week}>
          {isInCurrentWeek && (
            <UpNextCarousel
              carouselCardProps={getUpNext(
                menuSectionList,
                DateTime.fromMillis(now),
                plan.imageSrcMap,
                diet.filterParams,
              )}
              testID="up-next"
            />
          )}
          {menu}
          <WeekInFigures {...{ meals, diet }} ratio={plan.ratio} />
          <RecipesForDiet diet={diet} />
          <PreferencesSection reloadMealPlannerPage={reload} isMenuOld={!!planningError} />
        </KnownPlan>
      )}
    </MealPlannerContext>
  );
}
