import type { PlacementRequest } from '#home/contract';

/** The home page, as the presentation service and the analytics call it. */
export const HOMEPAGE_ID = 'Homepage';

/** Reduces a request to the home page. Undefined if it doesn't name that page. */
export function filterOutNonHomepageEntries(
  request: PlacementRequest | undefined,
): PlacementRequest | undefined {
  const slotNames = request?.pageSlotMappings[HOMEPAGE_ID];
  return slotNames && { ...request, pageSlotMappings: { [HOMEPAGE_ID]: slotNames } };
}

export function getSlotWidgetIdentifiers({ pageSlotMappings }: PlacementRequest) {
  return Object.entries(pageSlotMappings).flatMap(([pageId, slotNames]) =>
    slotNames.map((slotName) => ({ pageId, slotName })),
  );
}
