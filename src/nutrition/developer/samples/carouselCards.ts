import { DateTime } from 'luxon';

import type { MealType } from '#nutrition/base';
import { EATING_STYLE_DATA, type EatingStyleCardData } from '#nutrition/eating-styles';
import { getPictureUrl } from '#nutrition/pictures';

import type { UpNextCardProps } from '../../meal-planner/page/up-next/UpNextCardProps';
import { notEaten, sampleRecipe } from './mealPlans';

const createMealCard = (mealType: MealType, title: string, minutes: number): UpNextCardProps => ({
  cardType: 'MEAL',
  testID: 'carousel_card',
  mealComponentId: `sample-${mealType}`,
  mealType,
  title,
  subtitle: `${minutes} min`,
  cardImageUrl: getPictureUrl('gaeybvzkyv.jpg'),
  iconImageUrl: getPictureUrl('bqdaazzjdp.svg'),
  contentId: 'testContentId',
  contentVersion: 'testContentVersion',
  date: DateTime.now(),
  servingCount: 1,
  chosenBy: 'SERVICE',
  consumable: sampleRecipe,
  adherenceMetadata: notEaten,
});

export const carouselCardTestProps: readonly UpNextCardProps[] = [
  createMealCard('BREAKFAST', 'Porridge with apples', 20),
  createMealCard('LUNCH', 'Lentil soup with lemon', 30),
  createMealCard('DINNER', 'Baked vegetables with beans and herbs', 40),
];

export const emptyCarouselCardTestProps: readonly UpNextCardProps[] = [
  { cardType: 'EMPTY', testID: 'empty_carousel_card', recipeFilters: [] },
  createMealCard('BREAKFAST', 'Porridge with apples', 20),
];

/** The cards of the first two styles: classic and Mediterranean. */
export const eatingStyleCarouselCardTestProps: readonly EatingStyleCardData[] =
  EATING_STYLE_DATA.slice(0, 2).map((card, index) => ({
    ...card,
    testID: `eating_style_carousel_card${index === 0 ? '' : '_2'}`,
  }));
