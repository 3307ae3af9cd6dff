import { getConnectedAccessory } from '#connectivity/accessory';
import {
  NativeBandDataUpload,
  registerDataPipelineSyncListener,
  type DataPipelineEvent,
} from '#native';
import { createCustomError, describeError, retry, sleep } from '#platform/utilities';

import { awaitUpload } from './effects/awaitUpload';
import { log } from './effects/log';
import { readLatestEvents } from './effects/pipelineEvents';
import { initiateSync } from './effects/requestDeviceSync';
import { hasStopped, isReading } from './machine/traceEvents';

/** Without a sign of the band: a broken one is removed all the same. */
const SILENCE_LIMIT_MS = 10_000;
/** What isn't sent by then stays on the phone, and waits for its person. */
const UPLOAD_LIMIT_MS = 3000;
/** For all of it. A band that holds a week gives for most of that time. */
const LIMIT_MS = 60_000;
const POLLING_PERIOD_MS = 100;

const UnreadBandError = createCustomError('UnreadBandError');

/** What waits for its upload has been read, though its latest event may be of before. */
async function isBandBusy(events: DataPipelineEvent[]): Promise<boolean> {
  const uploads = await NativeBandDataUpload.getUnfinishedUploads();
  return events.some(
    (event) =>
      isReading(event) &&
      !hasStopped(event) &&
      !uploads.some(({ traceId }) => traceId === event.traceId),
  );
}

/** Waits until no sync needs the band, and the given one has had its turn. */
async function awaitBand(isAwaited: () => boolean, traceId?: string): Promise<void> {
  while (isAwaited()) {
    const events = await readLatestEvents();
    const own = events.find((event) => event.traceId === traceId);
    if ((own || !traceId) && !(await isBandBusy(events))) {
      if (own?.overallStatus !== 'Failed' || !isReading(own)) return;
      throw new UnreadBandError('The reading has broken off.');
    }
    await sleep(POLLING_PERIOD_MS);
  }
}

/** Answers the sync's trace, or nothing for a band that is away. */
async function readBand(isAwaited: (leastMs?: number) => boolean): Promise<string | undefined> {
  // A new sync takes the band from a running one, which is right only if that is stuck.
  await awaitBand(() => isAwaited(SILENCE_LIMIT_MS / 2));
  const accessory = await getConnectedAccessory();
  if (!accessory || !isAwaited()) return undefined;

  const traceId = await initiateSync(accessory, 'REMOVAL');
  await awaitBand(isAwaited, traceId);
  return traceId;
}

/**
 * What a band has recorded is lost once it's off the account. So it's read before, if it is
 * connected, for as long as it goes on giving. Never rejects.
 */
export async function syncBeforeRemoval(): Promise<void> {
  let patienceMs = SILENCE_LIMIT_MS;
  const isAwaited = (leastMs = 0) => patienceMs > leastMs;

  /** By its own count: in the background all stands still, the band too. */
  async function losePatience() {
    for (let ms = 0; isAwaited() && ms < LIMIT_MS; ms += POLLING_PERIOD_MS) {
      await sleep(POLLING_PERIOD_MS);
      patienceMs -= POLLING_PERIOD_MS;
    }
  }

  async function sync() {
    // The application's own sync takes the band over if somebody opens it meanwhile.
    const options = { retries: 2, factor: 1, minTimeout: 500 };
    const traceId = await retry(() => readBand(isAwaited), options);
    if (!traceId || !isAwaited()) return;
    patienceMs = UPLOAD_LIMIT_MS;
    await awaitUpload(traceId, isAwaited);
  }

  let stopListening: (() => void) | undefined;
  try {
    stopListening = await registerDataPipelineSyncListener((event) => {
      if (isReading(event)) patienceMs = SILENCE_LIMIT_MS;
    });
    await Promise.race([sync(), losePatience()]);
  } catch (error) {
    log.warn(`The band is removed without a last sync: ${describeError(error)}`);
  } finally {
    stopListening?.();
    patienceMs = 0;
  }
}
