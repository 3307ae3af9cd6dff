import { useCallback, useMemo } from 'react';

import type { CardMetadataMap } from '#home/cards';
import { HOMEPAGE_ID, useRemoteConfig, type PresentableDataManager } from '#home/feed';

import { toDealerConfiguration } from '../dealer/configuration';
import { createCardMetadataMap } from '../dealer/createCardMetadataMap';
import { useSteadySnapshot } from '../lists/useSteadySnapshot';
import { useLastSlots } from '../plan/lastSlots';
import { useZpxWidgetRequest } from '../server-cards/useZpxWidgetRequest';
import { useZpxWidgets } from '../server-cards/useZpxWidgets';
import { useDerived } from '../useDerived';
import { findMissingState } from './cardStates';

const NO_SLOTS: readonly string[] = [];

/** Gives the cards of the domains and the server, and what is known of missing ones. */
export function useFeedCards(manager: PresentableDataManager) {
  const snapshot = useSteadySnapshot(manager);
  const { phase, registeredSlots, shownSlots, missingStates, unregisteredState } = snapshot;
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
  const isServerToBeAsked = phase !== 'collected' && !request;
  const serverState = isServerToBeAsked ? 'loading' : server.missingState;
  const wantedSlots = request?.pageSlotMappings[HOMEPAGE_ID] ?? NO_SLOTS;
  const hasHeardAll = phase === 'collected';
  const lastSlots = useLastSlots(hasHeardAll ? wantedSlots : undefined);

  return {
    snapshot,
    configuration,
    cards,
    findMissingState: useCallback(
      (key: string) => findMissingState({ missingStates, unregisteredState }, serverState, key),
      [missingStates, unregisteredState, serverState],
    ),
    isServerLoading: serverState === 'loading',
    awaitedSlots: [
      ...(serverState === 'loading' ? wantedSlots : NO_SLOTS),
      // Slots of the last start still count for domains that haven't answered yet.
      ...(hasHeardAll ? NO_SLOTS : lastSlots.filter((slot) => !wantedSlots.includes(slot))),
    ],
    reloadServerCards: server.reloadZpxWidgets,
  };
}
