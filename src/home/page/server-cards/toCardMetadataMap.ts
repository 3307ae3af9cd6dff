import { hasTopLevelImpression, type CardMetadataMap } from '#home/cards';
import type { PlacementRequest } from '#home/contract';
import { getSlotWidgetIdentifiers, type CardMetadata } from '#home/feed';
import type { SlotWidgets, WidgetListItem } from '#home/slot-widgets';

function toCardMetadata(item: WidgetListItem, slotType: string, index: number): CardMetadata {
  const { analyticsMetadata, slotLayoutMetadata: layout } = item;
  const { key, component, data } = item.data;

  return {
    domain: 'ZPX',
    slotType,
    registeredCard: { key, component, slotType },
    loadedCard: {
      key,
      data,
      slotLayoutMetadata: { ...layout, impression: layout?.impression ?? 'feed-managed' },
    },
    analyticsMetadata,
    ...(!hasTopLevelImpression(analyticsMetadata) && { emitAnalytics: { IMPRESSION: false } }),
    providerDefinedIndex: index,
  };
}

/** The server's widgets as cards, numbered in the order of the request's slots. */
export function toCardMetadataMap(request: PlacementRequest, loaded: SlotWidgets): CardMetadataMap {
  const slots = loaded.asScrollingPageListItems();
  const cards = getSlotWidgetIdentifiers(request)
    .flatMap((slot) => slots.get(slot)?.widgets.map((item) => ({ item, ...slot })) ?? [])
    .map(({ item, slotName }, index) => toCardMetadata(item, slotName, index));

  return new Map(cards.map((card) => [card.registeredCard.key, card]));
}
