/*
 * Names places on pages and converts between the mapping that requests carry and a flat list of
 * slots.
 */
import type { PlacementRequest } from '#home/contract';

/** A named place on a page. */
export interface Slot {
  pageId: string;
  slotName: string;
}

export type PageSlotMappings = PlacementRequest['pageSlotMappings'];

export function isSameSlot(one: Slot, other: Slot): boolean {
  return one.pageId === other.pageId && one.slotName === other.slotName;
}

/**
 * JSON keeps the parts apart: 'a.b' with 'c' and 'a' with 'b.c' get different keys.
 */
export function slotKeyOf({ pageId, slotName }: Slot): string {
  return JSON.stringify([pageId, slotName]);
}

/** Lists the slots of each page, without duplicates. */
export function listSlots(mappings: PageSlotMappings): Slot[] {
  return Object.entries(mappings).flatMap(([pageId, slotNames]) =>
    [...new Set(slotNames)].map((slotName) => ({ pageId, slotName })),
  );
}

/**
 * Repeated names stay. A page without slots is lost on the way through listSlots.
 */
export function toPageSlotMappings(slots: readonly Slot[]): PageSlotMappings {
  const pages = new Map<string, string[]>();
  for (const { pageId, slotName } of slots) {
    pages.set(pageId, [...(pages.get(pageId) ?? []), slotName]);
  }
  return Object.fromEntries(pages);
}
