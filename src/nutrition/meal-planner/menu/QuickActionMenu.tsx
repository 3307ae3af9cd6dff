import type { MealComponentAttributes } from '#nutrition/client';

interface QuickActionMenuProps {
  isVisible: boolean;
  /** The meal that it acts on, kept by the caller. */
  mealComponent?: MealComponentAttributes;
  onCloseTouch: () => void;
  onDeleteTouch: () => void;
  onAddToShoppingListTouch: (meal: MealComponentAttributes) => unknown;
  testID?: string;
}

/** Not built yet: the sheet behind a meal's three dots. Its callers hide it. */
export function QuickActionMenu(_props: QuickActionMenuProps) {
  return null;
}
