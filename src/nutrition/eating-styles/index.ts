export {
  EATING_STYLE_DATA,
  getEatingStyleContent,
  type EatingStyleCardData,
  type EatingStyleContent,
} from './catalogue/eatingStyles';

export {
  getConfigurationForPreference,
  getMealTypesAsString,
  NONE,
  type PreferenceOption,
} from './preferences/configuration';
export {
  getPreferenceUpdateConfirmationTitle,
  getUpdatePreferenceButtonDetails,
} from './preferences/descriptions';
export { followRestrictions, pressOption } from './preferences/selections';
export { getPreferenceUpdate, getStorePreference } from './preferences/storing';

export { CarouselBase } from './carousel/CarouselBase';
export { CarouselCardImageContainer } from './carousel/CarouselCardImageContainer';
export { EatingStyleCarouselCard } from './carousel/EatingStyleCarouselCard';
export { ExpertTestimonialSection } from './carousel/ExpertTestimonialSection';
export { NutritionAspectRatioImage } from './carousel/NutritionAspectRatioImage';
export {
  CarouselCardSubtitle,
  CarouselCardTitle,
  CarouselSubtitle,
  CarouselTitle,
  EmptyCarouselCardSubtitle,
} from './carousel/texts';

export { MacroNutrientChart } from './information/chart';
export { EatingStyleInfo } from './information/EatingStyleInfo';
export { getScrollPosition, type ScrollPosition } from './information/NutritionScrollingContainer';

export { GenerateMealConfirmationButton } from './confirmation/GenerateMealConfirmationButton';
export {
  eatingStyleIngressGenerateMealDefaultContentList,
  ftueQuizIngressGenerateMealDefaultContentList,
  GenerateMealPreferenceList,
  type GenerateMealPreferenceItem,
} from './confirmation/GenerateMealPreferenceList';

export { convertPrefKeytoSnakeCase } from './workflow/convertPrefKeytoSnakeCase';
export {
  generateAnalyticsEvents,
  generateAnalyticsEventsForCompletingUpdatePreferences,
  logCompletedEventsAutomatic,
  logCompletedEventsForGeneratedMealPlan,
  logCompletedEventsForUpdatePreferencesFlowMealPlans,
} from './workflow/logWorkflows';
export {
  generateStartEventForUpdateEatingPreferencesWorkflow,
  getCompletedShoppingDayUpdateWorkflowEvent,
} from './workflow/workflowEvents';
