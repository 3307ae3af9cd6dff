import { NativeBandDataUpload } from '#native';
import { Authentication } from '#platform/authentication';
import { createTemporaryMeshLineClientForPersonId } from '#platform/health-data';
import { createOutbox, type OutboxItem } from '#platform/outbox';
import {
  createSerialQueue,
  describeError,
  getApplicationVersion,
  sleep,
} from '#platform/utilities';

import { cutIntoPortions, generateCalls } from './generateCalls';
import { log, metrics } from './reporting';
import { sendCall } from './sendCall';
import { beginProgress, callsToSkip, UploadProgress } from './UploadProgress';

type Item = OutboxItem<UploadProgress>;
type MayGoOn = () => Promise<boolean>;

async function fail(traceId: string, error: unknown): Promise<boolean> {
  const hasFailed = await NativeBandDataUpload.failUpload(traceId);
  if (hasFailed) {
    metrics.recordCounter('upload', 'SuccessRate', 0);
    log.error(`The upload of ${traceId} has failed: ${describeError(error)}`);
  }
  return hasFailed;
}

/** Brings what the pipeline hands over to the health data service, one call at a time. */
export function createUploader() {
  const outbox = createOutbox({ name: 'bandData', content: UploadProgress });
  const nextRound = createSerialQueue();

  /** Leaves one item for each of these traces: a kill may have left one of a trace that has ended. */
  async function followTraces(traceIds: string[], personId: string) {
    const { items } = await outbox.read(personId);
    const kept = items.filter(({ content }) => traceIds.includes(content.traceId));
    const newIds = traceIds.filter((id) => !kept.some(({ content }) => content.traceId === id));
    if (kept.length === items.length && newIds.length === 0) return;

    const added = await Promise.all(newIds.map(beginProgress));
    await outbox.update((_, newItem) => ({ items: [...kept, ...added.map(newItem)] }), personId);
  }

  function noteProgress(item: Item, callsDone: number) {
    const content = { ...item.content, callsDone, appVersion: getApplicationVersion() };
    return outbox.update(
      ({ items }) => ({
        items: items.map((one) => (one.id === item.id ? { ...one, content } : one)),
      }),
      item.personId,
    );
  }

  /** Tells whether the trace is confirmed. */
  async function upload(item: Item, mayGoOn: MayGoOn): Promise<boolean> {
    const { traceId } = item.content;
    const handedOver = await NativeBandDataUpload.getUpload(traceId);
    if (!handedOver) return false;

    const client = createTemporaryMeshLineClientForPersonId(item.personId);
    const doneBefore = callsToSkip(item.content);
    let callsDone = 0;
    for (const [index, portion] of cutIntoPortions(handedOver).entries()) {
      // The screen draws meanwhile.
      if (index > 0) await sleep(0);
      for (const call of generateCalls(portion, item.content)) {
        callsDone += 1;
        if (callsDone <= doneBefore) continue;
        if ((await sendCall(call, { traceId, client, mayGoOn })) === 'later') return false;
        await noteProgress(item, callsDone);
      }
    }

    const isConfirmed = await NativeBandDataUpload.confirmUpload(traceId);
    if (isConfirmed) metrics.recordCounter('upload', 'SuccessRate');
    return isConfirmed;
  }

  async function deliver(item: Item, mayGoOn: MayGoOn) {
    const hasEnded = await upload(item, mayGoOn).catch((error: unknown) =>
      fail(item.content.traceId, error),
    );
    return hasEnded ? undefined : 'keep';
  }

  async function runRound() {
    const personId = await Authentication.getCurrentPersonId();
    if (!personId) return;

    const unfinished = await NativeBandDataUpload.getUnfinishedUploads();
    const traceIds = unfinished
      .filter((one) => one.personId === personId)
      .map((one) => one.traceId);
    try {
      await followTraces(traceIds, personId);
      await outbox.send(deliver);
    } catch (error) {
      // The storage has failed. No sync should wait for that.
      for (const traceId of traceIds) await fail(traceId, error);
      throw error;
    }
  }

  return {
    /** Sends all that waits for the current person. It never rejects. */
    uploadWhatWaits: () =>
      nextRound(runRound).catch((error: unknown) =>
        log.error(`A round of uploads has broken off: ${describeError(error)}`),
      ),
    stop: outbox.stop,
  };
}
