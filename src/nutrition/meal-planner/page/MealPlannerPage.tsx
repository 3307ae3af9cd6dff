import { useEffect, useReducer } from 'react';

import {
  logNutritionAnalyticsEvent,
  logNutritionStandardizedEvent,
  mealPlannerViewPageImpressionEvent,
  nutritionTrackAnalytics,
} from '#nutrition/base';
import { subscribeToPersonChange } from '#platform/authentication';

import { MealPlannerViewContainer } from './MealPlannerViewContainer';

function MealPlannerPage() {
  // For another person the page begins anew.
  const [visitor, nextVisitor] = useReducer((count: number) => count + 1, 0);
  useEffect(() => subscribeToPersonChange(nextVisitor), []);

  useEffect(() => {
    logNutritionAnalyticsEvent('nutrition_meal_planner_viewed');
    logNutritionStandardizedEvent(mealPlannerViewPageImpressionEvent);
  }, []);

  return <MealPlannerViewContainer key={visitor} />;
}

export default nutritionTrackAnalytics('MealPlannerPage')(MealPlannerPage);
