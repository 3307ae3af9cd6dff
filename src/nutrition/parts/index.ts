export {
  getAddToMealPlanModalImpressionEvent,
  getBrowseNodeTapEvent,
  getDeleteMealFromMealPlanEvent,
  getDiscoveryIngressFtueChooseEatingStyleTapEvent,
  getNutritionAddToMealPlanAddTapEvent,
  getNutritionAddToMealPlanCloseTapEvent,
  getNutritionAddToMealPlanDetailsTapEvent,
  getNutritionAddToMealPlanIndividualAddTapEvent,
} from './events';
export { generateTestId } from './generateTestId';
export * from './measures';
export { discoverRecipes, getBrowsePageNavigateOptions, SESSION_TOKEN_TYPE } from './recipeFilters';
export { useVisibilityState } from './useVisibilityState';
export { BROWSE_RECIPES_BUTTON_TEST_ID, BrowseRecipesLink } from './views/BrowseRecipesLink';
export { CheckmarkButton } from './views/CheckmarkButton';
export { NutritionBottomSheet } from './views/NutritionBottomSheet';
export { isImageSvg, NutritionImage } from './views/NutritionImage';
export { SectionHeader } from './views/SectionHeader';
export { HorizontalSpacer, VerticalSpacer } from './views/spacers';
export * from './waitingTimes';
