import * as v from 'valibot';

import { readStoredJson, RivuzePersistentStorage } from '#platform/utilities';

const LAST_INTERACTION_KEY = 'RivuzePlatform-lastInteraction';

const UserInteraction = v.object({
  type: v.string(),
  /** The time in milliseconds since the epoch. */
  timestamp: v.number(),
});

export type UserInteraction = v.InferOutput<typeof UserInteraction>;

/** Stores an interaction. Only the last one is kept. */
export function logUserInteraction(interaction: UserInteraction): Promise<void> {
  return RivuzePersistentStorage.setItem(LAST_INTERACTION_KEY, JSON.stringify(interaction));
}

export function getLastInteraction(): Promise<UserInteraction | null> {
  return readStoredJson(LAST_INTERACTION_KEY, UserInteraction);
}
