import type { PresentableDataManager } from '#home/feed';
import { useAskAgain } from '#platform/loading';

import { useSteadySnapshot } from './useSteadySnapshot';

/** Has the cards that a page lacks asked for again. What comes takes its place in the order of the day. */
export function useFailedCards(manager: PresentableDataManager): void {
  const { missingStates, unregisteredState } = useSteadySnapshot(manager);
  const hasFailed = [unregisteredState, ...missingStates.values()].includes('failed');
  useAskAgain(hasFailed ? 'failed' : undefined, manager.loadFailed);
}
