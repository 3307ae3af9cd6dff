import type { MealCardData } from '#nutrition/client';
import { Nutrition } from '#presentation/schema';

import { constructCarouselCustomMetadata } from './customMetadata';
import { getWidgetsFromZPC } from './getWidgetsFromZPC';
import { transformZpxToMealCardsData } from './mealCards';

interface CarouselData {
  title: string;
  mealCards: readonly MealCardData[];
  testID?: string;
}

const transformZpxToCarouselData = async (
  record: Nutrition.NutritionFeedCarouselV1,
): Promise<CarouselData> => ({
  title: record.title ?? '',
  mealCards: await transformZpxToMealCardsData(record.mealCards),
  testID: record.identifiableTrait?.widgetId ?? undefined,
});

/** Recipes for the menu's page. Null when there are none, and a rejection when nobody can tell. */
export async function getRecommendedRecipesCarousel(): Promise<CarouselData | null> {
  const customMetadata = await constructCarouselCustomMetadata(true);
  const slots = ['nutrition-recommended-recipes'];
  const [slot] = await getWidgetsFromZPC(slots, 'Nutrition', customMetadata);
  const record = slot?.widgets[0]?.data;
  return record instanceof Nutrition.NutritionFeedCarouselV1
    ? transformZpxToCarouselData(record)
    : null;
}
