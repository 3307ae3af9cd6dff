import type { PlacementRequest } from '#home/contract';
import { describeError } from '#platform/utilities';
import { getWidgetsForSlots, type SlotWidgetResult } from '#presentation/client';

import { log } from './log';

/** Rejects when the service can't be asked: nobody knows then what stands in the slots. */
export async function getWidgetsFromZPC(
  slots: readonly string[],
  page: string,
  customMetadata: PlacementRequest['requestContext']['customMetadata'],
): Promise<readonly SlotWidgetResult[]> {
  try {
    const results = await getWidgetsForSlots({
      getPlacementsRequest: {
        pageSlotMappings: { [page]: slots },
        requestContext: { customMetadata },
      },
    });
    if (results) return results;
    throw new Error("The presentation client hasn't started.");
  } catch (error) {
    log.error(
      `Failed to getWidgetPlacementsForSlots for slots: [${JSON.stringify(slots)}] with error ${describeError(error)}`,
    );
    throw error;
  }
}
