/*
 * Builds the quick add page: carousels for the eating style, for new recipes and for each entry of
 * QUICK_ADD_CAROUSEL_DATA, followed by the popular categories and a link to the browse page. The
 * page's filters go into each carousel, and a press on a card goes to planRecipe. The planned day
 * is handed to the planner, the categories and the link, so it isn't lost when the person moves
 * on.
 */
import type { DateTime } from 'luxon';
import { StyleSheet, View } from 'react-native';

import { navigate } from '#core/navigation';
import { BROWSE_RECIPES_BUTTON_TEST_ID } from '#nutrition/parts';
import {
  getEatingStyleCarouselTitle,
  PreferredEatingStyleContentCarousel,
  QUICK_ADD_CAROUSEL_DATA,
  QuickAddContentCarousel,
} from '#nutrition/recipes';
import { getString } from '#nutrition/strings';
import type { FilterParam } from '#programs/base';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { RivuzeLinkButton } from '#ui/second-generation';
import {
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
  selectV2ColorFromKeyForMireoLite,
} from '#ui/tokens';

import { PopularCategoriesSection } from '../nodes/PopularCategoriesSection';
import { findEatingStyle, joinFilters } from './diet/recipeFilters';
import { NewRecipesCarousel } from './NewRecipesCarousel';
import { useRecipePlanner } from './useRecipePlanner';

/**
 * Repeated on each carousel that comes from QUICK_ADD_CAROUSEL_DATA, so a lookup by this id can
 * match several elements.
 */
const QUICK_ADD_CONTENT_CAROUSEL_TEST_ID = 'quick-add-page-content-carousel';
const QUICK_ADD_NEW_RECIPES_CAROUSEL_TEST_ID = 'quick-add-page-new-recipes-carousel';
const PAGE_NAME = 'QuickAddPage';

interface QuickAddPageContainerProps {
  title: string;
  /** The filters that all recipes on the page match. */
  filters: readonly FilterParam[];
  /** The day that is being planned. */
  preselectedDate?: DateTime;
}

/** Recipes by category, to add to the menu of a day. */
export function QuickAddPageContainer(props: QuickAddPageContainerProps) {
  const { title, filters, preselectedDate } = props;
  // The two results are used apart: planRecipe goes to the carousels, and the planner element is
  // rendered after the page, outside its scrolling content.
  const { planRecipe, planner } = useRecipePlanner(PAGE_NAME, preselectedDate);
  // Shared by the carousels, which add their own title or filters after the spread.
  const carousel = {
    carouselLocation: PAGE_NAME,
    carouselCardOnPressOverride: planRecipe,
    titleStyleOverride: styles.title,
    backgroundStyle: styles.background,
  };

  // A category's title is at once its React key, its carousel name and its heading, so titles in
  // QUICK_ADD_CAROUSEL_DATA must be unique. PopularCategoriesSection gets no filters, because its
  // presses bring in the diet later. The link does pass them on, and BrowseNodesPage fits them to
  // the diet once more.
  return (
    <>
      <RivuzeNavigationScrollingChildPage title={title} shouldRenderSyncSpinner={false}>
        <View style={styles.background}>
          <View style={styles.eatingStyle}>
            <PreferredEatingStyleContentCarousel
              {...carousel}
              title={getEatingStyleCarouselTitle(findEatingStyle(filters))}
              filterParams={filters}
            />
          </View>
          <NewRecipesCarousel
            {...carousel}
            testID={QUICK_ADD_NEW_RECIPES_CAROUSEL_TEST_ID}
            recipeFilters={filters}
          />
          {QUICK_ADD_CAROUSEL_DATA.map(({ title: category, recipeFilters }) => (
            <View key={category} testID={QUICK_ADD_CONTENT_CAROUSEL_TEST_ID}>
              <QuickAddContentCarousel
                {...carousel}
                carouselName={category}
                title={category}
                recipeFilters={joinFilters(recipeFilters, filters)}
              />
            </View>
          ))}
          <PopularCategoriesSection
            ingressPageId={PAGE_NAME}
            preselectedDate={preselectedDate}
            containerStyleOverride={styles.categories}
            titleStyleOverride={styles.categoriesTitle}
          />
          <RivuzeLinkButton
            testID={BROWSE_RECIPES_BUTTON_TEST_ID}
            accessibilityRole="link"
            text={getString('see_more')}
            caretRight
            textStyle={styles.link}
            containerStyle={styles.more}
            onPress={() =>
              navigate('BrowseNodesPage', { preselectedDate, preferenceFilters: filters })
            }
          />
        </View>
      </RivuzeNavigationScrollingChildPage>
      {planner}
    </>
  );
}

/**
 * Kept outside StyleSheet.create because entries of that object can't refer to each other while it
 * is being built.
 */
const background = { backgroundColor: rivuzeColorsV2.core000 };
/**
 * A text style, unlike the title inside the component, which is the page's heading from the props.
 * The carousels add a side margin to it, but the categories use it as it is, since their section
 * already has horizontal padding.
 */
const title = { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brand700 };

/**
 * In React Native, paddingTop wins over paddingVertical, so categories removes the top padding of
 * BrowseNodesSection and keeps the bottom one.
 */
const styles = StyleSheet.create({
  background,
  eatingStyle: { marginBottom: rivuzeSpacing.small },
  title: { ...title, marginHorizontal: rivuzeSpacing.medium },
  categories: { ...background, paddingTop: 0 },
  categoriesTitle: title,
  more: { alignSelf: 'center', marginVertical: rivuzeSpacing.medium },
  link: {
    ...rivuzeFontsV2.linkBase,
    color: selectV2ColorFromKeyForMireoLite('lightBaseLink', 'brand650'),
  },
});
