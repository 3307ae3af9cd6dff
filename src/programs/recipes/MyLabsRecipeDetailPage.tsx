import { useCallback, useEffect } from 'react';
import * as v from 'valibot';

import { usePageParams } from '#core/navigation';
import { createAnalyticsTracker } from '#platform/analytics';
import { perfComponentAnalysis } from '#platform/metrics';
import { labDomainDynamicLogEvent } from '#programs/base';
import {
  ConnectivityCheckActivityIndicator,
  ConnectivityCheckWrapper,
  RenderErrorWrapper,
  useAsyncLoader,
} from '#programs/page-parts';
import { RivuzeFullPageErrorMessage, RivuzeNavigationScrollingChildPage } from '#ui/pages';

import { useCompleteRecipe } from './completion/useCompleteRecipe';
import { loadRecipe } from './loadRecipe';
import { RecipeDetails } from './RecipeDetails';
import { RECIPE_DETAIL_PAGE_NAME } from './recipePage';
import { getRecipeString } from './strings';

/** Links open this page, too. */
const Params = v.object({
  contentId: v.pipe(v.string(), v.nonEmpty()),
  contentVersion: v.nullish(v.string()),
});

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
function RecipeDetailPage() {
  const params = v.safeParse(Params, usePageParams<'MyLabsRecipeDetailPage'>());

  return (
    <RivuzeNavigationScrollingChildPage title={getRecipeString('page_title')}>
      {params.success ? (
        <RecipeDetailPageContainer
          // A link may give the open page another recipe.
          key={params.output.contentId}
          contentId={params.output.contentId}
          contentVersion={params.output.contentVersion ?? undefined}
        />
      ) : (
        <RivuzeFullPageErrorMessage />
      )}
    </RivuzeNavigationScrollingChildPage>
  );
}

export default createAnalyticsTracker()('labs_recipe_detail_page')(
  perfComponentAnalysis(RECIPE_DETAIL_PAGE_NAME)(RecipeDetailPage),
);
