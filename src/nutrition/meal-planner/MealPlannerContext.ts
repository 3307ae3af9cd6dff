import { createContext, useContext } from 'react';

import type { MealComponentAttributes, MealComponentView } from '#nutrition/client';

/** The week that is shown, with its actions. An action rejects when nothing was changed. */
export interface MealPlannerContextValue {
  mealPlanComponents: readonly MealComponentView[];
  /** The addresses of pictures by their asset ids. */
  imageSrcMap: ReadonlyMap<string, string>;
  /** The meals that were eaten. */
  adheredComponents: readonly MealComponentView[];
  /** Deletes a meal. The person can undo it. */
  onDeleteMealComponent: (meal: MealComponentAttributes) => Promise<void>;
  /** Shows that a meal was eaten or not. Callers tell the service first. */
  onAdherenceTriggered: (mealComponentId: string, isEaten: boolean) => void;
  onAddToShoppingList: (mealComponentId: string) => Promise<void>;
  /**
   * Adds all meals that are still to be eaten to the shopping list. Undefined if there are none.
   */
  onAddAllToGroceryList?: () => Promise<void>;
}

const nothing = async () => {};

/**
 * The context of the planner's sections. This file only imports records, to avoid circular imports.
 */
export const MealPlannerContext = createContext<MealPlannerContextValue>({
  mealPlanComponents: [],
  imageSrcMap: new Map(),
  adheredComponents: [],
  onDeleteMealComponent: nothing,
  onAdherenceTriggered() {},
  onAddToShoppingList: nothing,
});

export const useMealPlanner = () => useContext(MealPlannerContext);
