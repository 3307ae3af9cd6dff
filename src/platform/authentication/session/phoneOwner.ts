// The owner is the account whose band, settings and caches the domains keep on this phone. It stays
// the owner when the service ends its session, and until the sign-out hooks have finished. So the
// next account finds none of its data, even if the application was killed in between.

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
  /** Whether the owner's sign-out has begun. */
  isLeaving: v.optional(v.boolean()),
});
type Owner = v.InferOutput<typeof StoredOwner>;

/**
 * The owner as known in this run. It overrides the stored record, which can't be written while the
 * phone is full.
 */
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

/**
 * Stores the owner. It counts immediately in this run, and is written again until the storage
 * accepts it.
 */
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

/**
 * Waits for the sign-out hooks, and answers whether they ended in time. A single domain that hangs
 * must not prevent every sign-in.
 */
async function waitForLogOutHooks(): Promise<boolean> {
  try {
    await executeWithTimeout(() => rivuzeLifecycleManager.waitForLogOutHooks(), HOOKS_LIMIT_MS);
    return true;
  } catch {
    log.error('The sign-out hooks have not ended in time.');
    return false;
  }
}

/**
 * Notes that the owner is leaving. After a kill from here on, the next start finishes the sign-out.
 */
export async function noteLeaving(): Promise<void> {
  await noteOwner({ directedId: '', ...(await readOwner()), isLeaving: true });
}

/** Notes that the owner stays, because the sign-out has failed or was canceled. */
export async function noteStaying(): Promise<void> {
  const { directedId } = (await readOwner()) ?? {};
  await noteOwner(directedId ? { directedId } : undefined);
}

/** Whether a sign-out was left unfinished. With an id, only that account's counts. */
export async function isOwnerLeaving(directedId?: string): Promise<boolean> {
  const owner = await readOwner();
  return owner?.isLeaving === true && [undefined, owner.directedId].includes(directedId);
}

/** Lets every domain delete the data of the account that has just signed out. */
export async function releasePhone(): Promise<void> {
  rivuzeLifecycleManager.notifyLogOut();
  if (await waitForLogOutHooks()) await noteOwner(undefined);
}

/**
 * Makes this account the owner. Resolves when the domains have no data of any other. It rejects if
 * the owner can't be stored, for example on a full phone, because the next start would delete what
 * this account has set up.
 */
export async function takeOverPhone(directedId: string): Promise<void> {
  const last = await readOwner();
  const owner = { directedId };
  const hasToForget =
    last !== undefined && (last.isLeaving === true || last.directedId !== directedId);
  if (hasToForget) rivuzeLifecycleManager.notifyLogOut();
  // This also waits for the hooks of a recent sign-out, which would delete data of the new session.
  await waitForLogOutHooks();
  if (hasToForget) await retry(() => storeOwner(owner), { retries: 1 });
  await noteOwner(owner);
}
