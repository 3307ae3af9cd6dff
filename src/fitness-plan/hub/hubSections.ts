// The hub's sections, which the presentation service may place. They take no properties.
export { FitnessActivityGraphSection } from './sections/FitnessActivityGraphSection';
export { FitnessEditPlanSection } from './sections/FitnessEditPlanSection';
export { FitnessHeroMetricCards } from './sections/FitnessHeroMetricCards';
export { FitnessNutritionComponent } from './sections/FitnessNutritionComponent';
export { FitnessPersonalizedCard } from './sections/FitnessPersonalizedCard';
export { FitnessWeeklyContentSection } from './sections/FitnessWeeklyContentSection';
