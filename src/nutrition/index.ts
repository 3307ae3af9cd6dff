import { loadWhenShown } from '#core/manifest';

/** Puts a recipe on the menu. Draw it once the person has asked for it. */
export const AddToMealPlanModal = loadWhenShown(async () => ({
  default: (await import('#nutrition/planning')).AddToMealPlanModal,
}));
