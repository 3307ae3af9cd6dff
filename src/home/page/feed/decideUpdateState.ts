import { UpdateState } from '#home/cards';

export interface LoadingFacts {
  /** Every domain has registered its cards and loaded them, or has run out of time. */
  isComplete: boolean;
  /** There are cards, and no load runs. All that may be missing is a domain that says nothing. */
  isQuiet: boolean;
  /** So long that nobody waits for such a domain any more. */
  hasLongBeenQuiet: boolean;
  isServerLoading: boolean;
  hasCacheTimedOut: boolean;
  hasAboveTheFoldTimedOut: boolean;
  hasBelowTheFoldTimedOut: boolean;
}

/**
 * A silent domain doesn't hold the first deal back, and a silent server only for a moment: their
 * cards go below the others, or behind the pill.
 */
export function decideUpdateState(facts: LoadingFacts): UpdateState {
  const { isComplete, isQuiet, isServerLoading, hasCacheTimedOut } = facts;

  const areDomainsDone = isComplete || facts.hasLongBeenQuiet;
  const isServerDone = !isServerLoading || facts.hasBelowTheFoldTimedOut;
  if (areDomainsDone && isServerDone) return UpdateState.BelowTheFold;

  const isWorthDealing = (isComplete || isQuiet) && (!isServerLoading || hasCacheTimedOut);
  if (isWorthDealing || facts.hasAboveTheFoldTimedOut) return UpdateState.AboveTheFold;
  return UpdateState.Loading;
}
