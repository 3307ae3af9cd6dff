export {
  getAllergensAsFilterParams,
  getRecipeFilters,
  getStoredPreferencesAsFilterParams,
  retrieveStoredPreferencesAndAllergens,
} from './catalog/recipeFilters';
export { deleteNutritionData } from './deleteNutritionData';
export {
  isDebugMenuEnabled,
  isFoodsILikeEnabled,
  NutritionCohortixs,
  getFtueStatus,
  useHasManagedMeals,
  useIsDebugMenuEnabled,
  useIsFoodsILikeEnabled,
} from './gates';
export { IngredientUnit } from './IngredientUnit';
export { generateHistoryClient } from './plan/generateHistoryClient';
export { openKeptWeek } from './plan/keptWeeks';
export { mealPlannerClient } from './plan/mealPlannerClient';
export { isThisWeekDue, planThisWeek } from './plan/planThisWeek';
export { suitsDiet } from './plan/suitsDiet';
export {
  eatingPreferenceChanges,
  GetPreferenceError,
  nutritionPreferencesClient,
  PreferenceNotFound,
} from './preferences/nutritionPreferencesClient';
export { nutritionTipClient } from './preferences/nutritionTipClient';
export { createRetriableExecution } from './requests/createRetriableExecution';
export {
  DeserializationError,
  MapTokenError,
  MealPlannerClientNetworkError,
  TimeoutError,
  UnhandledBadRequest,
  UnhandledClientError,
  UnhandledServiceError,
} from './requests/errors';
export type * from './mealPlanService';
export type * from './preferences/records';
export type * from './records';
