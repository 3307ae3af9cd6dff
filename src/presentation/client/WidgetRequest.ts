import type { PlacementRequest } from '#home/contract';

import type { ClientPlacementStrategy } from './placements/ClientPlacementStrategy';

export interface WidgetRequest {
  getPlacementsRequest: PlacementRequest;
  /**
   * Strategies that run first and at every request. Only their records of the namespace "Local" are
   * used.
   */
  inlinePlacementStrategies?: readonly ClientPlacementStrategy[];
}

/**
 * Combines requests, so that each page and slot comes once. If custom metadata differ, the later
 * request's are used.
 */
export function mergeAllRequests(requests: readonly PlacementRequest[]): PlacementRequest {
  const pages = new Map<string, string[]>();
  for (const { pageSlotMappings } of requests) {
    for (const [pageId, slotNames] of Object.entries(pageSlotMappings)) {
      pages.set(pageId, [...new Set([...(pages.get(pageId) ?? []), ...slotNames])]);
    }
  }
  const metadata = requests.flatMap(({ requestContext }) =>
    Object.entries(requestContext.customMetadata ?? {}),
  );

  return {
    pageSlotMappings: Object.fromEntries(pages),
    requestContext: metadata.length > 0 ? { customMetadata: Object.fromEntries(metadata) } : {},
  };
}
