import type { PresentableDataManager } from '#home/feed';
import { useAskAgain } from '#platform/loading';

import { useSteadySnapshot } from './useSteadySnapshot';

/** Asks again for cards that failed to load. They take their places in the order of the day. */
export function useFailedCards(manager: PresentableDataManager): void {
  const { missingStates, unregisteredState } = useSteadySnapshot(manager);
  const hasFailed = [unregisteredState, ...missingStates.values()].includes('failed');
  useAskAgain(hasFailed ? 'failed' : undefined, manager.loadFailed);
}
