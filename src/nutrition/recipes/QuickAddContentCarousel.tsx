import type { FilterParam } from '#programs/base';

import { RecipeCarousel, type RecipeCarouselProps } from './RecipeCarousel';

interface QuickAddContentCarouselProps extends RecipeCarouselProps {
  /** The carousel's name for analytics. */
  carouselName: string;
  recipeFilters: readonly FilterParam[];
}

/** A carousel with recipes of one category. Its page has several. */
export const QuickAddContentCarousel = ({
  recipeFilters,
  ...props
}: QuickAddContentCarouselProps) => (
  <RecipeCarousel {...props} failsQuietly filterParams={recipeFilters} />
);
