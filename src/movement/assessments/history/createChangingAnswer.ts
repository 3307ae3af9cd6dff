import { createSerialQueue } from '#platform/utilities';

import { createResultCache } from '../../base/resultCache';

const KEY = 'answer';

/**
 * What the service knows and the person changes from here. No answer shows what was before a change:
 * whoever asks while one is under way waits for it, and asks again if one has begun meanwhile.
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

  /** What is known has changed. */
  function forget(): void {
    changes += 1;
    cache.deleteValue(KEY);
  }

  return {
    ask,
    /** With `fastCache`, what was answered before is good enough. */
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
