import { useSyncExternalStore } from 'react';

import type { PlacementRequest } from '#home/contract';
import type { PresentableDataManager } from '#home/feed';

/**
 * Gives the widgets that the manager's domains want from the server, as far as they have answered.
 */
export function useZpxWidgetRequest(manager: PresentableDataManager): PlacementRequest | undefined {
  return useSyncExternalStore(manager.registerZpxRequestUpdateCallback, manager.getZpxRequests);
}
