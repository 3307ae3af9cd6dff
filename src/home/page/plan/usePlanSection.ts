import { use, useEffect, useMemo } from 'react';

import {
  buildCards,
  FeedMetadataContext,
  getCardsInProviderProvidedOrder,
  type CardItem,
  type CardMetadataMap,
} from '#home/cards';
import { homePageLog } from '#home/feed';
import { useAppState } from '#platform/utilities';
import type { ScrollingPageListItem } from '#ui/pages';

import { RivuzeFeedSectionTitle } from '../lists/RivuzeFeedSectionTitle';
import { useFrozenValue } from '../lists/useFrozenValue';
import { useDerived } from '../useDerived';
import { PlanCard, PlanPlace } from './PlanCard';

export interface PlanSection {
  slotType: string;
  title: string;
  /** The log's names for the section's cards and items. */
  logNames: { cards: string; items: string };
  recordCount: (count: number) => void;
}

const NO_ITEMS: readonly CardItem[] = [];

/** Gives the section's items. It's the same list until a card of the section's slot has changed. */
function useSectionItems(section: PlanSection, allCards: CardMetadataMap): readonly CardItem[] {
  const { slotType, title, logNames } = section;
  const feedMetadata = use(FeedMetadataContext);
  const cards = useMemo(
    () =>
      getCardsInProviderProvidedOrder(allCards, [slotType]).flatMap(
        (card) => card.loadedCard ?? [],
      ),
    [allCards, slotType],
  );

  const keys = cards.map(({ key }) => key);
  const items = useDerived([feedMetadata, ...cards], () =>
    buildCards(allCards, keys, feedMetadata, title),
  );

  useEffect(() => {
    // Logs only metadata: a widget is an element, and may contain a person's figures.
    const described = JSON.stringify(items.map(({ data }) => data.metricMetadata));
    homePageLog.debug(`[${slotType}] ${logNames.cards} metadata: ${described}`);
  }, [items, slotType, logNames]);

  return items;
}

/**
 * Gives a section's title and cards, or nothing if it has no card. While the server is asked for
 * them, their place is kept. When the section's gate closes, it takes no new cards. It keeps its
 * present ones until the person leaves the application, or the feed no longer knows them.
 */
export function usePlanSection(
  section: PlanSection,
  allCards: CardMetadataMap,
  isOpen: boolean,
  isAwaited: boolean,
): readonly ScrollingPageListItem[] {
  const items = useSectionItems(section, allCards);
  const isLeft = useAppState() === 'background';
  const admitted = useFrozenValue(isOpen || isLeft, isOpen ? items : NO_ITEMS);

  // A reload brings the same cards as new objects, which aren't counted again.
  const keys = items.map(({ key }) => key).join();
  useEffect(() => {
    if (!isOpen) return;
    section.recordCount(items.length);
    homePageLog.info(`[${section.slotType}] ${section.logNames.items} length is ${items.length}`);
  }, [section, items.length, keys, isOpen]);

  return useMemo(() => {
    const { slotType, title } = section;
    const shown = items.filter(({ key }) => admitted.some((item) => item.key === key));
    const heading = {
      key: `${slotType}-title`,
      component: RivuzeFeedSectionTitle,
      data: { title },
    };
    const cards = shown.map((item) => ({ ...item, component: PlanCard }));
    const place = { key: `${slotType}-place`, component: PlanPlace, data: { slotType } };
    const rows = isOpen && isAwaited && cards.length === 0 ? [place] : cards;
    return rows.length > 0 ? [heading, ...rows] : NO_ITEMS;
  }, [section, items, admitted, isOpen, isAwaited]);
}
