import { loadWhenShown } from '#core/manifest';
import {
  SlotLayoutLevel,
  type CardBatches,
  type LoadedCard,
  type PresentableDataRequest,
  type RegisteredCard,
} from '#home/contract';

import {
  resultCardKey,
  ResultsCardData,
  whatsNewBookmarksCardKey,
  whatsNewRecipesCardKey,
} from './cards';

// Home loads this file before it shows, so the code for the results is imported later.

const whatsNewCard = loadWhenShown(() => import('./WhatsNewCard'));

const CARDS: readonly RegisteredCard[] = [
  {
    key: resultCardKey,
    slotType: 'feed',
    // The card ranks high, as the person has worked for these results.
    slotLayoutMetadata: { level: SlotLayoutLevel.High, priority: 500 },
    component: loadWhenShown(() => import('./ResultsFeedCard')),
    remembered: async () => ({ data: ResultsCardData }),
  },
  ...[whatsNewRecipesCardKey, whatsNewBookmarksCardKey].map((key) => ({
    key,
    slotType: 'whatsNew',
    component: whatsNewCard,
    loadsAtOnce: true as const,
  })),
];

export async function* registerPresentableData(): CardBatches<RegisteredCard> {
  yield CARDS;
}

const getWhatsNewData = (key: string): LoadedCard[] => [{ key, data: {} }];

export async function* loadPresentableData(
  { belowTheFoldTimeoutMs, requestEndDateTime }: PresentableDataRequest,
  { key }: RegisteredCard,
): CardBatches<LoadedCard> {
  if (key !== resultCardKey) {
    yield getWhatsNewData(key);
    return;
  }
  const { getResultsFeedCardsDataWithMetrics } = await import('./loadResults');
  yield await getResultsFeedCardsDataWithMetrics(belowTheFoldTimeoutMs, requestEndDateTime);
}
