import type { ReactNode } from 'react';

import type { AnalyticsMetadata } from '#home/contract';

import {
  FEED_CARD_ANALYTICS,
  getAnalyticsWithOverrides,
  getMerchandisedStatus,
} from '../analytics/cardMetadata';
import type { CardIconSource } from '../CardIcon';
import type { FeedCardHeaderProps } from '../frame/FeedCardHeader';

/** A workout, a recipe, a program. */
export interface ContentCardItem {
  key: string;
  title?: string;
  /** Its picture, which should span the width that it is given. */
  content?: ReactNode;
  /** Over the picture's corner: whose it is. */
  overlayText?: string;
  footerLeftIcon?: CardIconSource;
  /** May be a control of its own, such as a bookmark. */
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

/** What the feed knows of the card around it, then the item's name, then its domain's wishes. */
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
