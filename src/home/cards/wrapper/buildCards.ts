/*
 * Turns the loaded cards of a section into entries for a page list. `buildCards` goes through the
 * keys in order, and `buildCardItem` describes each card in its place and packs what the wrapper
 * needs to draw, measure and log it. On the way it can fill a metadata map, from which a press
 * later learns the card's current place.
 */
import {
  getInstanceTypeFromCardMetadata,
  HOMEPAGE_ID,
  homePageLog,
  type CardMetadata,
} from '#home/feed';

import {
  FEED_CARD_ANALYTICS,
  getAnalyticsWithOverrides,
  getObjectNameFromCardMetadata,
  isImpressionAnalyticsWrapperEnabled,
  type CardMetadataMap,
} from '../analytics/cardMetadata';
import type { FeedManagedMetadata, FeedMetadataMap } from '../analytics/FeedMetadataContext';
import {
  HomePageCardWrapperComponent,
  type CardWrapperProps,
} from './HomePageCardWrapperComponent';

/** A card as an entry for the kit's page list. */
export interface CardItem {
  key: string;
  component: typeof HomePageCardWrapperComponent;
  data: CardWrapperProps;
}

interface CardPlace {
  /** The card's position, counted from 0. */
  position: number;
  total: number;
  /** The title of the section. */
  containerName: string;
}

/**
 * The fields after the overrides are set last, so a card can change its content fields but not its
 * page or place. Position 0 of 3 is logged as 1 of 3.
 */
function describeInPlace(card: CardMetadata, place: CardPlace): FeedManagedMetadata {
  const base = {
    ...FEED_CARD_ANALYTICS,
    domainName: card.domain,
    objectName: getObjectNameFromCardMetadata(card),
    objectValue: '',
  };

  return {
    analyticsMetadata: {
      ...getAnalyticsWithOverrides(base, card.analyticsMetadata),
      pageId: HOMEPAGE_ID,
      verticalPosition: place.position + 1,
      verticalContainerName: place.containerName,
      totalVerticalPositions: place.total,
    },
  };
}

/**
 * Builds a card's list entry, and adds its metadata to `feedMetadata`. Undefined if the card hasn't
 * loaded.
 */
export function buildCardItem(
  card: CardMetadata | undefined,
  place: CardPlace,
  feedMetadata?: FeedMetadataMap,
): CardItem | undefined {
  if (!card?.loadedCard) return undefined;

  const { loadedCard, registeredCard, domain } = card;
  const feedManagedMetadata = describeInPlace(card, place);
  // Building again replaces the entry under the same key, so the map follows a card that moves.
  feedMetadata?.set(loadedCard.key, feedManagedMetadata);

  // `data` is passed on as the same object, because the wrapper draws the card again when it
  // changes. `key` in the metrics is the registered key, while `id` is the loaded one.
  return {
    key: loadedCard.key,
    component: HomePageCardWrapperComponent,
    data: {
      component: registeredCard.component,
      skeleton: registeredCard.skeleton,
      data: loadedCard.data,
      metricMetadata: {
        slot: registeredCard.slotType,
        domain,
        key: registeredCard.key,
        id: loadedCard.key,
        position: place.position,
        instanceType: getInstanceTypeFromCardMetadata(card),
      },
      feedManagedMetadata,
      enableImpressionAnalyticsWrapper: isImpressionAnalyticsWrapperEnabled(card),
    },
  };
}

/** The cards of a section, in the order of the keys. */
export function buildCards(
  cards: CardMetadataMap,
  keys: readonly string[],
  feedMetadata: FeedMetadataMap | undefined,
  containerName: string,
): CardItem[] {
  // Positions and the total come from the keys, not from the cards found. With keys a and b and
  // only b loaded, b is still 2 of 2.
  return keys.flatMap((key, position) => {
    const place = { position, total: keys.length, containerName };
    const item = buildCardItem(cards.get(key), place, feedMetadata);
    if (!item) {
      homePageLog.warn('[zpxCardUtils] Unable to find the metadata of a card');
    }
    // `flatMap` drops the empty array, so a missing card leaves no hole in the list.
    return item ?? [];
  });
}
