// Stands in for `#app` in the bench, which times the dealer alone.

import { UpdateState } from '#home/cards';
import { range } from '#platform/utilities';

import { advanceDeal } from './advanceDeal';
import { beginDeal, EMPTY_MEMORY } from './Deal';
import { card, inputsOf } from './dealer.fixtures';

/** Gives the milliseconds that one whole deal takes. Every fifth card is static. */
function timeDeal(count: number): number {
  const cards = range(0, count).map((n) =>
    card(`card${n}`, n % 5 === 0 ? 'tip' : 'feed', { priority: (n * 7919) % 50 }),
  );
  const inputs = inputsOf(cards);

  const start = performance.now();
  advanceDeal(beginDeal(EMPTY_MEMORY, inputs.now), inputs, UpdateState.BelowTheFold);
  return performance.now() - start;
}

export function initializeApp(): void {
  Object.assign(globalThis, { timeDeal });
}

export const App = () => null;
