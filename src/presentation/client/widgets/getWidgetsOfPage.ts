import type { PlacementRequest } from '#home/contract';

import { getWidgetsForSlots } from './getWidgetsForSlots';
import type { SlotWidgetResult } from './SlotWidgetResult';

/**
 * Loads the widgets of a page. Rejects when the service can't be reached, as the slots' content
 * isn't known then.
 */
export async function getWidgetsOfPage(
  page: string,
  slots: readonly string[],
  customMetadata: PlacementRequest['requestContext']['customMetadata'],
): Promise<readonly SlotWidgetResult[]> {
  const results = await getWidgetsForSlots({
    getPlacementsRequest: {
      pageSlotMappings: { [page]: slots },
      requestContext: { customMetadata },
    },
  });
  if (!results) throw new Error("The presentation client hasn't started.");
  return results;
}
