import { useEffect } from 'react';

import {
  logNutritionAnalyticsEvent,
  logNutritionStandardizedEvent,
  mealPlannerViewPageImpressionEvent,
  nutritionTrackAnalytics,
} from '#nutrition/base';
import { usePersonChanges } from '#platform/authentication';

import { MealPlannerViewContainer } from './MealPlannerViewContainer';

function MealPlannerPage() {
  useEffect(() => {
    logNutritionAnalyticsEvent('nutrition_meal_planner_viewed');
    logNutritionStandardizedEvent(mealPlannerViewPageImpressionEvent);
  }, []);

  return <MealPlannerViewContainer key={usePersonChanges()} />;
}

export default nutritionTrackAnalytics('MealPlannerPage')(MealPlannerPage);
