/*
 * Logs the page view once per mount and renders the container, keyed by a value that follows the
 * signed-in person.
 */
import { useEffect } from 'react';

import {
  groceryListViewPageImpressionEvent,
  logNutritionAnalyticsEvent,
  logNutritionStandardizedEvent,
  nutritionTrackAnalytics,
} from '#nutrition/base';
import { usePersonChanges } from '#platform/authentication';

import { GroceryListPageContainer } from './GroceryListPageContainer';

function GroceryListPage() {
  // A new key remounts the container, not this component, so a change of person doesn't log a
  // second view.
  useEffect(() => {
    logNutritionAnalyticsEvent('nutrition_grocery_list_viewed');
    logNutritionStandardizedEvent(groceryListViewPageImpressionEvent);
  }, []);

  // An open sheet belongs to the person who has opened it.
  return <GroceryListPageContainer key={usePersonChanges()} />;
}

export default nutritionTrackAnalytics('GroceryListPage')(GroceryListPage);
