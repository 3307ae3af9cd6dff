import * as v from 'valibot';

import { describeError, RivuzePersistentStorage } from '#platform/utilities';

import { storageLog } from '../logs';
import { SessionHealthSchema, UNKNOWN_HEALTH, type SessionHealth } from './SessionHealth';

const HEALTH_KEY = 'StoredAccessorySessionHealth';
/** Earlier versions stored only the state, under this key. */
const OLDER_STATE_KEY = 'StoredAccessorySessionState';

type SessionHealthObserver = (health: SessionHealth) => void;

let observers: SessionHealthObserver[] = [];

/** Returns a function that removes the observer. */
export function addSessionHealthObserver(observer: SessionHealthObserver): () => void {
  observers = [...observers, observer];
  return () => {
    observers = observers.filter((other) => other !== observer);
  };
}

function tellObservers(health: SessionHealth) {
  for (const observer of observers) {
    try {
      observer(health);
    } catch (error) {
      storageLog.error(
        `Error [ ${describeError(error)}] in connection health change observer: [ ${String(observer)} ]`,
      );
    }
  }
}

/**
 * Reads the stored health of the session. Rejects when the storage fails or the record can't be
 * read.
 */
export async function getStoredSessionHealth(): Promise<SessionHealth> {
  const text = await RivuzePersistentStorage.getItem(HEALTH_KEY);
  if (text !== null) return v.parse(SessionHealthSchema, JSON.parse(text));

  const state = await RivuzePersistentStorage.getItem(OLDER_STATE_KEY);
  if (state === 'Unhealthy') return { state, reason: 'Unknown' };
  return v.is(SessionHealthSchema.entries.state, state) ? { state } : UNKNOWN_HEALTH;
}

export async function setStoredSessionHealth(health: SessionHealth): Promise<void> {
  await RivuzePersistentStorage.setItem(HEALTH_KEY, JSON.stringify(health));
  tellObservers(health);
}

export async function removeStoredSessionHealth(): Promise<void> {
  await RivuzePersistentStorage.multiRemove([HEALTH_KEY, OLDER_STATE_KEY]);
  tellObservers(UNKNOWN_HEALTH);
}
