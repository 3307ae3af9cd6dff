import type { DateTime } from 'luxon';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { back } from '#core/navigation';
import { useVisibilityState } from '#nutrition/parts';
import { getString } from '#nutrition/strings';
import {
  type BrowsePage,
  buildCarouselCardsDataFromCarouselCardAndContext as buildCards,
  cardsOf,
  type ContentCardData,
  type FilterParam,
  getBadgingContext,
  useLabDomain,
} from '#programs/base';
import { DynamicFilterBottomSheetContent } from '#programs/filters';
import { NotUpdated } from '#programs/page-parts';
import { RivuzeHeaderBackButton, RivuzeHeaderChild } from '#ui/headers';
import {
  RivuzeFullPageErrorMessage,
  RivuzeScrollingPageList,
  type ScrollingPageListItem,
} from '#ui/pages';
import { disabledOpacity, rivuzeColorsV2, rivuzeHeaderBackgroundStyle } from '#ui/tokens';

import { type Diet, fitToDiet, joinFilters } from '../diet/recipeFilters';
import { useRecipePlanner } from '../useRecipePlanner';
import { appendRecipesItemList } from './appendRecipesItemList';
import { BrowseFilterButton } from './BrowseFilterButton';
import { ContentCardListItem } from './ContentCardListItem';
import { LoadingRecipes, MoreRecipesError, NoRecipes } from './placeholders';
import { useRecipeSearch } from './useRecipeSearch';

const RECIPE_CARD_LIST_TEST_ID = 'recipe-card-list-test-id';
const PAGE_NAME = 'NutritionRecipesBrowsePage';

const LOADING = [{ key: 'loading', component: LoadingRecipes }];
const EMPTY = [{ key: 'empty', component: NoRecipes }];

function useRecipes(
  page: BrowsePage | undefined,
  onPress: ((card: ContentCardData) => void) | undefined,
): ScrollingPageListItem[] {
  const images = useLabDomain((lab) => lab.labImageIdsToSrc);
  const badges = useLabDomain(getBadgingContext);
  return useMemo(
    () =>
      appendRecipesItemList(
        [],
        buildCards(page ? cardsOf(page.browsePageItems) : [], images, badges).map((cardData) => ({
          key: cardData.contentId,
          component: ContentCardListItem,
          data: { cardData, onPress, embeddedPageName: PAGE_NAME },
        })),
      ),
    [page, images, badges, onPress],
  );
}

interface RecipesBrowsePageContainerProps {
  preferenceFilters: readonly FilterParam[];
  diet: Diet;
  /** What the recipes have in common, as a text. */
  subtitle?: string;
  /** The day that is being planned. */
  preselectedDate?: DateTime;
}

/** The list of recipes that match the filters. */
export function RecipesBrowsePageContainer(props: RecipesBrowsePageContainerProps) {
  const { preferenceFilters, diet, subtitle, preselectedDate } = props;
  const search = useRecipeSearch(fitToDiet(preferenceFilters, diet));
  const { filters, page, isOutdated, isLoading, lostPage, tryAgain } = search;
  const { planRecipe, planner } = useRecipePlanner(PAGE_NAME, preselectedDate);
  const filterSheet = useVisibilityState(false);
  const recipes = useRecipes(page, planRecipe);
  const hasFailed = isOutdated && lostPage !== undefined && !isLoading;

  function getEntries(): readonly ScrollingPageListItem[] {
    if (hasFailed) {
      const data = { onPressTryAgain: tryAgain };
      return [{ key: 'error', component: RivuzeFullPageErrorMessage, data }];
    }
    if (!page) return LOADING;
    if (recipes.length === 0) return isOutdated ? LOADING : EMPTY;
    if (isOutdated || !lostPage) return recipes;
    const data = { onTryAgain: tryAgain };
    return lostPage === 'first'
      ? [{ key: 'not-updated', component: NotUpdated, data }, ...recipes]
      : [...recipes, { key: 'more-error', component: MoreRecipesError, data }];
  }

  const hasMore = !isOutdated && !isLoading && !lostPage && Boolean(page?.paginationToken);
  return (
    <>
      <RivuzeScrollingPageList
        testID={RECIPE_CARD_LIST_TEST_ID}
        shouldRenderSyncSpinner={false}
        containerStyle={rivuzeHeaderBackgroundStyle.container}
        header={
          <View>
            <RivuzeHeaderChild
              title={subtitle || getString('recipes_browse_title')}
              headerLeft={<RivuzeHeaderBackButton onPress={back} />}
            />
            <BrowseFilterButton
              numberOfResults={
                isOutdated ? undefined : (page?.filterConfig?.totalResults ?? recipes.length)
              }
              numberOfFilters={filters.length}
              onPress={filterSheet.show}
            />
          </View>
        }
        listData={getEntries()}
        bottomLoading={search.isNextPageLoading}
        overrideListProps={{
          onEndReached: hasMore ? search.loadNext : undefined,
          style: isOutdated && page && !hasFailed ? styles.outdated : styles.list,
        }}
      />
      <DynamicFilterBottomSheetContent
        visible={filterSheet.isVisible}
        filterConfig={page?.filterConfig}
        loading={isLoading && isOutdated}
        contentType="RECIPES"
        // The person can't remove the filters for what they can't eat.
        onFilterChange={(chosen) => search.changeFilters(joinFilters(chosen, diet.allergies))}
        onClose={filterSheet.hide}
      />
      {planner}
    </>
  );
}

const list = { backgroundColor: rivuzeColorsV2.core000 };
const styles = StyleSheet.create({ list, outdated: { ...list, opacity: disabledOpacity } });
