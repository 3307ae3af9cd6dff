// Which cards were dealt, and which were looked at.

import { getInstanceTypeFromCardMetadata, homePageLogEvent } from '#home/feed';

import { getMerchandisedStatus, type CardMetadataMap } from './cardMetadata';
import type { UpdateState } from './UpdateState';

/**
 * Shared by list rows and carousel cards, so both kinds of view land under one event name.
 */
const CARD_VIEWED = 'home_page_card_viewed';

/** What a list says of a row that came into view or left it. */
export interface VisibilityChange {
  /**
   * The loaded key, by which the card is looked up in the map.
   */
  key: string;
  item?: { key?: string; isMerchandised?: boolean };
  /**
   * A row without an index is logged at position -1.
   */
  index?: number | null;
  isViewable: boolean;
}

export interface CarouselCard {
  registeredKey?: string;
  domain?: string;
  slot?: string;
  instanceType?: string;
  isMerchandised?: boolean;
}

/**
 * Logs one summary of two key lists. Slot types and card names are counted once each and only for
 * known cards, while total_cards is the plain length of both lists, with unknown and repeated keys
 * included.
 */
export function recordTotalDealAnalytics(
  firstKeys: Iterable<string>,
  secondKeys: Iterable<string>,
  cards: CardMetadataMap,
): void {
  const keys = [...firstKeys, ...secondKeys];
  // An unknown key becomes an empty array, which flatMap drops.
  const known = keys.flatMap((key) => cards.get(key) ?? []);

  void homePageLogEvent({
    name: 'home_page_cards_loaded',
    metrics: {
      total_slot_types: new Set(known.map((card) => card.slotType)).size,
      total_card_name: new Set(known.map((card) => card.registeredCard.key)).size,
      total_cards: keys.length,
    },
  });
}

/**
 * Logs one event for each loaded card in a dealt order; type is passed through as a label.
 */
export function recordDealAnalytics(
  type: string,
  keys: Iterable<string>,
  cards: CardMetadataMap,
): void {
  [...keys].forEach((key, position) => {
    const card = cards.get(key);
    // Skipped keys still use up their position, so the number logged is the place in the full
    // order and not among the logged cards.
    if (!card?.loadedCard) return;

    void homePageLogEvent({
      name: 'home_page_card_sorted',
      attributes: {
        type,
        slot_name: card.registeredCard.slotType,
        card_name: card.registeredCard.key,
        instance_type: getInstanceTypeFromCardMetadata(card),
      },
      metrics: { current_sorted_position: position },
    });
  });
}

/**
 * Logs rows that come into view and rows that leave it, told apart by visible as 1 or 0. The
 * merchandise status comes from the list's item, not from the card, and is left undefined if the
 * item doesn't say.
 */
export function recordCardVisibilityChangeAnalytics(
  changes: readonly VisibilityChange[],
  updateState: UpdateState,
  cards: CardMetadataMap,
): void {
  for (const { key, item, index, isViewable } of changes) {
    const card = cards.get(key);
    // Unlike the deal event, this one needs only a known card, not a loaded one.
    if (!card) continue;

    void homePageLogEvent({
      name: CARD_VIEWED,
      attributes: {
        card_name: card.registeredCard.key,
        domain: card.domain,
        slot_name: card.slotType,
        instance_type: getInstanceTypeFromCardMetadata(card),
        merchandise_status: getMerchandisedStatus(item?.isMerchandised),
      },
      metrics: { update_state: updateState, position: index ?? -1, visible: Number(isViewable) },
    });
  }
}

/**
 * Takes the names from the item itself, with no map to consult. Gaining focus is the only case, so
 * visible is fixed at 1, and no update state is sent.
 */
export function recordCarouselCardOnFocusAnalytics(item: CarouselCard, position: number): void {
  void homePageLogEvent({
    name: CARD_VIEWED,
    attributes: {
      card_name: item.registeredKey,
      domain: item.domain,
      slot_name: item.slot,
      instance_type: item.instanceType,
      merchandise_status: getMerchandisedStatus(item.isMerchandised),
    },
    metrics: { position, visible: 1 },
  });
}
