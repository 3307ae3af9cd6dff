// The owner is the account whose band, flags and caches the domains keep on this phone. It stays
// the owner when the service ends its session, and until the sign-out hooks are through: so
// whoever comes next finds nothing of it, even if the application was killed in between.

import * as v from 'valibot';

import { rivuzeLifecycleManager } from '#core/lifecycle';
import {
  describeError,
  executeWithTimeout,
  ONE_SECOND_MS,
  readStoredJson,
  retry,
  RivuzePersistentStorage,
} from '#platform/utilities';

import { log } from '../log';

const KEY = 'authentication:phoneOwner';
const HOOKS_LIMIT_MS = 10 * ONE_SECOND_MS;
const NEXT_TRY_MS = 5 * ONE_SECOND_MS;

const StoredOwner = v.object({
  directedId: v.string(),
  /** Its sign-out has begun. */
  isLeaving: v.optional(v.boolean()),
});
type Owner = v.InferOutput<typeof StoredOwner>;

/** Goes before the record, which can't be written while the phone is full. */
let ownerInThisRun: Owner | undefined;

async function readOwner(): Promise<Owner | undefined> {
  try {
    return ownerInThisRun ?? (await readStoredJson(KEY, StoredOwner)) ?? undefined;
  } catch (error) {
    log.error(`Can't read which account was signed in last: ${describeError(error)}`);
    return undefined;
  }
}

async function storeOwner(owner: Owner | undefined): Promise<void> {
  if (owner) await RivuzePersistentStorage.setItem(KEY, JSON.stringify(owner));
  else await RivuzePersistentStorage.removeItem(KEY);
}

/** Counts at once in this run, and is written again until the storage takes it. */
async function noteOwner(owner: Owner | undefined): Promise<void> {
  ownerInThisRun = owner;
  try {
    await storeOwner(owner);
  } catch (error) {
    log.error(`Can't note which account is signed in: ${describeError(error)}`);
    setTimeout(() => {
      if (ownerInThisRun === owner) void noteOwner(owner);
    }, NEXT_TRY_MS);
  }
}

/** Whether they ended in time. One domain that hangs must not lock everybody out. */
async function waitForLogOutHooks(): Promise<boolean> {
  try {
    await executeWithTimeout(() => rivuzeLifecycleManager.waitForLogOutHooks(), HOOKS_LIMIT_MS);
    return true;
  } catch {
    log.error('The sign-out hooks have not ended in time.');
    return false;
  }
}

/** After a kill from here on, the next start finishes the sign-out. */
export async function noteLeaving(): Promise<void> {
  await noteOwner({ directedId: '', ...(await readOwner()), isLeaving: true });
}

/** The sign-out has failed, or was called off. */
export async function noteStaying(): Promise<void> {
  const { directedId } = (await readOwner()) ?? {};
  await noteOwner(directedId ? { directedId } : undefined);
}

/** Whether a sign-out was left unfinished: of this account, where one is given. */
export async function isOwnerLeaving(directedId?: string): Promise<boolean> {
  const owner = await readOwner();
  return owner?.isLeaving === true && [undefined, owner.directedId].includes(directedId);
}

/** Has every domain forget the account that has just signed out. */
export async function releasePhone(): Promise<void> {
  rivuzeLifecycleManager.notifyLogOut();
  if (await waitForLogOutHooks()) await noteOwner(undefined);
}

/**
 * Resolves when the domains keep nothing of any account but this one. It rejects if that can't be
 * noted, as on a full phone: the next start would wipe what this account has set up.
 */
export async function takeOverPhone(directedId: string): Promise<void> {
  const last = await readOwner();
  const owner = { directedId };
  const hasToForget =
    last !== undefined && (last.isLeaving === true || last.directedId !== directedId);
  if (hasToForget) rivuzeLifecycleManager.notifyLogOut();
  // Those of a sign-out a moment ago, too: they would wipe what the new session sets up.
  await waitForLogOutHooks();
  if (hasToForget) await retry(() => storeOwner(owner), { retries: 1 });
  await noteOwner(owner);
}
