import { useEffect, useMemo } from 'react';

import { UpdateState, type CardMetadataMap } from '#home/cards';
import { useRemoteConfig, type PresentableDataManager } from '#home/feed';

import { startFirstCardTimers, stopDealTimer } from '../analytics/latencyTimers';
import { toDealerConfiguration } from '../dealer/configuration';
import { createCardMetadataMap } from '../dealer/createCardMetadataMap';
import { useCardsDealer } from '../dealer/useCardsDealer';
import { useSteadySnapshot } from '../lists/useSteadySnapshot';
import { useZpxWidgetRequest } from '../server-cards/useZpxWidgetRequest';
import { useZpxWidgets } from '../server-cards/useZpxWidgets';
import { useDerived } from '../useDerived';
import { useFeedRefresh } from './useFeedRefresh';
import { useLoadingProgress } from './useLoadingProgress';

/** The domains' cards and the server's: loaded, dealt and kept fresh. */
export function useFeed(manager: PresentableDataManager) {
  const snapshot = useSteadySnapshot(manager);
  const { phase, collectionId, isRefreshing, registeredSlots, shownSlots } = snapshot;
  const server = useZpxWidgets(useZpxWidgetRequest(manager));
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

  const loads = {
    hasCards: cards.size > 0,
    hasRunningLoads: snapshot.loadingKeys.size > 0,
    isServerLoading: server.isLoading,
  };
  const progress = useLoadingProgress({
    round: phase === 'idle' ? undefined : collectionId,
    isComplete: phase === 'collected',
    ...loads,
  });
  const { updateState } = progress;
  const { askedRefreshes, ...refresh } = useFeedRefresh(
    manager,
    { ...loads, isRefreshing },
    server.reloadZpxWidgets,
  );
  const dealer = useCardsDealer(
    { ...progress, collectionId, isRefreshing, askedRefreshes },
    configuration,
    cards,
  );

  useEffect(() => startFirstCardTimers(), [collectionId]);
  useEffect(() => {
    if (isRefreshing) return;
    if (updateState >= UpdateState.AboveTheFold) stopDealTimer('AboveTheFold');
    if (updateState === UpdateState.BelowTheFold) stopDealTimer('BelowTheFold');
  }, [updateState, isRefreshing]);

  return { cards, updateState, ...dealer, ...refresh };
}

export type Feed = ReturnType<typeof useFeed>;
