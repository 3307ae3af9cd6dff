import { MealPlannerViewContainer } from './MealPlannerViewContainer';

/** Not built yet: it doesn't say that it was opened. */
export default function MealPlannerPage() {
  return <MealPlannerViewContainer />;
}
