/*
 * Builds the scrolling browse page: two recipe carousels, then the category sections, each below a
 * thin line. One list of filters feeds both carousels and also serves the sections as the diet. A
 * press on a carousel card goes to planRecipe, while a press on a category leads to the recipe
 * list. The fold state of the sections is kept here in one record with the keys of SECTIONS.
 */
import type { DateTime } from 'luxon';
import { Fragment, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { VerticalSpacer } from '#nutrition/parts';
import {
  getEatingStyleCarouselTitle,
  PreferredEatingStyleContentCarousel,
} from '#nutrition/recipes';
import { getString } from '#nutrition/strings';
import type { FilterParam } from '#programs/base';
import { RivuzeNavigationScrollingChildPage } from '#ui/pages';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { PointSpacer } from '../nodes/PointSpacer';
import {
  AllergensBrowseNodesSection,
  BrandBrowseNodesSection,
  CourseTypeBrowseNodesSection,
  CuisineBrowseNodesSection,
  MainIngredientBrowseNodesSection,
  MealTypeBrowseNodesSection,
  TotalTimeBrowseNodesSection,
} from '../nodes/sections';
import { findEatingStyle } from './diet/recipeFilters';
import { NewRecipesCarousel } from './NewRecipesCarousel';
import { useRecipePlanner } from './useRecipePlanner';

const NEW_RECIPES_CAROUSEL_TEST_ID = 'new-recipes-carousel';
/**
 * Tells the planner, the carousels and the analytics of the sections which page they are on.
 */
const PAGE_NAME = 'BrowseNodesPage';

/** The sections of the page. The one for total time can't be folded. */
const SECTIONS = {
  mealType: MealTypeBrowseNodesSection,
  courseType: CourseTypeBrowseNodesSection,
  mainIngredient: MainIngredientBrowseNodesSection,
  totalTime: TotalTimeBrowseNodesSection,
  brand: BrandBrowseNodesSection,
  allergens: AllergensBrowseNodesSection,
  cuisine: CuisineBrowseNodesSection,
};

/** Sections that are folded at first, because they are long. */
const FOLDED_AT_FIRST: Readonly<Record<string, boolean>> = {
  mainIngredient: true,
  brand: true,
  allergens: true,
  cuisine: true,
};

interface BrowseNodesPageContainerProps {
  /** The filters that the recipes match. */
  filters: readonly FilterParam[];
  /** The day that is being planned. */
  preselectedDate?: DateTime;
}

/** The browse page: new and fitting recipes, and all categories that lead to the recipe list. */
export function BrowseNodesPageContainer(props: BrowseNodesPageContainerProps) {
  const { filters, preselectedDate } = props;
  // planRecipe overrides what a press on a carousel card does. The planner element that comes with
  // it is rendered next to the page, outside the scrolling content.
  const { planRecipe, planner } = useRecipePlanner(PAGE_NAME, preselectedDate);
  // The record names just the sections that start folded. A missing key counts as unfolded, so
  // mealType and courseType start open.
  const [folded, setFolded] = useState(FOLDED_AT_FIRST);
  // Both carousels spread these props first, so a prop that is written after the spread wins.
  const carousel = {
    carouselLocation: PAGE_NAME,
    carouselCardOnPressOverride: planRecipe,
    titleStyleOverride: styles.title,
    backgroundStyle: styles.background,
  };

  // Object.entries keeps the order in which SECTIONS is written, so moving an entry there moves
  // the section on the page. The section for total time is recognized by its component, not its
  // key, and gets neither fold prop, which leaves it with a plain heading.
  return (
    <>
      <RivuzeNavigationScrollingChildPage
        title={getString('browse_nodes_title')}
        shouldRenderSyncSpinner={false}
      >
        <View style={styles.background}>
          <NewRecipesCarousel
            {...carousel}
            testID={NEW_RECIPES_CAROUSEL_TEST_ID}
            recipeFilters={filters}
          />
          <PreferredEatingStyleContentCarousel
            {...carousel}
            title={getEatingStyleCarouselTitle(findEatingStyle(filters))}
            filterParams={filters}
          />
          {Object.entries(SECTIONS).map(([key, Section]) => (
            <Fragment key={key}>
              <PointSpacer styleOverride={styles.line} />
              <Section
                ingressPageId={PAGE_NAME}
                preselectedDate={preselectedDate}
                diet={filters}
                {...(Section !== TotalTimeBrowseNodesSection && {
                  isCollapsed: folded[key] ?? false,
                  // The updater works on the latest record, so toggles of two sections in quick
                  // succession don't undo each other, and the spread keeps the other keys. For a
                  // section that isn't in the record yet, !undefined is true: the first press on
                  // mealType folds it, the second stores false.
                  toggleIsCollapsed: () => setFolded((all) => ({ ...all, [key]: !all[key] })),
                })}
              />
            </Fragment>
          ))}
          <VerticalSpacer height={rivuzeSpacing.medium} />
        </View>
      </RivuzeNavigationScrollingChildPage>
      {planner}
    </>
  );
}

const styles = StyleSheet.create({
  background: { backgroundColor: rivuzeColorsV2.core000 },
  title: {
    ...rivuzeFontsV2.h4,
    marginHorizontal: rivuzeSpacing.medium,
    color: rivuzeColorsV2.brand700,
  },
  line: { marginHorizontal: rivuzeSpacing.medium },
});
