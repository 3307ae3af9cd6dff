import { OrvelUiSyncEventBus, type UiSyncActor } from '#connectivity/sync';
import { onUploadHandedOver } from '#native';
import { subscribeToPersonChange } from '#platform/authentication';
import {
  createCustomError,
  isYoungerThan,
  ONE_DAY_MS,
  ONE_SECOND_MS,
  timeout,
} from '#platform/utilities';

import { createUploader } from './createUploader';
import { readRefused } from './refusedBatches';
import { log } from './reporting';
import type { RefusedBatches } from './sendInPieces';

/** The pages wait for it at the end of a sync. */
const PATIENCE_MS = 10 * ONE_SECOND_MS;

const RecordsRefusedError = createCustomError('RecordsRefusedError');

let running: { wake: () => void; stop: () => void } | undefined;
let latestRound = Promise.resolve();

/** Who pulls wants all that is new, and some of it may wait on the phone. */
const wakeForSync: UiSyncActor = {
  id: 'BandDataUpload',
  send: ({ type }) => type === 'PRECHECK_START_SIGNAL' && running?.wake(),
};

function start() {
  const uploader = createUploader();
  const wake = () => {
    latestRound = uploader.uploadWhatWaits();
  };
  const subscriptions = [onUploadHandedOver(wake), subscribeToPersonChange(wake)];
  OrvelUiSyncEventBus.send({ type: 'REGISTER_ACTOR', payload: { actorRef: wakeForSync } });

  function stop() {
    for (const unsubscribe of subscriptions) unsubscribe();
    void uploader.stop();
    if (running?.stop === stop) running = undefined;
  }

  return { wake, stop };
}

/**
 * Uploads what the pipeline reads from now on, and what an earlier run has left, until the returned
 * function is called. It waits for nothing, and there is one uploader however often it is called.
 */
export function startBandDataUpload(): () => void {
  running ??= start();
  running.wake();
  return running.stop;
}

/** Its steps and its sync event: none is without them. */
const isRefusedAltogether = ({ kinds }: RefusedBatches) =>
  kinds.includes('PutQuantityDataPoints') && kinds.includes('PutDeviceSyncEvent');

/**
 * For the end of a sync, which hasn't succeeded while the service lacks some of what it brought, or
 * of what an earlier one did. Of those, a batch that is at fault itself counts no more. A kind that has
 * been refused for a day fails no sync any more that brings others: the person has heard of it.
 */
export async function ensureNothingRefused(traceId: string): Promise<void> {
  const isOfSync = (one: { traceId: string }) => one.traceId === traceId;
  let refused = await readRefused();
  if (refused.length > 0 && !refused.some(isOfSync)) {
    await timeout(latestRound, PATIENCE_MS).catch(() => {});
    refused = await readRefused();
  }
  if (refused.length === 0) return;

  const knownKinds = refused
    .filter(({ refusedSince }) => !isYoungerThan(refusedSince, ONE_DAY_MS))
    .flatMap(({ kinds }) => kinds);
  const isNews = ({ kinds }: RefusedBatches) => kinds.some((kind) => !knownKinds.includes(kind));
  const hasFailed = refused.some((one) =>
    isOfSync(one)
      ? isNews(one) || isRefusedAltogether(one)
      : isNews(one) && one.blamedOn.length === 0,
  );
  if (hasFailed) {
    throw new RecordsRefusedError("The service has refused some of the band's records.");
  }
  const kinds = new Set(refused.flatMap((one) => one.kinds));
  log.warn(`The service still refuses some of ${[...kinds].join(', ')}.`);
}
