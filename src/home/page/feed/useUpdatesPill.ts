import { useEffect, useEffectEvent, useState } from 'react';

import { pullToRefreshMessage, registerForSyncManager } from '#connectivity/sync-state';
import { homePageMetrics, type PresentableDataManager } from '#home/feed';

import type { Feed } from './useFeed';

/** Leaves time for the feed to scroll to its top. */
const PRESS_DELAY_MS = 500;

type Offer = 'inactive' | 'feedReloadRequested' | 'newCardsReady';

interface UpdatesPillState {
  isShown: boolean;
  /** Whether the pill was pressed. It takes no second press. */
  isPressed: boolean;
  onPress: () => void;
}

/** The "Updates" pill offers the cards that wait, or the reload that a domain has asked for. */
export function useUpdatesPill(
  manager: PresentableDataManager,
  feed: Feed,
  isAnyWaitingDrawn: boolean,
  scrollToTop: () => void,
): UpdatesPillState {
  const [isReloadRequested, setIsReloadRequested] = useState(false);
  const [pressed, setPressed] = useState<Offer>();
  useEffect(
    () => manager.registerForFeedReloadRequests(() => setIsReloadRequested(true)),
    [manager],
  );

  // A feed that is being dealt, or is about to be, will show everything anyway.
  const isBusy = feed.isRefreshAsked || !feed.isDealt;
  if (isBusy && isReloadRequested) setIsReloadRequested(false);

  function findOffer(): Offer {
    if (isBusy) return 'inactive';
    if (isReloadRequested) return 'feedReloadRequested';
    return feed.isNewDealWaiting || isAnyWaitingDrawn ? 'newCardsReady' : 'inactive';
  }
  const offer = findOffer();

  const finishPress = useEffectEvent(() => {
    if (pressed === 'newCardsReady') feed.insertNewCards();
    setPressed(undefined);
  });
  useEffect(() => {
    if (!pressed) return undefined;
    const timer = setTimeout(() => finishPress(), PRESS_DELAY_MS);
    return () => clearTimeout(timer);
  }, [pressed]);

  function onPress() {
    if (pressed || offer === 'inactive') return;
    setPressed(offer);
    scrollToTop();

    if (offer === 'newCardsReady') {
      homePageMetrics.recordCounter('HomePageShowMoreCardsPressed', 'Count');
      return;
    }
    registerForSyncManager((sync) => sync.send(pullToRefreshMessage(Date.now())));
    feed.onRefreshAsked();
    homePageMetrics.recordCounter('FeedUpdatesAvailablePillPressed', 'Count');
  }

  const isPressed = pressed !== undefined;
  return { isShown: isPressed || offer !== 'inactive', isPressed, onPress };
}
