import { createContext, useContext } from 'react';

import type { MealComponentAttributes, MealComponentView } from '#nutrition/client';

/** The shown week, and what can be done with it. A handler rejects when nothing was changed. */
export interface MealPlannerContextValue {
  mealPlanComponents: readonly MealComponentView[];
  /** The addresses of pictures by their asset ids. */
  imageSrcMap: ReadonlyMap<string, string>;
  /** Those that were eaten. */
  adheredComponents: readonly MealComponentView[];
  /** The person can undo it. */
  onDeleteMealComponent: (meal: MealComponentAttributes) => Promise<void>;
  /** Only shows it: whoever calls it has told the service before. */
  onAdherenceTriggered: (mealComponentId: string, isEaten: boolean) => void;
  onAddToShoppingList: (mealComponentId: string) => Promise<void>;
  /** What is still to be eaten. None: there's nothing to buy. */
  onAddAllToGroceryList?: () => Promise<void>;
}

const nothing = async () => {};

/** What the planner's sections share. This file imports only records, or a circle would close. */
export const MealPlannerContext = createContext<MealPlannerContextValue>({
  mealPlanComponents: [],
  imageSrcMap: new Map(),
  adheredComponents: [],
  onDeleteMealComponent: nothing,
  onAdherenceTriggered() {},
  onAddToShoppingList: nothing,
});

export const useMealPlanner = () => useContext(MealPlannerContext);
