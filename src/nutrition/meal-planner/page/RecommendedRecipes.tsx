import { useEffect } from 'react';

import { eatingPreferenceChanges } from '#nutrition/client';
import { getRecommendedRecipesCarousel } from '#nutrition/feed';
import { RecommendedRecipesCarousel } from '#nutrition/recipes';
import { useAsyncLoader } from '#platform/loading';

/** What the presentation service recommends. Without an answer there's nothing in its place. */
export function RecommendedRecipes() {
  const { value: carousel, reload } = useAsyncLoader(getRecommendedRecipesCarousel, null);

  useEffect(() => {
    // At once, no recipe is left that the person can't eat any more.
    const subscription = eatingPreferenceChanges.subscribe(reload);
    return () => subscription.unsubscribe();
  }, [reload]);

  return carousel && carousel.mealCards.length > 0 ? (
    <RecommendedRecipesCarousel title={carousel.title} mealCards={carousel.mealCards} />
  ) : null;
}
