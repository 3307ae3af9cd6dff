// What the presentation service may place on the hub. None takes a property.
export { FitnessActivityGraphSection } from './sections/FitnessActivityGraphSection';
export { FitnessEditPlanSection } from './sections/FitnessEditPlanSection';
export { FitnessHeroMetricCards } from './sections/FitnessHeroMetricCards';
export { FitnessNutritionComponent } from './sections/FitnessNutritionComponent';
export { FitnessPersonalizedCard } from './sections/FitnessPersonalizedCard';
export { FitnessWeeklyContentSection } from './sections/FitnessWeeklyContentSection';
