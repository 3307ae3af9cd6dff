import { useMemo } from 'react';

import { LOADING_KEY, type CardMetadataMap } from '#home/cards';
import type { ScrollingPageListItem } from '#ui/pages';

import { getString } from '../strings';
import type { CardsDealerConfiguration } from './configuration';
import { FeedLoadingSkeletonCards } from './FeedLoadingSkeletonCards';
import { useCardItems } from './useCardItems';
import { useCardKeysOrder, type FeedProgress } from './useCardKeysOrder';
import { useDealReports } from './useDealReports';

const SKELETON_COUNT = 3;

/** Deals the cards into one feed, and answers its rows. */
export function useCardsDealer(
  progress: FeedProgress,
  configuration: CardsDealerConfiguration,
  cards: CardMetadataMap,
) {
  const dealt = useCardKeysOrder(progress, cards, configuration);
  const { order, isDealt, errorInfo } = dealt;
  const items = useCardItems(order, cards, getString('feed_title'));
  const { setPattern } = configuration;

  const renderedCards = useMemo((): readonly ScrollingPageListItem[] => {
    if (isDealt) return items;
    const data = { config: setPattern, maxCount: SKELETON_COUNT };
    return [...items, { key: LOADING_KEY, component: FeedLoadingSkeletonCards, data }];
  }, [items, isDealt, setPattern]);

  useDealReports({ progress, order, isDealt, errorInfo, cards, configuration });
  return { ...dealt, renderedCards };
}
