import { useCallback, useEffect } from 'react';

import { usePageParams } from '#core/navigation';
import { createAnalyticsTracker } from '#platform/analytics';
import { perfComponentAnalysis } from '#platform/metrics';
import { labDomainDynamicLogEvent } from '#programs/base';
import {
  ConnectivityCheckActivityIndicator,
  ConnectivityCheckWrapper,
  ContentPage,
  RenderErrorWrapper,
  useAsyncLoader,
} from '#programs/page-parts';

import { useCompleteRecipe } from './completion/useCompleteRecipe';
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
  const recipe = useAsyncLoader(load);
  // It outlasts the content, which comes anew with the connection.
  const completion = useCompleteRecipe();

  if (recipe.status !== 'success') {
    return (
      <ConnectivityCheckActivityIndicator
        hasFailed={recipe.status === 'error'}
        onReconnect={recipe.reload}
      />
    );
  }
  return (
    <RenderErrorWrapper errorSource={RECIPE_DETAIL_PAGE_NAME}>
      <ConnectivityCheckWrapper onReconnect={recipe.reload}>
        <RecipeDetails content={recipe.value} {...completion} />
      </ConnectivityCheckWrapper>
    </RenderErrorWrapper>
  );
}

/** One recipe of the catalog. */
const RecipeDetailPage = () => (
  <ContentPage
    title={getRecipeString('page_title')}
    params={usePageParams<'MyLabsRecipeDetailPage'>()}
  >
    {(content) => <RecipeDetailPageContainer {...content} />}
  </ContentPage>
);

export default createAnalyticsTracker()('labs_recipe_detail_page')(
  perfComponentAnalysis(RECIPE_DETAIL_PAGE_NAME)(RecipeDetailPage),
);
