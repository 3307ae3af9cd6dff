/*
 * Prepares the quick add page: it chooses the title, logs the visit and gives the container
 * filters that are fitted to the person's diet.
 */
import { useEffect } from 'react';

import { usePageParams } from '#core/navigation';
import {
  logNutritionAnalyticsEvent,
  logNutritionStandardizedEvent,
  nutritionTrackAnalytics,
  quickAddPageImpressionEvent,
} from '#nutrition/base';
import { getString } from '#nutrition/strings';

import { getDayOfWeek } from '../../meal-planner/menu/weekdays';
import { fitToDiet } from './diet/recipeFilters';
import { readRecipePageParams } from './diet/recipePageParams';
import { WithDiet } from './diet/WithDiet';
import { QuickAddPageContainer } from './QuickAddPageContainer';

function QuickAddPage() {
  const { preselectedDate, preferenceFilters, allergies } =
    readRecipePageParams(usePageParams<'QuickAddPage'>());
  // Worked out before the diet is there, because WithDiet needs the title as well as the
  // container.
  const title = preselectedDate
    ? getString('quick_add_title_for_day', { day: getDayOfWeek(preselectedDate) })
    : getString('quick_add_title');

  // The empty dependency list logs both events once per mount and not again on later renders. The
  // effect belongs to the page and not to the content inside WithDiet, so the logging doesn't
  // depend on the diet being read.
  useEffect(() => {
    logNutritionAnalyticsEvent('nutrition_quick_add_page_viewed');
    logNutritionStandardizedEvent(quickAddPageImpressionEvent);
  }, []);

  return (
    <WithDiet title={title}>
      {(diet) => (
        <QuickAddPageContainer
          {...{ title, preselectedDate }}
          filters={fitToDiet([...preferenceFilters, ...allergies], diet)}
        />
      )}
    </WithDiet>
  );
}

export default nutritionTrackAnalytics('QuickAddPage')(QuickAddPage);
