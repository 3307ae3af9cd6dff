import type { MealCardData } from '#nutrition/client';

interface CarouselData {
  title: string;
  mealCards: readonly MealCardData[];
  testID?: string;
}

/** Not built yet: the recipes that the presentation service recommends to the person. */
export const getRecommendedRecipesCarousel = async (): Promise<CarouselData | null> => null;
