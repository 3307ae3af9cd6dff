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

const NO_MEALS: readonly MealComponentView[] = [];

/** What the planner's sections share of this week. */
export function useMealPlannerValue({
  plan,
  removeMeal,
  tickMeal,
}: ReturnType<typeof useWeekPlan>): MealPlannerContextValue {
  const { meals = NO_MEALS, imageSrcMap } = plan;
  const hasMeals = meals.length > 0;
  useEffect(() => {
    if (hasMeals) readListAhead();
  }, [hasMeals]);

  return useMemo(() => {
    const find = (id: string) => meals.find(({ mealComponentId }) => mealComponentId === id);
    const adheredComponents = meals.filter(isEaten);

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
      onAddAllToGroceryList: () => addAllToShoppingList(meals),
    };
  }, [meals, imageSrcMap, removeMeal, tickMeal]);
}
