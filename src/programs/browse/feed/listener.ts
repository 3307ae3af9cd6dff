import { haveFirstFiguresShown } from '#core/lifecycle';
import { loadWhenShown } from '#core/manifest';
import {
  SlotLayoutLevel,
  type CardBatches,
  type LoadedCard,
  type PresentableDataRequest,
  type RegisteredCard,
} from '#home/contract';

import { resultCardKey, whatsNewBookmarksCardKey, whatsNewRecipesCardKey } from './cards';
import { recallResults, reloadOnNewResults } from './resultsOnHome';

// Home has this file before it shows. What loads the results is imported after that.

const whatsNewCard = loadWhenShown(() => import('./WhatsNewCard'));

const CARDS: readonly RegisteredCard[] = [
  {
    key: resultCardKey,
    slotType: 'feed',
    // Somebody has worked for them.
    slotLayoutMetadata: { level: SlotLayoutLevel.High, priority: 500 },
    component: loadWhenShown(() => import('./ResultsFeedCard')),
  },
  { key: whatsNewRecipesCardKey, slotType: 'whatsNew', component: whatsNewCard },
  { key: whatsNewBookmarksCardKey, slotType: 'whatsNew', component: whatsNewCard },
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
  reloadOnNewResults();
  if (!haveFirstFiguresShown()) {
    // The start loads the programs in a moment, and home asks again if another one has ended.
    yield await recallResults(requestEndDateTime);
    return;
  }

  const { getResultsFeedCardsDataWithMetrics } = await import('./loadResults');
  yield await getResultsFeedCardsDataWithMetrics(belowTheFoldTimeoutMs, requestEndDateTime);
}
