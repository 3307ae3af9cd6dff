import type { ReactNode } from 'react';

import type { AnalyticsMetadata } from '#home/contract';

import {
  FEED_CARD_ANALYTICS,
  getAnalyticsWithOverrides,
  getMerchandisedStatus,
} from '../analytics/cardMetadata';
import type { CardIconSource } from '../CardIcon';
import type { FeedCardHeaderProps } from '../frame/FeedCardHeader';

/** An item such as a workout, a recipe or a program. */
export interface ContentCardItem {
  key: string;
  title?: string;
  /** The item's picture, which should span the width that it is given. */
  content?: ReactNode;
  /** A text over the picture's corner that says whose item it is. */
  overlayText?: string;
  footerLeftIcon?: CardIconSource;
  /** An icon, or a control of its own, such as a bookmark. */
  footerRightIcon?: CardIconSource;
  footerFirstMetadata?: string;
  footerSecondMetadata?: string;
  footerThirdMetadata?: string;
  showFooterOverflow?: boolean;
  onPress?: () => void;
  domainOverrideMetadata?: { analyticsMetadata?: AnalyticsMetadata };
  testID?: string;
}

export interface RivuzeFeedContentCardsProps extends FeedCardHeaderProps {
  cardKey?: string;
  carouselData: readonly ContentCardItem[];
  isMerchandised?: boolean;
  testID?: string;
}

/**
 * Describes an item for analytics: what the feed knows of the card, then the item's name, then its
 * domain's wishes.
 */
export function describeItem(
  item: ContentCardItem,
  ofCard: AnalyticsMetadata | undefined,
  isMerchandised: boolean | undefined,
  place?: AnalyticsMetadata,
): AnalyticsMetadata {
  const own = {
    ...(ofCard ?? { ...FEED_CARD_ANALYTICS, domainName: '' }),
    objectName: item.key,
    objectValue: item.title,
    merchandiseStatus: getMerchandisedStatus(isMerchandised),
    ...place,
  };
  return getAnalyticsWithOverrides(own, item.domainOverrideMetadata?.analyticsMetadata);
}
