import { UpdateState } from '#home/cards';
import { useRemoteConfig, type ManagerSnapshot } from '#home/feed';

import type { LoadingProgress } from '../dealer/advanceDeal';
import { useDerived } from '../useDerived';
import { decideUpdateState } from './decideUpdateState';
import { useHasLasted } from './useHasLasted';

/** Time for a domain that is a moment behind the others to register its cards. */
const QUIET_MS = 200;

interface Loading {
  /** Names the collection or refresh. Nothing while none runs. */
  round: number | undefined;
  isComplete: boolean;
  snapshot: ManagerSnapshot;
  isServerLoading: boolean;
}

/** How far one round of loading has come. Within a round it never goes back. */
export function useLoadingProgress(loading: Loading): LoadingProgress {
  const { round, isComplete, snapshot, isServerLoading } = loading;
  const { cacheTimeoutMs, aboveTheFoldTimeoutMs, belowTheFoldTimeoutMs } = useRemoteConfig();
  const hasBegun = round !== undefined;
  const hasCards = [...snapshot.shownSlots.values()].some((cards) => cards.length > 0);

  const facts = {
    isComplete,
    isServerLoading,
    isQuiet: useHasLasted(hasBegun && hasCards && snapshot.loadingKeys.size === 0, QUIET_MS, round),
    hasCacheTimedOut: useHasLasted(hasBegun, cacheTimeoutMs, round),
    hasAboveTheFoldTimedOut: useHasLasted(hasBegun, aboveTheFoldTimeoutMs, round),
    hasBelowTheFoldTimedOut: useHasLasted(hasBegun, belowTheFoldTimeoutMs, round),
  };
  const state = hasBegun ? decideUpdateState(facts) : UpdateState.Init;

  const { updateState } = useDerived<{ round?: number; updateState: UpdateState }>(
    [round, state],
    (before) =>
      before && before.round === round && before.updateState > state
        ? before
        : { round, updateState: state },
  );
  return { updateState, hasCacheTimedOut: facts.hasCacheTimedOut };
}
