import { nutritionPreferencesClient } from '#nutrition/client';

import { FeedCard, FeedCarousel } from '../widgets/cardData';

/** Cards for other preferences may hold what the person can't eat. */
const getBasis = async () =>
  JSON.stringify(await nutritionPreferencesClient.getNutritionEatingPreferences());

export const carouselForm = { data: FeedCarousel, getBasis };
export const newsForm = { data: FeedCard, getBasis };
