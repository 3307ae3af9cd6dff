import { useEffect, useReducer } from 'react';

import {
  groceryListViewPageImpressionEvent,
  logNutritionAnalyticsEvent,
  logNutritionStandardizedEvent,
  nutritionTrackAnalytics,
} from '#nutrition/base';
import { subscribeToPersonChange } from '#platform/authentication';

import { GroceryListPageContainer } from './GroceryListPageContainer';

function GroceryListPage() {
  // For another person the page begins anew: an open sheet belongs to the one before.
  const [visitor, nextVisitor] = useReducer((count: number) => count + 1, 0);
  useEffect(() => subscribeToPersonChange(nextVisitor), []);

  useEffect(() => {
    logNutritionAnalyticsEvent('nutrition_grocery_list_viewed');
    logNutritionStandardizedEvent(groceryListViewPageImpressionEvent);
  }, []);

  return <GroceryListPageContainer key={visitor} />;
}

export default nutritionTrackAnalytics('GroceryListPage')(GroceryListPage);
