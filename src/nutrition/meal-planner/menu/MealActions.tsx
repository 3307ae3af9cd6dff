import type { DateTime } from 'luxon';

import type { MealComponentAttributes, MealComponentView } from '#nutrition/client';

import { useMealPlanner } from '../MealPlannerContext';
import { QuickActionMenu } from './QuickActionMenu';
import { tellFailure } from './tellFailure';

/** What the planner's handlers need to know of a meal. One without a type counts as a snack. */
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

/** A meal that goes twice could be put back twice. */
const beingDeleted = new Set<string>();

interface MealActionsProps {
  isVisible: boolean;
  /** The one whose dots were pressed last. */
  meal?: MealComponentAttributes;
  onClose: () => void;
  testID?: string;
}

/** The sheet behind a planned meal's dots, with all that it does. */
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
