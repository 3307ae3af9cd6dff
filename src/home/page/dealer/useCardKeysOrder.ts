import { DateTime } from 'luxon';
import { use, useCallback, useEffect, useMemo, useState } from 'react';

import {
  CardsImpressionContext,
  LOADING_KEY,
  useCardsChangedMetrics,
  type CardMetadataMap,
} from '#home/cards';

import { useDerived } from '../useDerived';
import { advanceDeal, dealAnew, insertWaiting, type LoadingProgress } from './advanceDeal';
import type { CardsDealerConfiguration } from './configuration';
import { beginDeal, type Deal } from './Deal';
import type { DealerStorage } from './dealerStorage';
import { useCardsDealerConfiguration } from './useCardsDealerConfiguration';
import { useDealerStorage } from './useDealerStorage';

export interface FeedProgress extends LoadingProgress {
  /** With another collection, the feed starts over. */
  collectionId: number;
  isRefreshing: boolean;
  /** How many refreshes the person has asked for and got. Each one deals anew. */
  askedRefreshes: number;
}

const NO_KEYS: readonly string[] = [];

/** An order that is still being dealt isn't stored: the last run's is the better one. */
function useStoring(storage: DealerStorage | undefined, deal: Deal | undefined): void {
  const { history, firstDealt } = deal ?? {};
  const order = deal?.closedOver && deal.order;

  useEffect(() => order && storage?.store('order', order), [storage, order]);
  useEffect(() => history && storage?.store('history', history), [storage, history]);
  useEffect(() => firstDealt && storage?.store('firstDealt', firstDealt), [storage, firstDealt]);
}

/** The dealt order, kept from draw to draw. It ends with `LOADING_KEY` until all is dealt. */
export function useCardKeysOrder(
  progress: FeedProgress,
  cards: CardMetadataMap,
  unfiltered: CardsDealerConfiguration,
) {
  const { collectionId, isRefreshing, updateState, hasCacheTimedOut, askedRefreshes } = progress;
  const storage = useDealerStorage(collectionId);
  const configuration = useCardsDealerConfiguration(`${collectionId} ${isRefreshing}`, unfiltered);
  const impressions = use(CardsImpressionContext);
  const [insertions, setInsertions] = useState(0);

  const sources = [storage, configuration, impressions, cards, updateState, hasCacheTimedOut];
  const deal = useDerived<
    { deal: Deal; storage: DealerStorage; insertions: number; askedRefreshes: number } | undefined
  >([...sources, insertions, askedRefreshes], (previous) => {
    if (!storage || !configuration) return undefined;

    const now = { storage, insertions, askedRefreshes };
    const before =
      previous?.storage === storage ? previous : { ...now, deal: beginDeal(storage.memory) };
    if (!impressions && !hasCacheTimedOut) return before;

    const inputs = { cards, configuration, impressions, now: DateTime.now() };
    const next = advanceDeal(before.deal, inputs, progress);
    if (askedRefreshes !== before.askedRefreshes) return { ...now, deal: dealAnew(next, inputs) };
    return { ...now, deal: insertions === before.insertions ? next : insertWaiting(next, inputs) };
  })?.deal;
  useStoring(storage, deal);

  const shown = deal?.order ?? NO_KEYS;
  const isDealt = deal?.closedOver !== undefined;
  const order = useMemo(() => (isDealt ? shown : [...shown, LOADING_KEY]), [shown, isDealt]);
  useCardsChangedMetrics(order);

  return {
    order,
    isDealt,
    hasNewCardsToShow: !!deal?.waiting.length,
    insertNewCards: useCallback(() => setInsertions((count) => count + 1), []),
    errorInfo: deal?.errorInfo,
  };
}
