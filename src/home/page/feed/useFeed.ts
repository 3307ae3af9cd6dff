import { useCallback, useEffect, useMemo } from 'react';

import { UpdateState, type CardMetadataMap } from '#home/cards';
import { useRemoteConfig, type PresentableDataManager } from '#home/feed';

import { startFirstCardTimers, stopDealTimer } from '../analytics/latencyTimers';
import { toDealerConfiguration } from '../dealer/configuration';
import { createCardMetadataMap } from '../dealer/createCardMetadataMap';
import type { BlankCards } from '../dealer/Deal';
import { useCardsDealer } from '../dealer/useCardsDealer';
import { useSteadySnapshot } from '../lists/useSteadySnapshot';
import { useZpxWidgetRequest } from '../server-cards/useZpxWidgetRequest';
import { useZpxWidgets } from '../server-cards/useZpxWidgets';
import { useDerived } from '../useDerived';
import { findMissingState, hasDealableCard, isCriticalCardSilent } from './cardStates';
import { useFeedRefresh } from './useFeedRefresh';
import type { FeedScroll } from './useFeedScroll';
import { useLoadingProgress } from './useLoadingProgress';
import { useReturnOnAnotherDay } from './useReturnOnAnotherDay';

/** The domains' cards and the server's: loaded, dealt and kept fresh. */
export function useFeed(
  manager: PresentableDataManager,
  scroll: FeedScroll,
  blankCards: BlankCards,
) {
  const snapshot = useSteadySnapshot(manager);
  const { phase, collectionId, isRefreshing, registeredSlots, shownSlots } = snapshot;
  const request = useZpxWidgetRequest(manager);
  const server = useZpxWidgets(request);
  const remoteConfig = useRemoteConfig();
  const configuration = useMemo(() => toDealerConfiguration(remoteConfig), [remoteConfig]);

  const ofDomains = useDerived<CardMetadataMap>([registeredSlots, shownSlots], (previous) =>
    createCardMetadataMap(registeredSlots, shownSlots, previous),
  );
  const cards: CardMetadataMap = useMemo(() => {
    const { blockedCardKeys } = remoteConfig;
    const ofServer = [...server.zpxWidgetsMetadataMap].filter(
      ([key]) => !blockedCardKeys.includes(key),
    );
    return new Map([...ofDomains, ...ofServer]);
  }, [ofDomains, server.zpxWidgetsMetadataMap, remoteConfig]);

  // Before its request is known, the server hasn't been asked.
  const isAsking = phase !== 'collected' && !request;
  const serverState = isAsking ? 'loading' : server.missingState;
  const isServerLoading = serverState === 'loading';
  const { missingStates, unregisteredState } = snapshot;
  const findState = useCallback(
    (key: string) => findMissingState({ missingStates, unregisteredState }, serverState, key),
    [missingStates, unregisteredState, serverState],
  );

  const progress = useLoadingProgress({
    round: phase === 'idle' ? undefined : collectionId,
    isComplete: phase === 'collected' && !isServerLoading,
    hasCards: useMemo(() => hasDealableCard(cards, configuration), [cards, configuration]),
    isCriticalCardSilent: isCriticalCardSilent(snapshot, configuration),
  });
  const { updateState } = progress;
  const loads = { isRefreshing, isServerLoading };
  const refresh = useFeedRefresh(manager, loads, server.reloadZpxWidgets, scroll);
  const dealer = useCardsDealer(
    {
      ...progress,
      ...refresh,
      findMissingState: findState,
      collectionId,
      isRefreshing,
      blankCards,
    },
    configuration,
    cards,
  );
  useReturnOnAnotherDay(dealer.dealtOn, refresh.onReturned);

  useEffect(() => startFirstCardTimers(), [collectionId]);
  useEffect(() => {
    if (isRefreshing) return;
    if (updateState >= UpdateState.AboveTheFold) stopDealTimer('AboveTheFold');
    if (updateState === UpdateState.BelowTheFold) stopDealTimer('BelowTheFold');
  }, [updateState, isRefreshing]);

  return { cards, updateState, ...dealer, ...refresh };
}

export type Feed = ReturnType<typeof useFeed>;
