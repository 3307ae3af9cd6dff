import { useSyncExternalStore } from 'react';

import type { PlacementRequest } from '#home/contract';
import type { PresentableDataManager } from '#home/feed';

/** What the manager's domains want of the server, as far as they have said. */
export function useZpxWidgetRequest(manager: PresentableDataManager): PlacementRequest | undefined {
  return useSyncExternalStore(manager.registerZpxRequestUpdateCallback, manager.getZpxRequests);
}
