import { createPersonMemory } from '#platform/authentication';

import { PfpLog } from './log';

interface Run<Result> {
  result: Promise<Result>;
  callerCount: number;
}

/**
 * Lets calls that come while one is under way share its answer, whatever their own arguments. If
 * the answer depends on arguments, use one wrapper for each. Calls for another person never join.
 * Nothing is kept after the answer.
 */
export function deduplicateAsync<Args extends unknown[], Result>(
  task: (...args: Args) => Promise<Result> | Result,
  functionName: string,
): (...args: Args) => Promise<Result> {
  const underWay = createPersonMemory<Run<Result> | undefined>(() => undefined);

  function start(args: Args): Run<Result> {
    const run: Run<Result> = {
      callerCount: 0,
      // The task begins after the calls of this turn have joined, so that a throw reaches them all.
      result: Promise.resolve()
        .then(() => task(...args))
        .finally(() => {
          if (underWay.get() === run) underWay.set(undefined);
          const saved = run.callerCount - 1;
          if (saved > 0) {
            PfpLog.verbose(`Deduplication saved ${saved} network calls for ${functionName}`);
          }
        }),
    };
    underWay.set(run);
    return run;
  }

  return (...args) => {
    const run = underWay.get() ?? start(args);
    run.callerCount += 1;
    return run.result;
  };
}
