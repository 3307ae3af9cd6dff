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

/** How long the end of a sync waits for the upload, as the pages wait for it. */
const PATIENCE_MS = 10 * ONE_SECOND_MS;

const RecordsRefusedError = createCustomError('RecordsRefusedError');

let running: { wake: () => void; stop: () => void } | undefined;
let latestRound = Promise.resolve();

/** Starts the upload with each sync, as some data may wait on the phone. */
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
 * Uploads new data of the pipeline and those of earlier runs, until the returned function is
 * called. It waits for nothing, and there's only one uploader however often it's called.
 */
export function startBandDataUpload(): () => void {
  running ??= start();
  running.wake();
  return running.stop;
}

/**
 * Whether the service has refused the whole batch. Each batch has steps and a sync event, so those
 * show it.
 */
const isRefusedAltogether = ({ kinds }: RefusedBatches) =>
  kinds.includes('PutQuantityDataPoints') && kinds.includes('PutDeviceSyncEvent');

/**
 * Rejects at the end of a sync if the service lacks some of its data, or of an earlier sync's. A
 * batch that is itself at fault doesn't count. If a kind of record has been refused for a day, it
 * no longer fails syncs that bring others, as the person already knows.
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
