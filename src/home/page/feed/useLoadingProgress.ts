import { UpdateState } from '#home/cards';
import { useRemoteConfig } from '#home/feed';

import type { LoadingProgress } from '../dealer/advanceDeal';
import { useDerived } from '../useDerived';
import { decideUpdateState } from './decideUpdateState';
import { useHasLasted } from './useHasLasted';

/** Time for a domain that is a moment behind the others to register its cards. */
const QUIET_MS = 200;

export interface Loads {
  hasCards: boolean;
  /** Of the domains. */
  hasRunningLoads: boolean;
  isServerLoading: boolean;
}

interface Loading extends Loads {
  /** Names the collection or refresh. Nothing while none runs. */
  round: number | undefined;
  isComplete: boolean;
}

/** How far one round of loading has come. Within a round it never goes back. */
export function useLoadingProgress(loading: Loading): LoadingProgress {
  const { round, isComplete, hasCards, hasRunningLoads, isServerLoading } = loading;
  const { cacheTimeoutMs, aboveTheFoldTimeoutMs, belowTheFoldTimeoutMs } = useRemoteConfig();
  const hasBegun = round !== undefined;
  const isIdle = hasBegun && hasCards && !hasRunningLoads;

  const facts = {
    isComplete,
    isServerLoading,
    isQuiet: useHasLasted(isIdle, QUIET_MS, round),
    hasLongBeenQuiet: useHasLasted(isIdle, Math.max(QUIET_MS, cacheTimeoutMs), round),
    // From the first card on: on a slow phone, starting the loads alone would use the time up.
    hasCacheTimedOut: useHasLasted(hasBegun && (hasCards || isComplete), cacheTimeoutMs, round),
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
