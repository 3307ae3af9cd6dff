import * as v from 'valibot';

import {
  createSerialQueue,
  describeError,
  readStoredJson,
  RivuzePersistentStorage,
} from '#platform/utilities';

import { PfpLog } from './log';
import { StorageKey } from './StorageKey';

// What a tester has chosen in place of what the gates say, by the gate's name.

const KEY = StorageKey.fgsClientOverrides;
const Overrides = v.record(v.string(), v.unknown());
type Overrides = v.InferOutput<typeof Overrides>;

const inTurn = createSerialQueue();

const read = async (): Promise<Overrides> => (await readStoredJson(KEY, Overrides)) ?? {};
const write = (overrides: Overrides) =>
  RivuzePersistentStorage.setItem(KEY, JSON.stringify(overrides));

/** None if the storage fails. */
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

/** Rejects if it can't be stored, as the operations below do. All stays as it was then. */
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
