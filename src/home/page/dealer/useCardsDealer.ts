import { useMemo } from 'react';

import { LOADING_KEY, RivuzeFeedDataSkeletonLoading, type CardMetadataMap } from '#home/cards';
import type { ScrollingPageListItem } from '#ui/pages';

import { getString } from '../strings';
import type { CardsDealerConfiguration } from './configuration';
import { FeedLoadingSkeletonCards } from './FeedLoadingSkeletonCards';
import { useCardItems } from './useCardItems';
import { useCardKeysOrder, type FeedProgress } from './useCardKeysOrder';
import { useDealReports } from './useDealReports';

const SKELETON_COUNT = 3;

/** A skeleton in the place of a card that the last start had. */
const PLACE_SKELETON = {
  component: RivuzeFeedDataSkeletonLoading,
  data: { testID: 'feed-place-skeleton' },
};

/** Deals the cards into one feed, and gives its rows. */
export function useCardsDealer(
  progress: FeedProgress,
  configuration: CardsDealerConfiguration,
  cards: CardMetadataMap,
) {
  const dealt = useCardKeysOrder(progress, cards, configuration);
  const { order, errorInfo } = dealt;
  const items = useCardItems(order, cards, getString('feed_title'));
  const { setPattern } = configuration;

  const renderedCards = useMemo(() => {
    const itemByKey = new Map(items.map((item) => [item.key, item]));
    return order.map((key): ScrollingPageListItem => {
      if (key !== LOADING_KEY) {
        return itemByKey.get(key) ?? { key, ...PLACE_SKELETON };
      }
      const data = { config: setPattern, maxCount: SKELETON_COUNT };
      return { key, component: FeedLoadingSkeletonCards, data };
    });
  }, [items, order, setPattern]);

  useDealReports({ progress, order, errorInfo, cards, configuration });
  return { ...dealt, renderedCards };
}
