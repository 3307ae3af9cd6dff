import { UpdateState } from '#home/cards';
import { useRemoteConfig } from '#home/feed';

import { useDerived } from '../useDerived';
import { decideUpdateState, type LoadingFacts } from './decideUpdateState';
import { useHasLasted } from './useHasLasted';

interface Loading extends Pick<LoadingFacts, 'isComplete' | 'isCriticalCardSilent'> {
  /** The number of the collection. Undefined while none runs. */
  round: number | undefined;
  hasCards: boolean;
}

/** Tells how far a collection has come. It never goes back. */
export function useLoadingProgress(loading: Loading): UpdateState {
  const { round, hasCards, ...facts } = loading;
  const { cacheTimeoutMs, aboveTheFoldTimeoutMs, belowTheFoldTimeoutMs } = useRemoteConfig();
  const hasBegun = round !== undefined;

  // The time counts from the first card on: on a slow phone, starting the loads alone would use it
  // up.
  const hasFirstCardAged = useHasLasted(hasBegun && hasCards, cacheTimeoutMs, round);
  const hasAboveTheFoldTimedOut = useHasLasted(hasBegun, aboveTheFoldTimeoutMs, round);
  const hasBelowTheFoldTimedOut = useHasLasted(hasBegun, belowTheFoldTimeoutMs, round);
  const timing = { hasFirstCardAged, hasAboveTheFoldTimedOut, hasBelowTheFoldTimedOut };
  const state = hasBegun ? decideUpdateState({ ...facts, ...timing }) : UpdateState.Init;

  return useDerived<{ round?: number; updateState: UpdateState }>([round, state], (before) =>
    before && before.round === round && before.updateState > state
      ? before
      : { round, updateState: state },
  ).updateState;
}
