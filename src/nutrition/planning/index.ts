export { AddToMealPlanModal } from './AddToMealPlanModal';
export { showAddToMealPlanToast } from './addToMealPlanToast';
export { WeekSwitcher } from './day/WeekSwitcher';
