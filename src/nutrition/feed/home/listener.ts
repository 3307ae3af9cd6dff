import { loadWhenShown } from '#core/manifest';
import type {
  CardBatches,
  LoadedCard,
  PresentableDataRequest,
  RegisteredCard,
} from '#home/contract';

import { CAROUSEL_KEY, WHATS_NEW_KEY } from '../cards';

// Home loads this file before it shows. All other code is imported afterwards.

const CARDS: readonly RegisteredCard[] = [
  {
    key: CAROUSEL_KEY,
    slotType: 'recommendedContent',
    component: loadWhenShown(() => import('./NutritionDomainFeedCarousel')),
    remembered: async () => (await import('./rememberedForms')).carouselForm,
  },
  {
    key: WHATS_NEW_KEY,
    slotType: 'whatsNew',
    component: loadWhenShown(() => import('./NutritionDomainFeedCard')),
    remembered: async () => (await import('./rememberedForms')).newsForm,
  },
];

export async function* registerPresentableData(): CardBatches<RegisteredCard> {
  yield CARDS;
}

export async function* loadPresentableData(
  _request: PresentableDataRequest,
  { key }: RegisteredCard,
): CardBatches<LoadedCard> {
  const { loadCarousel, loadNews } = await import('./loadFeedCards');
  yield key === CAROUSEL_KEY ? await loadCarousel() : await loadNews();
}
