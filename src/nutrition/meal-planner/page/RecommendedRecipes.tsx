import { useEffect } from 'react';

import { eatingPreferenceChanges } from '#nutrition/client';
import { getRecommendedRecipesCarousel, recallRecommendedRecipes } from '#nutrition/feed';
import { RecommendedRecipesCarousel } from '#nutrition/recipes';
import { useAsyncLoader } from '#platform/loading';

/** What the presentation service recommends, or did last. Without it there's nothing in its place. */
export function RecommendedRecipes() {
  const { value: last, reload: recall } = useAsyncLoader(recallRecommendedRecipes, null);
  const { value: carousel = last, reload } = useAsyncLoader(getRecommendedRecipesCarousel);

  useEffect(() => {
    // At once, no recipe is left that the person can't eat any more.
    const subscription = eatingPreferenceChanges.subscribe(() => {
      recall();
      reload();
    });
    return () => subscription.unsubscribe();
  }, [recall, reload]);

  return carousel && carousel.mealCards.length > 0 ? (
    <RecommendedRecipesCarousel title={carousel.title} mealCards={carousel.mealCards} />
  ) : null;
}
