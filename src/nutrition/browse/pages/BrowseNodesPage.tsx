/*
 * Reads the params of the browse page and renders its container with filters that are fitted to
 * the person's diet, which WithDiet hands to its child function.
 */
import { usePageParams } from '#core/navigation';
import { nutritionTrackAnalytics } from '#nutrition/base';
import { getString } from '#nutrition/strings';

import { BrowseNodesPageContainer } from './BrowseNodesPageContainer';
import { fitToDiet } from './diet/recipeFilters';
import { readRecipePageParams } from './diet/recipePageParams';
import { WithDiet } from './diet/WithDiet';

function BrowseNodesPage() {
  // Filters arrive in two lists, which are joined below before fitToDiet, so the container handles
  // just one.
  const { preselectedDate, preferenceFilters, allergies } =
    readRecipePageParams(usePageParams<'BrowseNodesPage'>());
  return (
    <WithDiet title={getString('browse_nodes_title')}>
      {(diet) => (
        <BrowseNodesPageContainer
          preselectedDate={preselectedDate}
          filters={fitToDiet([...preferenceFilters, ...allergies], diet)}
        />
      )}
    </WithDiet>
  );
}

export default nutritionTrackAnalytics('BrowseNodesPage')(BrowseNodesPage);
