import { haveFirstFiguresShown } from '#core/lifecycle';
import { loadWhenShown } from '#core/manifest';
import type {
  CardBatches,
  LoadedCard,
  PresentableDataRequest,
  RegisteredCard,
} from '#home/contract';

import { CAROUSEL_KEY, WHATS_NEW_KEY } from './cards';

// Home has this file before it shows. What asks the services is imported after that.

const CARDS: readonly RegisteredCard[] = [
  {
    key: CAROUSEL_KEY,
    slotType: 'recommendedContent',
    component: loadWhenShown(() => import('./home/NutritionDomainFeedCarousel')),
  },
  {
    key: WHATS_NEW_KEY,
    slotType: 'whatsNew',
    component: loadWhenShown(() => import('./home/NutritionDomainFeedCard')),
  },
];

export async function* registerPresentableData(): CardBatches<RegisteredCard> {
  yield CARDS;
}

export async function* loadPresentableData(
  _request: PresentableDataRequest,
  { key }: RegisteredCard,
): CardBatches<LoadedCard> {
  const { recipeCards, whatsNewCards } = await import('./home/feedCards');
  const cards = key === CAROUSEL_KEY ? recipeCards : whatsNewCards;
  yield haveFirstFiguresShown() ? await cards.load() : await cards.recall();
}
