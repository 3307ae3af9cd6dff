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
  /** Also when another band is about to take its place. */
  onAccessoryRemoved(): void;
}

let observers: AccessoryStorageObserver[] = [];

/** Returns the function that removes the observer. */
export function addAccessoryStorageObserver(observer: AccessoryStorageObserver): () => void {
  observers = [...observers, observer];
  return () => {
    observers = observers.filter((other) => other !== observer);
  };
}

/** All who ask while the record is being read share the answer: at a start these are dozens. */
let reading: Promise<Accessory | null> | undefined;

function readAccessory(): Promise<Accessory | null> {
  if (reading) return reading;
  const begun = readStoredJson(ACCESSORY_KEY, AccessorySchema).finally(() => {
    if (reading === begun) reading = undefined;
  });
  reading = begun;
  return begun;
}

/** The paired band, or null. A record that can't be understood is none; a storage that fails rejects. */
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

/** Whether an event is about the paired band. If not, that is logged under the caller's tag. */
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

/** Forgets the band and the health of its session. The phone's bond with it stays. */
export async function removeStoredAccessory(): Promise<void> {
  const removed = await getStoredAccessory();
  // The health goes first: a kill in between must not leave it behind for the next band.
  await removeStoredSessionHealth();
  await RivuzePersistentStorage.removeItem(ACCESSORY_KEY);
  reading = undefined;
  dispatch(commonSetAccessory(null));

  if (!removed) return;
  for (const observer of observers) observer.onAccessoryRemoved();
}
