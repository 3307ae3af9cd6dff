import { getConnectedAccessory } from '#connectivity/accessory';
import { describeError, timeout } from '#platform/utilities';

import { awaitUpload } from './effects/awaitUpload';
import { log } from './effects/log';
import { initiateSync } from './effects/requestDeviceSync';

/** The time limit is short, as somebody is waiting to sign in or to change the person. */
const LIMIT_MS = 3000;

async function sync(isInTime: () => boolean): Promise<void> {
  const accessory = await getConnectedAccessory();
  // If time is up, the person may have changed, and would get the data of the one before.
  if (!accessory || !isInTime()) return;

  await awaitUpload(await initiateSync(accessory, 'PERSON_CHANGE'), isInTime);
}

/**
 * Syncs the band before the person changes, as its data belong to the person who is current when
 * it's read. Never rejects, and takes a few seconds at most.
 */
export async function syncBeforePersonChange(): Promise<void> {
  const endsAt = Date.now() + LIMIT_MS;
  try {
    await timeout(
      sync(() => Date.now() < endsAt),
      LIMIT_MS,
    );
  } catch (error) {
    log.warn(`The sync before the change of person hasn't ended: ${describeError(error)}`);
  }
}
