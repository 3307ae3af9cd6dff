import * as v from 'valibot';

import {
  createSerialQueue,
  describeError,
  readStoredJson,
  RivuzePersistentStorage,
} from '#platform/utilities';

import { PfpLog } from './log';
import { StorageKey } from './StorageKey';

// Testers can override feature gates. The overrides are stored by the gates' names.

const KEY = StorageKey.fgsClientOverrides;
const Overrides = v.record(v.string(), v.unknown());
type Overrides = v.InferOutput<typeof Overrides>;

const inTurn = createSerialQueue();

const read = async (): Promise<Overrides> => (await readStoredJson(KEY, Overrides)) ?? {};
const write = (overrides: Overrides) =>
  RivuzePersistentStorage.setItem(KEY, JSON.stringify(overrides));

/** The stored overrides, or none if the storage fails. */
export async function getStoredFgsOverrides(): Promise<Overrides> {
  try {
    return await read();
  } catch (error) {
    PfpLog.error(
      `Encountered error retrieving ${KEY} from RivuzePersistentStorage: ${describeError(error)}`,
    );
    return {};
  }
}

/**
 * Stores an override. Like the operations below, it rejects if that fails, and then nothing has
 * changed.
 */
export function setStoredFgsOverride(gate: string, value: unknown): Promise<void> {
  return inTurn(async () => {
    PfpLog.debug(`Setting FGS override: ${gate} => ${JSON.stringify(value)}`);
    await write({ ...(await read()), [gate]: value });
  });
}

export function deleteStoredFgsOverride(gate: string): Promise<void> {
  return inTurn(async () => {
    const { [gate]: old, ...others } = await read();
    PfpLog.debug(`Deleting FGS override: ${gate} (was ${JSON.stringify(old)})`);
    await write(others);
  });
}

export function clearStoredFgsOverrides(): Promise<void> {
  return inTurn(() => RivuzePersistentStorage.removeItem(KEY));
}
