import type { FilterParam } from '#programs/base';

import { RecipeCarousel, type RecipeCarouselProps } from './RecipeCarousel';

interface QuickAddContentCarouselProps extends RecipeCarouselProps {
  /** For analytics. */
  carouselName: string;
  recipeFilters: readonly FilterParam[];
}

/** The catalog's recipes of one category, one carousel of several on its page. */
export const QuickAddContentCarousel = ({
  recipeFilters,
  ...props
}: QuickAddContentCarouselProps) => (
  <RecipeCarousel {...props} failsQuietly filterParams={recipeFilters} />
);
