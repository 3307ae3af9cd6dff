/*
 * Fills the gaps in a person's meal plan for a range of days. It first removes the service's own
 * uneaten meals from today on, then ranks the recipes for each meal type once, and then walks
 * through the days in order. Each new meal is stored before the next is chosen, because the choice
 * depends on how often a recipe is already planned within the range.
 */
import { DateTime } from 'luxon';

import type { Recipe } from '../programCatalog/content/recipes';
import { describeConsumable } from './describeMeals';
import type { Preferences } from './Preferences';
import { recipesFor } from './recipesFor';
import { addMeal, mealsOf, removeMeals } from './store';

const dayAfter = (day: string) => DateTime.fromISO(day).plus({ days: 1 }).toISODate() ?? '';

/** Chooses the recipe that was planned least often for these days. Of several, it's the first. */
function choose(fitting: readonly Recipe[], planned: readonly string[]): Recipe | undefined {
  // With a planned twice and b once, b wins. The sort is stable, so equal counts keep the order of
  // the ranking, and an empty list gives undefined.
  const timesOf = ({ contentId }: Recipe) => planned.filter((id) => id === contentId).length;
  return fitting.toSorted((a, b) => timesOf(a) - timesOf(b))[0];
}

interface Planning {
  startDay: string;
  endDay: string;
  today: string;
  preferences: Preferences;
}

/**
 * Plans meals for these days, in place of those that the service chose before. Meals that stay
 * aren't doubled.
 */
export function planMeals(
  personId: string,
  { startDay, endDay, today, preferences }: Planning,
): void {
  // ISO days sort as text in the order of time, so plain comparison finds the later day. Past days
  // stay as they were.
  const first = startDay > today ? startDay : today;
  // This is a function because the store changes during planning, and each call must see the meals
  // added so far.
  const mealsThen = () => mealsOf(personId).filter(({ day }) => day >= startDay && day <= endDay);
  removeMeals(
    mealsThen()
      .filter((meal) => meal.day >= first && meal.chosenBy === 'SERVICE')
      .filter(({ adherence }) => !adherence?.markedAsEaten)
      .map(({ id }) => id),
  );

  const { weekNumber } = DateTime.fromISO(first);
  const fitting = (preferences.MealTypes ?? []).map(
    (mealType) => [mealType, recipesFor(mealType, preferences, weekNumber)] as const,
  );
  for (let day = first; day <= endDay; day = dayAfter(day)) {
    for (const [mealType, some] of fitting) {
      const planned = mealsThen();
      // What is left here was chosen by the person, already eaten, or just added.
      if (planned.some((meal) => meal.day === day && meal.mealType === mealType)) continue;
      const ids = planned.map(({ consumable }) => consumable.id);
      const recipe = choose(some, ids);
      if (!recipe) continue;
      const consumable = describeConsumable(recipe);
      addMeal({ personId, day, mealType, servingCount: 1, consumable, chosenBy: 'SERVICE' });
    }
  }
}
