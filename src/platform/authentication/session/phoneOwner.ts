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
  RivuzePersistentStorage,
} from '#platform/utilities';

import { log } from '../log';

const KEY = 'authentication:phoneOwner';
const HOOKS_LIMIT_MS = 10 * ONE_SECOND_MS;
/** Stands for an account that is signing out. It is nobody's id, not even that account's. */
const LEAVING = 'leaving';

const StoredOwner = v.object({ directedId: v.string() });

/** Stands in while the storage fails. */
let ownerInThisRun: string | undefined;

async function readOwner(): Promise<string | undefined> {
  try {
    return (await readStoredJson(KEY, StoredOwner))?.directedId;
  } catch (error) {
    log.error(`Can't read which account was signed in last: ${describeError(error)}`);
    return ownerInThisRun;
  }
}

async function writeOwner(directedId: string | undefined): Promise<void> {
  ownerInThisRun = directedId;
  try {
    if (directedId === undefined) await RivuzePersistentStorage.removeItem(KEY);
    else await RivuzePersistentStorage.setItem(KEY, JSON.stringify({ directedId }));
  } catch (error) {
    log.error(`Can't note which account is signed in: ${describeError(error)}`);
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

/** Around the phone's own sign-out: after a kill from here on, the hooks run for whoever comes next. */
export async function whileLeaving(signOut: () => Promise<void>): Promise<void> {
  const owner = await readOwner();
  await writeOwner(LEAVING);
  try {
    await signOut();
  } catch (failure) {
    await writeOwner(owner);
    throw failure;
  }
}

/** Has every domain forget the account that has just signed out. */
export async function releasePhone(): Promise<void> {
  rivuzeLifecycleManager.notifyLogOut();
  if (await waitForLogOutHooks()) await writeOwner(undefined);
}

/** Resolves when the domains keep nothing of any account but this one. */
export async function takeOverPhone(directedId: string): Promise<void> {
  const owner = await readOwner();
  if (owner !== undefined && owner !== directedId) rivuzeLifecycleManager.notifyLogOut();
  // Those of a sign-out a moment ago, too: they would wipe what the new session sets up.
  await waitForLogOutHooks();
  await writeOwner(directedId);
}
