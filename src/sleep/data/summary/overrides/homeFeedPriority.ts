// Whether a developer has put sleep first in the home feed. It survives a restart.

import { useEffect } from 'react';

import { DebugStaticStateControl, useDebugState } from '#biometrics/data';
import { createLogger, describeError, RivuzePersistentStorage } from '#platform/utilities';

type Priority = boolean | null;

const KEY = 'SleepDebugHomeFeedSleepPriorityOverride';

const log = createLogger(KEY);

/**
 * Whether a developer has put sleep first, or null without a choice. Undefined until it has been
 * read or written.
 */
const override = new DebugStaticStateControl<Priority | undefined>(undefined);

/** Reads whether a developer has put sleep first. Null without a choice. */
export async function getDebugHomeFeedSleepPriorityState(): Promise<Priority> {
  const known = override.getValue();
  if (known !== undefined) return known;

  const text = await RivuzePersistentStorage.getItem(KEY);
  // A developer may have chosen a priority while the stored one was read.
  if (override.getValue() === undefined) override.next(text === null ? null : text === 'true');
  return override.getValue() ?? null;
}

async function storePriority(isPrioritized: boolean): Promise<void> {
  await RivuzePersistentStorage.setItem(KEY, String(isPrioritized));
  override.next(isPrioritized);
}

/** The setter rejects when the storage fails: then all stays as it was. */
export function useDebugHomeFeedSleepPriority(): [
  Priority,
  (isPrioritized: boolean) => Promise<void>,
] {
  const [priority] = useDebugState(override);

  useEffect(() => {
    getDebugHomeFeedSleepPriorityState().catch((error: unknown) =>
      log.warn(`The override can't be read: ${describeError(error)}`),
    );
  }, []);

  return [priority ?? null, storePriority];
}
