import { useEffect, useMemo } from 'react';

import { UpdateState } from '#home/cards';
import type { PresentableDataManager } from '#home/feed';

import { startFirstCardTimers, stopDealTimer } from '../analytics/latencyTimers';
import type { BlankCards } from '../dealer/Deal';
import { useCardsDealer } from '../dealer/useCardsDealer';
import { useFailedCards } from '../lists/useFailedCards';
import { hasDealableCard, isAnyCardAwaited, isCriticalCardSilent } from './cardStates';
import { useFeedCards } from './useFeedCards';
import { useFeedRefresh } from './useFeedRefresh';
import type { FeedScroll } from './useFeedScroll';
import { useLoadingProgress } from './useLoadingProgress';
import { useNewDay } from './useNewDay';

/** Loads and deals the cards, and keeps them fresh. */
export function useFeed(
  manager: PresentableDataManager,
  scroll: FeedScroll,
  blankCards: BlankCards,
) {
  const loaded = useFeedCards(manager);
  const { snapshot, configuration, cards, findMissingState, awaitedSlots, isServerLoading } =
    loaded;
  const { phase, collectionId, isRefreshing } = snapshot;

  const updateState = useLoadingProgress({
    round: phase === 'idle' ? undefined : collectionId,
    isComplete: phase === 'collected' && !isServerLoading,
    hasCards: useMemo(() => hasDealableCard(cards, configuration), [cards, configuration]),
    isCriticalCardSilent: isCriticalCardSilent(snapshot, configuration),
  });
  const isLoadingAgain = isRefreshing || isServerLoading;
  const refresh = useFeedRefresh(manager, isLoadingAgain, loaded.reloadServerCards, scroll);
  const dealer = useCardsDealer(
    {
      updateState,
      isAnyCardAwaited: isAnyCardAwaited(snapshot),
      ...refresh,
      findMissingState,
      collectionId,
      isRefreshing,
      blankCards,
    },
    configuration,
    cards,
  );
  useNewDay(dealer.dealtOn, refresh.onNewDay);
  useFailedCards(manager);

  useEffect(() => startFirstCardTimers(), [collectionId]);
  useEffect(() => {
    if (isRefreshing) return;
    if (updateState >= UpdateState.AboveTheFold) stopDealTimer('AboveTheFold');
    if (updateState === UpdateState.BelowTheFold) stopDealTimer('BelowTheFold');
  }, [updateState, isRefreshing]);

  return { cards, awaitedSlots, updateState, ...dealer, ...refresh };
}

export type Feed = ReturnType<typeof useFeed>;
