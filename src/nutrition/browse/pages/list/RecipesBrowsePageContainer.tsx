import type { DateTime } from 'luxon';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { back } from '#core/navigation';
import { useVisibilityState } from '#nutrition/parts';
import { getString } from '#nutrition/strings';
import {
  buildCarouselCardsDataFromCarouselCardAndContext as buildCards,
  cardsOf,
  type ContentCardData,
  type FilterParam,
  getBadgingContext,
  useLabDomain,
} from '#programs/base';
import { DynamicFilterBottomSheetContent } from '#programs/filters';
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
import type { RecipeSearch } from './createRecipeSearch';
import { LoadingRecipes, MoreRecipesError, NoRecipes } from './placeholders';
import { useRecipeSearch } from './useRecipeSearch';

const RECIPE_CARD_LIST_TEST_ID = 'recipe-card-list-test-id';
const PAGE_NAME = 'NutritionRecipesBrowsePage';

const LOADING = [{ key: 'loading', component: LoadingRecipes }];
const EMPTY = [{ key: 'empty', component: NoRecipes }];

function useRecipes(
  { pages }: RecipeSearch,
  onPress: ((card: ContentCardData) => void) | undefined,
): ScrollingPageListItem[] {
  const images = useLabDomain((lab) => lab.labImageIdsToSrc);
  const badges = useLabDomain(getBadgingContext);
  return useMemo(
    () =>
      pages.reduce<ScrollingPageListItem[]>((recipes, { browsePageItems }) => {
        const cards = buildCards(cardsOf(browsePageItems), images, badges);
        return appendRecipesItemList(
          recipes,
          cards.map((cardData) => ({
            key: cardData.contentId,
            component: ContentCardListItem,
            data: { cardData, onPress, embeddedPageName: PAGE_NAME },
          })),
        );
      }, []),
    [pages, images, badges, onPress],
  );
}

interface RecipesBrowsePageContainerProps {
  preferenceFilters: readonly FilterParam[];
  diet: Diet;
  /** What the recipes have in common. */
  subtitle?: string;
  /** The day that is being planned. */
  preselectedDate?: DateTime;
}

/** The recipes that match the filters, as many as there are. */
export function RecipesBrowsePageContainer(props: RecipesBrowsePageContainerProps) {
  const { preferenceFilters, diet, subtitle, preselectedDate } = props;
  const { search, loadMore, changeFilters } = useRecipeSearch(fitToDiet(preferenceFilters, diet));
  const { planRecipe, planner } = useRecipePlanner(PAGE_NAME, preselectedDate);
  const filterSheet = useVisibilityState(false);
  const recipes = useRecipes(search, planRecipe);

  const { pages, filters, isOutdated, isLoading, error } = search;
  const lastPage = pages.at(-1);

  function getEntries(): readonly ScrollingPageListItem[] {
    if (isOutdated && error) {
      const data = { onPressTryAgain: loadMore };
      return [{ key: 'error', component: RivuzeFullPageErrorMessage, data }];
    }
    if (!lastPage) return LOADING;
    if (recipes.length === 0) return isOutdated ? LOADING : EMPTY;
    if (!error) return recipes;
    return [
      ...recipes,
      { key: 'more-error', component: MoreRecipesError, data: { onTryAgain: loadMore } },
    ];
  }

  const hasMore = !isOutdated && !isLoading && !error && Boolean(lastPage?.paginationToken);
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
                isOutdated ? undefined : (lastPage?.filterConfig?.totalResults ?? recipes.length)
              }
              numberOfFilters={filters.length}
              onPress={filterSheet.show}
            />
          </View>
        }
        listData={getEntries()}
        bottomLoading={isLoading && !isOutdated}
        overrideListProps={{
          onEndReached: hasMore ? loadMore : undefined,
          style: isOutdated && lastPage && !error ? styles.outdated : styles.list,
        }}
      />
      <DynamicFilterBottomSheetContent
        visible={filterSheet.isVisible}
        filterConfig={lastPage?.filterConfig}
        loading={isLoading && isOutdated}
        contentType="RECIPES"
        // What the person can't eat is no matter of choice here.
        onFilterChange={(chosen) => changeFilters(joinFilters(chosen, diet.allergies))}
        onClose={filterSheet.hide}
      />
      {planner}
    </>
  );
}

const list = { backgroundColor: rivuzeColorsV2.core000 };
const styles = StyleSheet.create({ list, outdated: { ...list, opacity: disabledOpacity } });
