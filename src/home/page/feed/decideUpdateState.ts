import { UpdateState } from '#home/cards';

export interface LoadingFacts {
  /** All loads of the domains and of the server have ended, even if some failed. */
  isComplete: boolean;
  /** `cacheTimeoutMs` have passed since the first card. */
  hasFirstCardAged: boolean;
  /** A critical card has yielded nothing yet, not even an empty list. */
  isCriticalCardSilent: boolean;
  hasAboveTheFoldTimedOut: boolean;
  hasBelowTheFoldTimedOut: boolean;
}

/** The first deal is made from `AboveTheFold` on. Only a critical card holds it back for longer. */
export function decideUpdateState(facts: LoadingFacts): UpdateState {
  if (facts.isComplete || facts.hasBelowTheFoldTimedOut) return UpdateState.BelowTheFold;

  const mayDeal = !facts.isCriticalCardSilent || facts.hasAboveTheFoldTimedOut;
  return facts.hasFirstCardAged && mayDeal ? UpdateState.AboveTheFold : UpdateState.Loading;
}
