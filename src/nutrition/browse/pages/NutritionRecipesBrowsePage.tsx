/*
 * Reads the params of the recipe list page and passes them to its container. The diet from
 * WithDiet goes along as a prop of its own and isn't merged into the filters here.
 */
import { usePageParams } from '#core/navigation';
import { nutritionTrackAnalytics } from '#nutrition/base';
import { getString } from '#nutrition/strings';

import { readRecipePageParams } from './diet/recipePageParams';
import { WithDiet } from './diet/WithDiet';
import { RecipesBrowsePageContainer } from './list/RecipesBrowsePageContainer';

function NutritionRecipesBrowsePage() {
  const { preferenceFilters, subtitle, preselectedDate } =
    readRecipePageParams(usePageParams<'NutritionRecipesBrowsePage'>());
  // An empty subtitle falls back to the general title just like a missing one, because || skips
  // both.
  return (
    <WithDiet title={subtitle || getString('recipes_browse_title')}>
      {(diet) => (
        <RecipesBrowsePageContainer
          // The key restarts an open page when it is asked for other recipes.
          key={JSON.stringify(preferenceFilters)}
          {...{ preferenceFilters, subtitle, preselectedDate, diet }}
        />
      )}
    </WithDiet>
  );
}

export default nutritionTrackAnalytics('NutritionRecipesBrowsePage')(NutritionRecipesBrowsePage);
