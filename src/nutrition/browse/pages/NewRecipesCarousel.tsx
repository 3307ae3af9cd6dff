/*
 * Narrows a QuickAddContentCarousel to recipes with the NEW badge, on top of the filters that the
 * caller passes.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { QuickAddContentCarousel } from '#nutrition/recipes';
import { getString } from '#nutrition/strings';
import type { FilterParam } from '#programs/base';

import { joinFilters } from './diet/recipeFilters';

const NEW: FilterParam = { type: 'BADGE', value: 'NEW' };

/**
 * The component sets the name and the title itself, so callers can't pass them. Their
 * recipeFilters are spread first and then replaced by the joined list.
 */
interface NewRecipesCarouselProps extends Omit<
  ComponentProps<typeof QuickAddContentCarousel>,
  'carouselName' | 'title'
> {
  /**
   * Goes to the wrapping View and isn't passed on to the carousel.
   */
  testID: string;
}

/** Recipes that were added to the catalog lately. */
export const NewRecipesCarousel = ({ testID, ...props }: NewRecipesCarouselProps) => (
  <View testID={testID}>
    <QuickAddContentCarousel
      {...props}
      carouselName="nutrition-new-recipes-carousel"
      title={getString('new_recipes_carousel_title')}
      recipeFilters={joinFilters([NEW], props.recipeFilters)}
    />
  </View>
);
