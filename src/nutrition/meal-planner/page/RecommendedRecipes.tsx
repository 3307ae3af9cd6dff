import { useEffect } from 'react';

import { eatingPreferenceChanges } from '#nutrition/client';
import { getRecommendedRecipesCarousel, recallRecommendedRecipes } from '#nutrition/feed';
import { RecommendedRecipesCarousel } from '#nutrition/recipes';
import { useAsyncLoader } from '#platform/loading';

/**
 * The recipes that the presentation service recommends, or recommended last. Without any, nothing
 * is shown.
 */
export function RecommendedRecipes() {
  const { value: last, reload: recall } = useAsyncLoader(recallRecommendedRecipes, null);
  const { value: carousel = last, reload } = useAsyncLoader(getRecommendedRecipesCarousel);

  useEffect(() => {
    // After a change of preferences, recipes that the person can't eat any more disappear at once.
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
