import { commonSetAccessory, dispatch, getState } from '#core/store';
import { AccessorySchema, type Accessory } from '#native';
import { createMetrics, DECORATED_METRICS } from '#platform/metrics';
import {
  createCustomError,
  describeError,
  Log,
  readStoredJson,
  RivuzePersistentStorage,
} from '#platform/utilities';

import { storageLog } from '../logs';
import { removeStoredSessionHealth } from '../session/storedSessionHealth';
import { NOT_SKIPPED_ENTRY } from './skippedPairing';

const ACCESSORY_KEY = 'StoredAccessory';

const AccessoryStorageReadError = createCustomError('AccessoryStorageReadError');

const storageMetrics = createMetrics({
  serviceName: 'AccessoryStorage',
  metrics: { GetStoredAccessory: DECORATED_METRICS },
});

export interface AccessoryStorageObserver {
  onAccessoryStored(accessory: Accessory): void;
  /** Called when the band was removed, and also when another one is about to replace it. */
  onAccessoryRemoved(): void;
}

let observers: AccessoryStorageObserver[] = [];

/** Returns a function that removes the observer. */
export function addAccessoryStorageObserver(observer: AccessoryStorageObserver): () => void {
  observers = [...observers, observer];
  return () => {
    observers = observers.filter((other) => other !== observer);
  };
}

/** The read that is under way. All callers share it, as there are dozens at a start. */
let reading: Promise<Accessory | null> | undefined;

function readAccessory(): Promise<Accessory | null> {
  if (reading) return reading;
  const begun = readStoredJson(ACCESSORY_KEY, AccessorySchema).finally(() => {
    if (reading === begun) reading = undefined;
  });
  reading = begun;
  return begun;
}

/**
 * The paired band, or null. An unreadable record counts as none, but a storage that fails rejects.
 */
export const getStoredAccessory = storageMetrics.decorateAsync('GetStoredAccessory')(
  async (): Promise<Accessory | null> => {
    try {
      return await readAccessory();
    } catch (error) {
      storageLog.error(`Failed to getStoredAccessory(): ${describeError(error)}`);
      throw new AccessoryStorageReadError('Failed to fetch accessory from Stowage', error);
    }
  },
);

/** Whether an event is about the paired band. If not, that is logged with the caller's tag. */
export async function isStoredAccessory(
  accessory: Accessory | null | undefined,
  logTag: string,
): Promise<boolean> {
  const stored = await getStoredAccessory();
  if (stored && stored.identifier === accessory?.identifier) return true;

  Log.info(logTag, 'Event accessory is not identical to the stored accessory.');
  return false;
}

export async function storeAccessory(accessory: Accessory): Promise<void> {
  const shownBefore = getState().common?.accessory.accessory ?? null;
  dispatch(commonSetAccessory(accessory));

  try {
    if (await getStoredAccessory()) {
      for (const observer of observers) observer.onAccessoryRemoved();
    }
    await RivuzePersistentStorage.multiSet({
      [ACCESSORY_KEY]: JSON.stringify(accessory),
      ...NOT_SKIPPED_ENTRY,
    });
    reading = undefined;
  } catch (error) {
    dispatch(commonSetAccessory(shownBefore));
    throw error;
  }

  for (const observer of observers) observer.onAccessoryStored(accessory);
}

/**
 * Forgets the band and the health of its session. The phone's Bluetooth bond with the band stays.
 */
export async function removeStoredAccessory(): Promise<void> {
  const removed = await getStoredAccessory();
  // The health is removed first, so that it can't be left for the next band if the application is
  // killed in between.
  await removeStoredSessionHealth();
  await RivuzePersistentStorage.removeItem(ACCESSORY_KEY);
  reading = undefined;
  dispatch(commonSetAccessory(null));

  if (!removed) return;
  for (const observer of observers) observer.onAccessoryRemoved();
}
