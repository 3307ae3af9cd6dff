import * as v from 'valibot';

import {
  createCustomError,
  createSerialQueue,
  describeError,
  parseJson,
  readStoredJson,
  RivuzePersistentStorage,
} from '#platform/utilities';

import { log } from '../log';
import { directedId } from '../session/signedInIds';
import {
  findForsakenAccounts,
  removeAccountFiles,
  removeCopies,
  removeOwnFiles,
} from './createPersonDirectory';
import { getCurrentPersonId } from './currentPerson';
import { readFormerText, removeFormerValues } from './formerValues';
import { countPersonChanges } from './personChange';

const PREFIX = 'personRecord:';
/** Followed by account and person, so that everybody's has a place of its own. */
const ONLY_COPY_PREFIX = 'onlyCopy:';

const inTurn = createSerialQueue();

/** Nobody is current, or the person has changed meanwhile. */
const NobodyCurrentError = createCustomError('NobodyCurrentError');

/** Something is stored, but it can't be understood. */
export const UnreadableRecordError = createCustomError('UnreadableRecordError');

export interface PersonRecord<Value> {
  /** Null unless it was written for the person who is current now. */
  read: () => Promise<Value | null>;
  write: (value: Value) => Promise<void>;
  /** Also on a full phone. */
  remove: () => Promise<void>;
}

interface PersonRecordOptions<Value> {
  isOnlyCopy?: boolean;
  /**
   * For an only copy that must never seem to be missing: what can't be understood makes `read`
   * reject with `UnreadableRecordError`, in place of answering null.
   */
  rejectsUnreadable?: boolean;
  /** Whatever an earlier release has stored under this key stands for this value. */
  former?: { key: string; meaning: Value };
}

async function onlyCopyPrefix(personId: string): Promise<string> {
  return `${ONLY_COPY_PREFIX}${await directedId.get()}:${personId}:`;
}

/** Rejects when nobody is current, or the person changes before their turn. */
function forCurrentPerson<Result>(act: (personId: string) => Promise<Result>): Promise<Result> {
  const changes = countPersonChanges();
  return inTurn(async () => {
    const personId = await getCurrentPersonId();
    if (!personId || countPersonChanges() !== changes) throw new NobodyCurrentError();
    return act(personId);
  });
}

/**
 * What the phone keeps of the current person.
 *
 * By default it stands in for a service at a start without network, until the sign-out. Everybody
 * can do without it, so nothing here rejects.
 *
 * With `isOnlyCopy` it exists nowhere else. It outlasts a sign-out and another account's turn, for its
 * owner alone, and goes when the person deletes all their data, or stays away for months. `write` rejects
 * when nothing was kept, and `read` when it can't tell: who took that for "nothing" might write over it.
 *
 * What an earlier release has kept under the bare name, as JSON or plain text, is taken over once.
 */
export function createPersonRecord<Value>(
  name: string,
  schema: v.GenericSchema<unknown, Value>,
  { isOnlyCopy = false, rejectsUnreadable = false, former }: PersonRecordOptions<Value> = {},
): PersonRecord<Value> {
  const Stored = v.object({ personId: v.string(), value: schema });
  const formerKey = former?.key ?? name;

  async function keyFor(personId: string): Promise<string> {
    return (isOnlyCopy ? await onlyCopyPrefix(personId) : PREFIX) + name;
  }

  const store = async (personId: string, value: Value): Promise<void> =>
    RivuzePersistentStorage.setItem(await keyFor(personId), JSON.stringify({ personId, value }));

  function understandFormer(text: string): Value | undefined {
    if (former) return former.meaning;
    const value = parseJson(text, schema);
    if (value !== undefined) return value;
    const plain = v.safeParse(schema, text);
    return plain.success ? plain.output : undefined;
  }

  /** Undefined if there is nothing. */
  async function readFormer(personId: string): Promise<Value | undefined> {
    const text = await readFormerText(formerKey, await onlyCopyPrefix(personId));
    return text === null ? undefined : understandFormer(text);
  }

  async function takeOverFormer(personId: string): Promise<Value | null> {
    const value = await readFormer(personId);
    if (value === undefined) return null;
    try {
      await store(personId, value);
      await RivuzePersistentStorage.removeItem(formerKey);
    } catch (error) {
      log.warn(`The record ${name} is taken over another time: ${describeError(error)}`);
    }
    return value;
  }

  async function read(): Promise<Value | null> {
    const changes = countPersonChanges();
    const value = await forCurrentPerson(async (personId) => {
      const key = await keyFor(personId);
      const stored = await readStoredJson(key, Stored);
      if (!stored && rejectsUnreadable && (await RivuzePersistentStorage.getItem(key)) !== null) {
        throw new UnreadableRecordError(`The record ${name} can't be read.`);
      }
      if (!stored) return takeOverFormer(personId);
      return stored.personId === personId ? stored.value : null;
    });
    if (countPersonChanges() !== changes) throw new NobodyCurrentError();
    return value;
  }

  const write = (value: Value): Promise<void> =>
    forCurrentPerson((personId) => store(personId, value));

  const remove = (): Promise<void> =>
    forCurrentPerson(async (personId) => {
      // First what an earlier release has kept, or it would come back.
      if ((await readFormer(personId)) !== undefined) {
        await RivuzePersistentStorage.removeItem(formerKey);
      }
      await RivuzePersistentStorage.removeItem(await keyFor(personId));
    });

  if (isOnlyCopy) return { read, write, remove };

  function doWithout(error: unknown): null {
    if (!(error instanceof NobodyCurrentError)) {
      log.error(`The record ${PREFIX}${name} is out of reach: ${describeError(error)}`);
    }
    return null;
  }
  const ignore = (act: Promise<void>): Promise<void> => act.catch(doWithout).then(() => {});
  return {
    read: () => read().catch(doWithout),
    write: (value) => ignore(write(value)),
    remove: () => ignore(remove()),
  };
}

async function removeKeys(isMeant: (key: string) => boolean): Promise<void> {
  const keys = (await RivuzePersistentStorage.getAllKeys()).filter(isMeant);
  if (keys.length > 0) await RivuzePersistentStorage.multiRemove(keys);
}

/**
 * For a sign-out: also those of earlier runs, whose owners this run may never have loaded, and the
 * files that exist elsewhere too. For a deletion of some data: the records whose names begin so.
 */
export function removePersonRecords(names = ''): Promise<void> {
  return inTurn(async () => {
    await removeKeys((key) => key.startsWith(PREFIX + names));
    if (!names) await removeCopies();
  });
}

/**
 * Accounts that don't come back take room from others. What they have left goes: records, files, and
 * outboxes, whose keys end with the person.
 */
export function removeForsakenAccounts(): Promise<void> {
  return inTurn(async () => {
    for (const { directedId: account, personIds } of await findForsakenAccounts()) {
      const isTheirs = (key: string) =>
        key.startsWith(`${ONLY_COPY_PREFIX}${account}:`) ||
        personIds.some((personId) => key.endsWith(`:${personId}`));
      await removeKeys(isTheirs);
      await removeAccountFiles(account);
    }
  });
}

/**
 * For a deletion of all data: the current person's records that exist nowhere else, and all their
 * files. What is written after the call stays, as a domain may note the deletion itself.
 */
export function removeOnlyCopies(): Promise<void> {
  return inTurn(async () => {
    const personId = await getCurrentPersonId();
    if (!personId) return;
    const prefix = await onlyCopyPrefix(personId);
    await removeKeys((key) => key.startsWith(prefix));
    await removeFormerValues((owner) => owner === prefix);
    await removeOwnFiles();
  });
}
