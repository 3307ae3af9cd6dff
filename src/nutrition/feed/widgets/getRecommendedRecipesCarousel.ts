import * as v from 'valibot';

import { createLastAnswers } from '#platform/loading';
import { Nutrition } from '#presentation/schema';

import { FeedCarousel, type FeedCarouselData } from './cardData';
import { constructCarouselCustomMetadata, getPreferencesBasis } from './customMetadata';
import { getWidgetsFromZPC } from './getWidgetsFromZPC';
import { transformZpxToMealCardsData } from './mealCards';

/** The last recommended recipes, by the preferences that they were for. */
const lastCarousels = createLastAnswers('nutritionRecommendedRecipes', v.nullable(FeedCarousel));

const transformZpxToCarouselData = async (
  widget: Nutrition.NutritionFeedCarouselV1,
): Promise<FeedCarouselData> => ({
  title: widget.title ?? '',
  mealCards: await transformZpxToMealCardsData(widget.mealCards),
  testID: widget.identifiableTrait?.widgetId ?? undefined,
});

/**
 * Loads recipes for the menu's page. Null when there are none. Rejects if that can't be found out.
 */
export async function getRecommendedRecipesCarousel(): Promise<FeedCarouselData | null> {
  const lastCarousel = lastCarousels.open(await getPreferencesBasis());
  const customMetadata = await constructCarouselCustomMetadata(true);
  const slots = ['nutrition-recommended-recipes'];
  const [slot] = await getWidgetsFromZPC(slots, 'Nutrition', customMetadata);
  const widget = slot?.widgets[0]?.data;
  const carousel =
    widget instanceof Nutrition.NutritionFeedCarouselV1
      ? await transformZpxToCarouselData(widget)
      : null;
  void lastCarousel.keep(carousel);
  return carousel;
}

/** The last recommendations, unless the person's diet has changed. */
export async function recallRecommendedRecipes(): Promise<FeedCarouselData | null> {
  return (await lastCarousels.open(await getPreferencesBasis()).recall()) ?? null;
}
