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

/** How long to wait without a sign of the band. A broken band is removed anyway. */
const SILENCE_LIMIT_MS = 10_000;
/**
 * How long to wait for the upload. Afterwards, the rest stays on the phone and waits for its
 * person.
 */
const UPLOAD_LIMIT_MS = 3000;
/** The time limit for everything. A band with a week of data needs most of it. */
const LIMIT_MS = 60_000;
const POLLING_PERIOD_MS = 100;

const UnreadBandError = createCustomError('UnreadBandError');

/**
 * Whether the band is being read. If an upload waits, its data have been read, even if the latest
 * event is older.
 */
async function isBandBusy(events: DataPipelineEvent[]): Promise<boolean> {
  const uploads = await NativeBandDataUpload.getUnfinishedUploads();
  return events.some(
    (event) =>
      isReading(event) &&
      !hasStopped(event) &&
      !uploads.some(({ traceId }) => traceId === event.traceId),
  );
}

/** Waits until no sync needs the band, and the given one is finished with it. */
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

/** Reads the band and returns the sync's trace id. Undefined if the band is away. */
async function readBand(isAwaited: (leastMs?: number) => boolean): Promise<string | undefined> {
  // A new sync would interrupt a running one, which is only right if that is stuck.
  await awaitBand(() => isAwaited(SILENCE_LIMIT_MS / 2));
  const accessory = await getConnectedAccessory();
  if (!accessory || !isAwaited()) return undefined;

  const traceId = await initiateSync(accessory, 'REMOVAL');
  await awaitBand(isAwaited, traceId);
  return traceId;
}

/**
 * Syncs a connected band before it's removed from the account, as its data are lost afterwards. It
 * takes as long as the band keeps sending. Never rejects.
 */
export async function syncBeforeRemoval(): Promise<void> {
  let patienceMs = SILENCE_LIMIT_MS;
  const isAwaited = (leastMs = 0) => patienceMs > leastMs;

  /**
   * This counts its own steps instead of reading the clock, as everything stops in the background,
   * even the band.
   */
  async function losePatience() {
    for (let ms = 0; isAwaited() && ms < LIMIT_MS; ms += POLLING_PERIOD_MS) {
      await sleep(POLLING_PERIOD_MS);
      patienceMs -= POLLING_PERIOD_MS;
    }
  }

  async function sync() {
    // If somebody opens the application meanwhile, its own sync interrupts this one, so it's
    // repeated.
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
