import { DateTime } from 'luxon';

import { recordDealAnalytics, recordTotalDealAnalytics, type CardMetadataMap } from '#home/cards';
import { homePageLog as log, homePageMetrics, recordCountMetric } from '#home/feed';
import { sanitizeMetricString } from '#platform/metrics';

import type { CardsDealerConfiguration } from './configuration';
import { isCardExpired } from './filters';
import type { DealerErrorInfo } from './generateErrorInfo';

/**
 * Limits the reported cards, as each is a call to the phone, and nobody reads further down than
 * this.
 */
const CARDS_REPORTED = 50;

export interface DealtFeed {
  order: readonly string[];
  cards: CardMetadataMap;
  configuration: CardsDealerConfiguration;
  errorInfo?: DealerErrorInfo;
}

export function splitBySet({ order, cards, configuration }: DealtFeed) {
  const ofSlots = (slots: readonly string[]) =>
    order.filter((key) => slots.includes(cards.get(key)?.slotType ?? ''));
  return {
    dynamic: ofSlots(configuration.dynamicSetSlots),
    static: ofSlots(configuration.staticSetSlots),
  };
}

function recordTotalCardsInFeedMetric(feed: DealtFeed): void {
  const sets = splitBySet(feed);
  homePageMetrics.recordCounter('TotalCardsInFeed', 'Count', feed.order.length);
  homePageMetrics.recordCounter('TotalCardsInFeed', 'Dynamic', sets.dynamic.length);
  homePageMetrics.recordCounter('TotalCardsInFeed', 'Static', sets.static.length);
}

function recordCardKeysForRenderedCards(registeredKeys: readonly string[], variant = ''): void {
  for (const key of new Set(registeredKeys.slice(0, CARDS_REPORTED))) {
    homePageMetrics.recordCounter(`CardInFeed${variant}`, sanitizeMetricString(key));
  }
}

/** Reports the cards of a loaded feed. Call this whenever they have changed. */
export function reportFeed(feed: DealtFeed, isDigitalOnly: boolean): void {
  const registeredKeys = feed.order.flatMap((key) => feed.cards.get(key)?.registeredCard.key ?? []);
  recordTotalCardsInFeedMetric(feed);
  recordCardKeysForRenderedCards(registeredKeys);
  if (isDigitalOnly) recordCardKeysForRenderedCards(registeredKeys, 'DigitalOnly');
  log.info(`[useCardsDealer] Cards in the feed: ${registeredKeys.length}`);
}

function reportEmptyFeed({ errorType, filterResultCounts, slotsWithNoCards }: DealerErrorInfo) {
  const details = JSON.stringify({ filtered: [...(filterResultCounts ?? [])], slotsWithNoCards });
  log.warn(`[useCardsDealer] The feed is empty: ${errorType} ${details}`);
  homePageMetrics.recordCounter('EmptyFeed', errorType);
}

/** Reports a deal. Call this once for each whole deal. */
export function reportDeal(feed: DealtFeed): void {
  const { order, cards, errorInfo } = feed;
  const sets = splitBySet(feed);
  recordTotalDealAnalytics(sets.dynamic, sets.static, cards);
  for (const [type, keys] of Object.entries(sets)) {
    recordDealAnalytics(type, keys.slice(0, CARDS_REPORTED), cards);
  }

  const startOfToday = DateTime.now().startOf('day');
  for (const card of cards.values()) {
    if (isCardExpired(card, startOfToday)) {
      recordCountMetric('CardExpired', { domain: card.domain }, 1);
    }
  }
  if (order.length === 0 && errorInfo) reportEmptyFeed(errorInfo);
}
