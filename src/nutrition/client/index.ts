export {
  DeserializationError,
  MapTokenError,
  MealPlannerClientNetworkError,
  TimeoutError,
  UnhandledBadRequest,
  UnhandledClientError,
  UnhandledServiceError,
} from './errors';
export { IngredientUnit } from './IngredientUnit';
export * from './notBuilt';
export type * from './mealPlanService';
export type * from './preferences/records';
export type * from './records';
