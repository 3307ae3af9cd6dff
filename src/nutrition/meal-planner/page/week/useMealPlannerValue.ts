import { useEffect, useMemo } from 'react';

import {
  logNutritionStandardizedEventWithMetrics,
  mealPlannerMenuAndAdherenceLengthImpressionEvent,
} from '#nutrition/base';
import type { MealComponentView } from '#nutrition/client';
import { readListAhead } from '#shopping-list';

import type { MealPlannerContextValue } from '../../MealPlannerContext';
import { addAllToShoppingList, addMealToShoppingList } from './addToShoppingList';
import { deleteMeal } from './deleteMeal';
import { isEaten } from './planSummary';
import type { useWeekPlan } from './useWeekPlan';

const logLengths = (meals: readonly MealComponentView[]) =>
  logNutritionStandardizedEventWithMetrics(mealPlannerMenuAndAdherenceLengthImpressionEvent, {
    mealPlannerLength: meals.length,
    adheredComponentsLength: meals.filter(isEaten).length,
  });

/** Whether a meal is still to be eaten. One without a day counts as today's. */
const isStillToCome = (meal: MealComponentView, today: string) =>
  !isEaten(meal) && (!meal.canonicalDate || meal.canonicalDate >= today);

const NO_MEALS: readonly MealComponentView[] = [];

/** The context value for the planner's sections. */
export function useMealPlannerValue(
  { plan, removeMeal, tickMeal }: ReturnType<typeof useWeekPlan>,
  /** The present day in the form of the meals' days, such as "2026-12-31". */
  today: string,
): MealPlannerContextValue {
  const { meals = NO_MEALS, imageSrcMap } = plan;
  const hasMeals = meals.length > 0;
  useEffect(() => {
    if (hasMeals) readListAhead();
  }, [hasMeals]);

  return useMemo(() => {
    const find = (id: string) => meals.find(({ mealComponentId }) => mealComponentId === id);
    const adheredComponents = meals.filter(isEaten);
    const mealsToCome = meals.filter((meal) => isStillToCome(meal, today));

    return {
      mealPlanComponents: meals,
      imageSrcMap,
      adheredComponents,
      onDeleteMealComponent: (meal) =>
        deleteMeal({
          meal,
          wasEaten: adheredComponents.some((one) => one.mealComponentId === meal.mealComponentId),
          pageId: 'MealPlannerPage',
          onDeleted: () => logLengths(removeMeal(meal.mealComponentId)),
        }),
      onAdherenceTriggered(mealComponentId, hasEaten) {
        if (find(mealComponentId)) logLengths(tickMeal(mealComponentId, hasEaten));
      },
      onAddToShoppingList: (mealComponentId) => addMealToShoppingList(find(mealComponentId)),
      onAddAllToGroceryList:
        mealsToCome.length > 0 ? () => addAllToShoppingList(mealsToCome) : undefined,
    };
  }, [meals, imageSrcMap, removeMeal, tickMeal, today]);
}
