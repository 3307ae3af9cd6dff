import type { DateTime } from 'luxon';

import type { MealPlanConsumable } from '#nutrition/client';

export interface AddToMealPlanModalProps {
  isVisible: boolean;
  /** The recipe to plan: with its content id. */
  consumable: MealPlanConsumable;
  /** Of the page that shows it: its events carry it. */
  pageId: string;
  /** One that is over means today. */
  preselectedDate?: DateTime;
  /** Offers the way to the recipe's page. */
  isRecipeDetailLinkVisible?: boolean;
  /** Says "reschedule" in place of "add". */
  isRescheduling?: boolean;
  onClose: () => void;
  /** All chosen meals are planned. The caller says so. */
  onAddComplete: () => void;
}

/** Not built yet: puts a recipe on the menu. */
export function AddToMealPlanModal(_props: AddToMealPlanModalProps) {
  return null;
}

/** Not built yet: says that a recipe is on the menu, with the way there unless it's left out. */
export function showAddToMealPlanToast(_toastId: string, _withoutViewMenu?: boolean): void {}
