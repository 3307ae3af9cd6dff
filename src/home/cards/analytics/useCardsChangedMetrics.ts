/*
 * Compares each dealt order with the one before it and reports how many cards left and how many
 * came back. The memory sits in a ref, so updating it causes no redraw. It lasts for one calendar
 * day, and the effect that clears it must stay ahead of the one that compares.
 */
import { DateTime } from 'luxon';
import { useEffect, useRef } from 'react';

import { homePageLog, homePageMetrics } from '#home/feed';

/** Stands in the dealt order for the cards that are still loading. */
export const LOADING_KEY = 'feed-loading-skeletons';

const createMemory = () => ({ previous: new Set<string>(), removed: new Set<string>() });

/**
 * Zeros are recorded too: 3 keys give Count 3 and Instance 1, none give 0 and 0. Only a change is
 * logged as a warning.
 */
function report(method: string, what: string, keys: string[]): void {
  homePageMetrics.recordCounter(method, 'Count', keys.length);
  homePageMetrics.recordCounter(method, 'Instance', Number(keys.length > 0));
  if (keys.length > 0) homePageLog.warn(`useCardsChangedMetrics Keys ${what}: ${keys.length}`);
}

/** Counts the cards that leave the feed, and those that come back on the same day. */
export function useCardsChangedMetrics(dealtOrder: Iterable<string>): void {
  const memory = useRef(createMemory());
  // Read at each draw, so a new day is noticed at the first draw after midnight.
  const today = DateTime.now().toISODate();

  useEffect(() => {
    homePageLog.info('useCardsChangedMetrics New day, clearing the prev/removed keys memory');
    memory.current = createMemory();
  }, [today]);

  useEffect(() => {
    const { previous, removed } = memory.current;
    const current = new Set(dealtOrder);
    // Otherwise the end of loading would look like a card that left.
    current.delete(LOADING_KEY);

    // Both lists are worked out before the memory changes, so a card that leaves now can come back
    // in a later deal at the earliest.
    const gone = [...previous].filter((key) => !current.has(key));
    const back = [...removed].filter((key) => current.has(key));
    report('HomePageCardsRemovedFromFeed', 'removed', gone);
    report('HomePageCardsReAddedToFeed', 're-added', back);

    for (const key of gone) removed.add(key);
    // A card that returned is forgotten here, so it counts as back again only after leaving once
    // more.
    for (const key of back) removed.delete(key);
    memory.current.previous = current;
  }, [dealtOrder]);
}
