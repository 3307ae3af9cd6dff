import { getConnectedAccessory } from '#connectivity/accessory';
import { describeError, timeout } from '#platform/utilities';

import { awaitUpload } from './effects/awaitUpload';
import { log } from './effects/log';
import { initiateSync } from './effects/requestDeviceSync';

/** Somebody waits for it who has just proved who they are, or wants to. */
const LIMIT_MS = 3000;

async function sync(isInTime: () => boolean): Promise<void> {
  const accessory = await getConnectedAccessory();
  // Later, the band would be read for the next person.
  if (!accessory || !isInTime()) return;

  await awaitUpload(await initiateSync(accessory, 'PERSON_CHANGE'), isInTime);
}

/**
 * What the band has recorded belongs to whoever is current when it is read. So it's read for the
 * earlier person first, if it is connected. Never rejects, and takes a few seconds at most.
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
