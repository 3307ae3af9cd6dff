import { useCallback, useEffect } from 'react';

import { usePageParams } from '#core/navigation';
import { createAnalyticsTracker } from '#platform/analytics';
import { perfPageAnalysis } from '#platform/metrics';
import { labDomainDynamicLogEvent, useLabDomain } from '#programs/base';
import { recipePages } from '#programs/data';
import {
  ContentPage,
  ContentParams,
  LoadedContent,
  RenderErrorWrapper,
  useContentInputs,
} from '#programs/page-parts';

import { loadRecipe } from './loadRecipe';
import { RecipeDetails } from './RecipeDetails';
import { RECIPE_DETAIL_PAGE_NAME } from './recipePage';
import { getRecipeString } from './strings';

interface RecipeProps {
  contentId: string;
  contentVersion?: string;
}

function RecipeDetailPageContainer({ contentId, contentVersion }: RecipeProps) {
  useEffect(() => {
    void labDomainDynamicLogEvent('INTERACTION', {
      objectName: 'recipe_detail_page_view',
      contentId,
      contentVersionId: contentVersion,
      objectType: 'CARD',
      objectValue: '',
      domainName: 'NUTRITION',
      contentType: 'RECIPES',
      eventAction: 'TAP',
    });
  }, [contentId, contentVersion]);

  const load = useCallback(
    () => loadRecipe(contentId, contentVersion),
    [contentId, contentVersion],
  );
  const known = useLabDomain((labDomain) => recipePages.find(labDomain, contentId));
  return (
    <LoadedContent load={load} known={known} metricName={RECIPE_DETAIL_PAGE_NAME}>
      {(recipe) => (
        <RenderErrorWrapper errorSource={RECIPE_DETAIL_PAGE_NAME}>
          <RecipeDetails content={recipe} />
        </RenderErrorWrapper>
      )}
    </LoadedContent>
  );
}

/** The page of a recipe. */
const RecipeDetailPage = () => (
  <ContentPage
    title={getRecipeString('page_title')}
    schema={ContentParams}
    params={usePageParams<'MyLabsRecipeDetailPage'>()}
  >
    {(content) => <RecipeDetailPageContainer {...content} />}
  </ContentPage>
);

export default createAnalyticsTracker()('labs_recipe_detail_page')(
  perfPageAnalysis(RECIPE_DETAIL_PAGE_NAME, useContentInputs)(RecipeDetailPage),
);
