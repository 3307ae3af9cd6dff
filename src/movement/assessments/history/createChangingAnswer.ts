import { createSerialQueue } from '#platform/utilities';

import { createResultCache } from '../../base/resultCache';

const KEY = 'answer';

/**
 * Keeps an answer of the service that the person can change from here. No answer shows the time
 * before a change: requests wait for a running change, and are repeated if one has begun meanwhile.
 */
export function createChangingAnswer<Answer>() {
  const cache = createResultCache<Answer>();
  const inTurn = createSerialQueue();
  let changes = 0;

  async function ask<Result>(question: () => Promise<Result>): Promise<Result> {
    await inTurn(async () => {});
    const before = changes;
    const answer = await question();
    return before === changes ? answer : ask(question);
  }

  /** Forgets the answer, since it has changed. */
  function forget(): void {
    changes += 1;
    cache.deleteValue(KEY);
  }

  return {
    ask,
    /** Gives the answer. With `fastCache`, the last one is good enough. */
    get: (fastCache: boolean, question: () => Promise<Answer>): Promise<Answer> =>
      cache.getValue(KEY, fastCache ? 'FastAndBackgroundUpdate' : 'SlowAndCacheResult', () =>
        ask(question),
      ),
    forget,
    change<Result>(operation: () => Promise<Result>): Promise<Result> {
      forget();
      return inTurn(operation);
    },
  };
}
