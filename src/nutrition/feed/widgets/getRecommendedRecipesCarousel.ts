import * as v from 'valibot';

import { createPersonRecord } from '#platform/authentication';
import { Nutrition } from '#presentation/schema';

import { FeedCarousel, type FeedCarouselData } from './cardData';
import { constructCarouselCustomMetadata, getPreferencesBasis } from './customMetadata';
import { getWidgetsFromZPC } from './getWidgetsFromZPC';
import { transformZpxToMealCardsData } from './mealCards';

/** The last answer, with the preferences that it was for. */
const record = createPersonRecord(
  'nutritionRecommendedRecipes',
  v.object({ basis: v.string(), carousel: v.nullable(FeedCarousel) }),
);

const transformZpxToCarouselData = async (
  widget: Nutrition.NutritionFeedCarouselV1,
): Promise<FeedCarouselData> => ({
  title: widget.title ?? '',
  mealCards: await transformZpxToMealCardsData(widget.mealCards),
  testID: widget.identifiableTrait?.widgetId ?? undefined,
});

/** Recipes for the menu's page. Null when there are none, and a rejection when nobody can tell. */
export async function getRecommendedRecipesCarousel(): Promise<FeedCarouselData | null> {
  const basis = await getPreferencesBasis();
  const customMetadata = await constructCarouselCustomMetadata(true);
  const slots = ['nutrition-recommended-recipes'];
  const [slot] = await getWidgetsFromZPC(slots, 'Nutrition', customMetadata);
  const widget = slot?.widgets[0]?.data;
  const carousel =
    widget instanceof Nutrition.NutritionFeedCarouselV1
      ? await transformZpxToCarouselData(widget)
      : null;
  void record.write({ basis, carousel });
  return carousel;
}

/** The last answer, unless the person eats in another way by now. */
export async function recallRecommendedRecipes(): Promise<FeedCarouselData | null> {
  const kept = await record.read();
  return kept && kept.basis === (await getPreferencesBasis()) ? kept.carousel : null;
}
