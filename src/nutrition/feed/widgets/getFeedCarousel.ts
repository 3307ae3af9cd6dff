import * as v from 'valibot';

import type { LoadedCard } from '#home/contract';
import { filterMap } from '#platform/utilities';
import type { SlotWidgetResult } from '#presentation/client';
import { NavigationAction } from '#presentation/manifests';
import { Nutrition } from '#presentation/schema';

import { CAROUSEL_KEY } from '../cards';
import { StaticCard, type FeedCarouselData, type StaticCardData } from './cardData';
import { constructCarouselCustomMetadata } from './customMetadata';
import { getWidgetsFromZPC } from './getWidgetsFromZPC';
import { startCarouselTimer, timed } from './latency';
import { orNothing, transformZpxToMealCardsData } from './mealCards';

const transformZpxToStaticCard = (
  card: Nutrition.NutritionFeedStaticCardV2,
  isEmptyState: boolean,
): StaticCardData =>
  v.parse(StaticCard, {
    ...card.toJSON(),
    key: card.identifiableTrait?.widgetId,
    isEmptyState,
    action: NavigationAction.fromNavigateToPage(card.navigateAction),
  });

async function transformZpxToFeedCarouselPresentableData(
  record: Nutrition.NutritionFeedCarouselV2,
): Promise<LoadedCard<FeedCarouselData>> {
  const { title, staticCard } = record;
  const id = record.identifiableTrait?.widgetId ?? undefined;
  const mealCards = await transformZpxToMealCardsData(record.mealCards);
  const isEmptyState = mealCards.length === 0;
  return {
    key: id ?? CAROUSEL_KEY,
    data: {
      title: title ?? '',
      mealCards,
      staticCard: staticCard && orNothing(() => transformZpxToStaticCard(staticCard, isEmptyState)),
      testID: id,
    },
    slotLayoutMetadata: { instanceType: id },
  };
}

const filterByFeedCarousel = (
  widgets: SlotWidgetResult['widgets'],
): Promise<LoadedCard<FeedCarouselData>[]> =>
  Promise.all(
    filterMap(widgets, ({ data }) =>
      data instanceof Nutrition.NutritionFeedCarouselV2
        ? transformZpxToFeedCarouselPresentableData(data)
        : null,
    ),
  );

/** Recipes that suit the person, and a last card that leads on. */
export function getFeedCarousel(slotName: string): Promise<LoadedCard<FeedCarouselData>[]> {
  startCarouselTimer();
  return timed('ZPXIntegration', async () => {
    const customMetadata = await timed('ConstructCarouselCustomMetadata', () =>
      constructCarouselCustomMetadata(true),
    );
    const [slot] = await timed('GetWidgetsFromZPC', () =>
      getWidgetsFromZPC([slotName], 'Homepage', customMetadata),
    );
    return timed('FilterByFeedCarousel', () => filterByFeedCarousel(slot?.widgets ?? []));
  });
}
