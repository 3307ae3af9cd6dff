import type { PlacementRequest } from '#home/contract';
import { describeError } from '#platform/utilities';
import { getWidgetsOfPage, type SlotWidgetResult } from '#presentation/client';

import { log } from './log';

/**
 * Loads the widgets of some slots. Rejects if the service can't be reached, because their content
 * is unknown then.
 */
export async function getWidgetsFromZPC(
  slots: readonly string[],
  page: string,
  customMetadata: PlacementRequest['requestContext']['customMetadata'],
): Promise<readonly SlotWidgetResult[]> {
  try {
    return await getWidgetsOfPage(page, slots, customMetadata);
  } catch (error) {
    log.error(
      `Failed to getWidgetPlacementsForSlots for slots: [${JSON.stringify(slots)}] with error ${describeError(error)}`,
    );
    throw error;
  }
}
