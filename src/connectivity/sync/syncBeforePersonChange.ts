import { getConnectedAccessory } from '#connectivity/accessory';
import { DataPipeline } from '#native';
import { describeError, sleep, timeout } from '#platform/utilities';

import { log } from './effects/log';
import { initiateSync } from './effects/requestDeviceSync';

/** Somebody waits for it who has just proved who they are, or wants to. */
const LIMIT_MS = 3000;
const POLLING_PERIOD_MS = 100;

/** Until then the uploader needs the current person. What it hasn't sent waits for them. */
async function isStored(traceId: string): Promise<boolean> {
  const event = (await DataPipeline.getLatestEvents()).find((one) => one.traceId === traceId);
  if (!event) return false;
  return event.currentStage === 'DownChannel' || event.overallStatus !== 'InProgress';
}

async function sync(isInTime: () => boolean): Promise<void> {
  const accessory = await getConnectedAccessory();
  // Later, the band would be read for the next person.
  if (!accessory || !isInTime()) return;

  const traceId = await initiateSync(accessory, 'PERSON_CHANGE');
  while (isInTime() && !(await isStored(traceId))) await sleep(POLLING_PERIOD_MS);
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
