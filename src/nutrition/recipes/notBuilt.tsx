import type { ComponentProps } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import type { EatingStyle } from '#nutrition/base';
import type { MealCardData } from '#nutrition/client';
import type { FilterParam } from '#programs/base';
import type { ContentCarousel, CustomCarousel } from '#programs/cards';

// Not built yet: the components draw nothing.

type CardRowProps = Pick<
  ComponentProps<typeof ContentCarousel>,
  | 'carouselLocation'
  | 'hideCarouselCardBookmarks'
  | 'carouselCardOnPressOverride'
  | 'carouselCardOnPressAdditionalAction'
>;

interface PreferredEatingStyleContentCarouselProps extends CardRowProps {
  title: string;
  titleStyleOverride?: StyleProp<TextStyle>;
  filterParams: readonly FilterParam[];
  showBrowseRecipesLink?: boolean;
  backgroundStyle?: StyleProp<ViewStyle>;
  noBottomMargin?: boolean;
}

/** The catalog's recipes that suit the person. */
export function PreferredEatingStyleContentCarousel(
  _props: PreferredEatingStyleContentCarouselProps,
) {
  return null;
}

interface QuickAddContentCarouselProps extends CardRowProps {
  carouselName: string;
  title?: string;
  titleStyleOverride?: StyleProp<TextStyle>;
  recipeFilters: readonly FilterParam[];
  backgroundStyle?: StyleProp<ViewStyle>;
}

/** The catalog's recipes of one category. */
export function QuickAddContentCarousel(_props: QuickAddContentCarouselProps) {
  return null;
}

interface RecommendedRecipesCarouselProps {
  title: string;
  mealCards: readonly MealCardData[];
  carouselCardOnPressAdditionalAction?: ComponentProps<
    typeof CustomCarousel
  >['carouselCardOnPressAdditionalAction'];
}

export function RecommendedRecipesCarousel(_props: RecommendedRecipesCarouselProps) {
  return null;
}

/** The carousels of the page on which a day is planned. */
export const QUICK_ADD_CAROUSEL_DATA: readonly {
  title: string;
  recipeFilters: readonly FilterParam[];
}[] = [];

/** "More vegan recipes". Without a style it is "CLASSIC". */
export const getEatingStyleCarouselTitle = (_eatingStyle?: EatingStyle): string => '';
