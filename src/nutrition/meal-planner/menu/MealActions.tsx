import type { DateTime } from 'luxon';

import type { MealComponentAttributes, MealComponentView } from '#nutrition/client';

import { useMealPlanner } from '../MealPlannerContext';
import { QuickActionMenu } from './QuickActionMenu';
import { tellFailure } from './tellFailure';

/**
 * The attributes of a meal that the planner's actions need. A meal without a type counts as a
 * snack.
 */
export const getMealAttributes = (
  {
    mealComponentId,
    mealType = 'SNACK',
    servingCount,
    chosenBy,
    consumable = {},
  }: MealComponentView,
  date: DateTime,
): MealComponentAttributes => ({
  mealComponentId,
  date,
  mealType,
  servingCount,
  chosenBy,
  consumable,
});

/** Meals that are being deleted. If one was deleted twice, it could be put back twice. */
const beingDeleted = new Set<string>();

interface MealActionsProps {
  isVisible: boolean;
  /** The meal whose options were opened last. */
  meal?: MealComponentAttributes;
  onClose: () => void;
  testID?: string;
}

/** The sheet with a planned meal's options, including their actions. */
export function MealActions({ isVisible, meal, onClose, testID }: MealActionsProps) {
  const { onDeleteMealComponent, onAddToShoppingList } = useMealPlanner();

  async function deleteMeal() {
    onClose();
    if (!meal || beingDeleted.has(meal.mealComponentId)) return;
    beingDeleted.add(meal.mealComponentId);
    await tellFailure(onDeleteMealComponent(meal), 'meal_planner_delete_failed');
    beingDeleted.delete(meal.mealComponentId);
  }

  function addToShoppingList({ mealComponentId }: MealComponentAttributes) {
    onClose();
    return tellFailure(
      onAddToShoppingList(mealComponentId),
      'meal_planner_add_to_shopping_list_failed',
    );
  }

  return (
    <QuickActionMenu
      isVisible={isVisible}
      mealComponent={meal}
      onCloseTouch={onClose}
      onDeleteTouch={() => void deleteMeal()}
      onAddToShoppingListTouch={addToShoppingList}
      testID={testID}
    />
  );
}
