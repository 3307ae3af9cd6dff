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
import { countPersonChanges, subscribeToPersonChange } from './personChange';

const PREFIX = 'personRecord:';
/**
 * The prefix of the keys of records that exist nowhere else. Account and person follow, so that
 * each has their own.
 */
const ONLY_COPY_PREFIX = 'onlyCopy:';

const inTurn = createSerialQueue();

/** There is no current person, or they have changed meanwhile. */
const NobodyCurrentError = createCustomError('NobodyCurrentError');

/** A record is stored, but it can't be read. */
export const UnreadableRecordError = createCustomError('UnreadableRecordError');

export interface PersonRecord<Value> {
  /** Reads the record. Null unless it was written for the present person. */
  read: () => Promise<Value | null>;
  write: (value: Value) => Promise<void>;
  /** Deletes the record, even on a full phone. */
  remove: () => Promise<void>;
}

interface PersonRecordOptions<Value> {
  isOnlyCopy?: boolean;
  /**
   * Whether `read` rejects an unreadable value with `UnreadableRecordError`, instead of answering
   * null. Use it for a record that exists nowhere else and must never seem to be missing.
   */
  rejectsUnreadable?: boolean;
  /** The key of an earlier release, and the value that anything stored there stands for. */
  former?: { key: string; meaning: Value };
}

async function onlyCopyPrefix(personId: string): Promise<string> {
  return `${ONLY_COPY_PREFIX}${await directedId.get()}:${personId}:`;
}

/**
 * Runs an action for the current person. Rejects when there is none, or when the person changes
 * before the action's turn.
 */
function forCurrentPerson<Result>(act: (personId: string) => Promise<Result>): Promise<Result> {
  const changes = countPersonChanges();
  return inTurn(async () => {
    const personId = await getCurrentPersonId();
    if (!personId || countPersonChanges() !== changes) throw new NobodyCurrentError();
    return act(personId);
  });
}

/**
 * Creates a record that the phone stores for the current person.
 *
 * By default it replaces a service's answer at a start without a network, until the sign-out. The
 * application also works without it, so nothing here rejects.
 *
 * With `isOnlyCopy` it exists nowhere else. It outlasts a sign-out and other accounts, for its
 * owner alone, and is deleted when the person deletes all their data, or stays away for months.
 * `write` rejects when nothing was stored, and `read` when the storage fails: callers that took
 * this for "nothing" might overwrite the record. If it notes a deletion, which the cloud may not
 * have finished, its name has to end with "Deletion", and it outlasts even the person's profile.
 *
 * A value that an earlier release has stored under the plain name, as JSON or text, is converted
 * once.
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

  /** Reads the value of an earlier release. Undefined if there is none. */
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
      // The earlier release's value is deleted first. Otherwise, it would come back.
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
 * Deletes records at a sign-out, including those of earlier runs, whose owners this run may never
 * have loaded, and files that exist elsewhere too. For a deletion of some data, it deletes the
 * records whose names have this prefix.
 */
export function removePersonRecords(names = ''): Promise<void> {
  return inTurn(async () => {
    await removeKeys((key) => key.startsWith(PREFIX + names));
    if (!names) await removeCopies();
  });
}

/**
 * Deletes the data of accounts that don't come back, because others need the space: records, files,
 * and outboxes, whose keys end with the person.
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
 * Deletes the current person's records that exist nowhere else, and all their files, for a deletion
 * of all data. Records that are written after the call stay, because a domain may note the deletion
 * itself.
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

/**
 * Waits for the sign-out of a person whose profile was deleted. Then it deletes the records and
 * outboxes that were still written for them, for example by a sync that was under way.
 */
export function removeLateData(personId: string): void {
  const isLate = (key: string) => `${key}:`.includes(`:${personId}:`) && !key.endsWith('Deletion');

  const stopWaiting = subscribeToPersonChange(() => {
    stopWaiting();
    inTurn(() => removeKeys(isLate)).catch((error: unknown) =>
      log.error(`Something about a deleted profile is still here: ${describeError(error)}`),
    );
  });
}
