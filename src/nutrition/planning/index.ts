export { AddToMealPlanModal } from './AddToMealPlanModal';
export { showAddToMealPlanToast } from './addToMealPlanToast';
