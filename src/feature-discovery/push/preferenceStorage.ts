import { createPersonMemory } from '#platform/authentication';
import { createSerialQueue, readStoredJson, RivuzePersistentStorage } from '#platform/utilities';

import { PushPreferencesSchema, type PushPreferences } from './PushPreferences';
import { pushMetrics } from './telemetry';

const STORAGE_KEY = 'pushNotificationPreferences';

const queue = createPersonMemory(createSerialQueue);

/**
 * Updates run one after another, as each compares with what the one before has stored. One is
 * cancelled when the preferences are cleared or the person changes, and has to ask whether it is.
 */
export function queueUpdate(update: (isCancelled: () => boolean) => Promise<void>): Promise<void> {
  const inTurn = queue.get();
  return inTurn(() => update(() => queue.get() !== inTurn));
}

/** Those of the last update that the service has accepted, or null. */
export const getPreferencesFromAsyncStorage = pushMetrics.decorateAsync(
  'getPreferencesFromAsyncStorage',
)(() => readStoredJson(STORAGE_KEY, PushPreferencesSchema));

export const savePreferencesInAsyncStorage = pushMetrics.decorateAsync(
  'savePreferencesInAsyncStorage',
)((preferences: PushPreferences) =>
  RivuzePersistentStorage.setItem(STORAGE_KEY, JSON.stringify(preferences)),
);

/** Also cancels the updates under way, so that the next one reaches the service for sure. */
export const clearPreferencesInAsyncStorage = pushMetrics.decorateAsync(
  'clearPreferencesInAsyncStorage',
)(() => {
  queue.clear();
  return RivuzePersistentStorage.removeItem(STORAGE_KEY);
});
