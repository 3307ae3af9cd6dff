import type { PlacementRequest } from '#home/contract';

import { getWidgetsForSlots } from './getWidgetsForSlots';
import type { SlotWidgetResult } from './SlotWidgetResult';

/** Rejects whenever the service can't be asked: nobody knows then what stands in the slots. */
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
