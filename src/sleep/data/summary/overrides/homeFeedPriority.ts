// Whether a developer has put sleep first in the home feed. It survives a restart.

type Priority = boolean | null;

/** Not built yet: nothing is overridden. */
export async function getDebugHomeFeedSleepPriorityState(): Promise<Priority> {
  return null;
}

/** Not built yet: nothing is overridden, and nothing can be. */
export function useDebugHomeFeedSleepPriority(): [
  Priority,
  (isPrioritized: boolean) => Promise<void>,
] {
  return [null, async () => {}];
}
