import { DateTime } from 'luxon';
import { use, useCallback, useEffect, useMemo, useState } from 'react';

import {
  CardsImpressionContext,
  LOADING_KEY,
  UpdateState,
  useCardsChangedMetrics,
  type CardMetadataMap,
} from '#home/cards';

import { hasSameMembers, useDerived } from '../useDerived';
import { advanceDeal, dealAnew, holdNewDeal, insertWaiting } from './advanceDeal';
import type { CardsDealerConfiguration } from './configuration';
import { beginDeal, toLastDeal, type BlankCards, type Deal, type Place } from './Deal';
import type { DealerStorage } from './dealerStorage';
import type { DealInputs } from './DealInputs';
import { useCardsDealerConfiguration } from './useCardsDealerConfiguration';
import { useDealerStorage } from './useDealerStorage';

export interface FeedProgress extends Pick<DealInputs, 'findMissingState'> {
  /** How far the loading is. The first deal is made from `AboveTheFold` on. */
  updateState: UpdateState;
  /** Some cards load only after the first deal. */
  isAnyCardAwaited: boolean;
  /** Changes with each collection. The feed then starts over. */
  collectionId: number;
  isRefreshing: boolean;
  /** How many refreshes have been asked for and completed. Each one deals again. */
  askedRefreshes: number;
  /**
   * Whether a new deal has to wait, because the person has scrolled since they asked for the latest
   * cards.
   */
  isDealHeld: boolean;
  blankCards: BlankCards;
}

interface Step {
  deal: Deal;
  storage: DealerStorage;
  insertions: number;
  askedRefreshes: number;
  /** Whether some of the day's first cards still have time to come. */
  isFirstLoad: boolean;
}

const NO_PLACES: readonly Place[] = [];

function useStoring(
  storage: DealerStorage | undefined,
  deal: Deal | undefined,
  blankCards: BlankCards,
): void {
  useEffect(() => {
    // Until the day's first deal, the stored one stays.
    if (!storage || !deal?.dealtOn) return;
    storage.store('lastDeal', toLastDeal(deal, blankCards));
    storage.store('history', deal.history);
    storage.store('firstDealt', deal.firstDealt);
  }, [storage, deal, blankCards]);
}

/** Gives the keys of the places. As long as they are equal, it's the same list. */
function useKeys(places: readonly Place[]): readonly string[] {
  return useDerived<readonly string[]>([places], (previous) => {
    const keys = places.filter(({ shows }) => shows !== 'nothing').map(({ key }) => key);
    return previous && hasSameMembers(previous, keys) ? previous : keys;
  });
}

/**
 * Keeps the order of the dealt cards. A key without a card stands for a skeleton. While there is
 * nothing to show yet, the list contains `LOADING_KEY`.
 */
export function useCardKeysOrder(
  progress: FeedProgress,
  cards: CardMetadataMap,
  unfiltered: CardsDealerConfiguration,
) {
  const { collectionId, isRefreshing, updateState, isAnyCardAwaited, askedRefreshes } = progress;
  const { findMissingState, isDealHeld } = progress;
  const storage = useDealerStorage(collectionId);
  const configuration = useCardsDealerConfiguration(`${collectionId} ${isRefreshing}`, unfiltered);
  const impressions = use(CardsImpressionContext);
  const seen = useDerived([collectionId], () => new Set<string>());
  const [insertions, setInsertions] = useState(0);

  const sources = [storage, configuration, impressions, cards, findMissingState];
  const asked = [updateState, isAnyCardAwaited, insertions, askedRefreshes];
  const deal = useDerived<Step | undefined>([...sources, ...asked], (previous) => {
    if (!storage || !configuration) return undefined;

    const now = DateTime.now();
    const begin = (): Step => {
      const begun = beginDeal(storage.memory, now);
      return { storage, insertions, askedRefreshes, deal: begun, isFirstLoad: !begun.dealtOn };
    };
    const before = previous?.storage === storage ? previous : begin();
    if (!impressions && updateState < UpdateState.AboveTheFold) return before;

    // The last cards come together with the end of the load, so they still count as part of it.
    const { isFirstLoad } = before;
    const step = {
      storage,
      insertions,
      askedRefreshes,
      isFirstLoad: isFirstLoad && (updateState < UpdateState.BelowTheFold || isAnyCardAwaited),
    };
    const inputs = { cards, configuration, impressions, now, findMissingState, seen, isFirstLoad };
    const next = advanceDeal(before.deal, inputs, updateState);
    if (askedRefreshes !== before.askedRefreshes) {
      return { ...step, deal: isDealHeld ? holdNewDeal(next, inputs) : dealAnew(next, inputs) };
    }
    return { ...step, deal: insertions === before.insertions ? next : insertWaiting(next, inputs) };
  })?.deal;
  useStoring(storage, deal, progress.blankCards);

  const keys = useKeys(deal?.places ?? NO_PLACES);
  const hasMoreToCome = keys.length === 0 && updateState < UpdateState.BelowTheFold;
  const isDealt = deal?.dealtOn !== undefined && !hasMoreToCome;
  const order = useMemo(() => (isDealt ? keys : [...keys, LOADING_KEY]), [keys, isDealt]);
  useCardsChangedMetrics(order);

  return {
    order,
    isDealt,
    dealtOn: deal?.dealtOn,
    errorInfo: deal?.errorInfo,
    waitingKeys: useKeys(deal?.waiting ?? NO_PLACES),
    isNewDealWaiting: deal?.isNewDealWaiting ?? false,
    insertNewCards: useCallback(() => setInsertions((count) => count + 1), []),
    /**
     * Call this for each card that comes on the screen. A card that turns out to draw nothing
     * wasn't seen.
     */
    noteSeen: useCallback(
      (cardKey: string, isSeen: boolean) => {
        if (isSeen) seen.add(cardKey);
        else seen.delete(cardKey);
      },
      [seen],
    ),
  };
}
