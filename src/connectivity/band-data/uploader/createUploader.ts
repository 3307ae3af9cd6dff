import { NativeBandDataUpload } from '#native';
import { Authentication } from '#platform/authentication';
import { createOutbox, type OutboxItem } from '#platform/outbox';
import { sendAroundDeletions } from '#platform/uploads';
import { createSerialQueue, describeError } from '#platform/utilities';

import { showWhetherPhoneIsFull } from './fullPhoneBanner';
import { isBandStaying } from './leavingBand';
import { sendRefusedAgain } from './refusedBatches';
import { log, metrics } from './reporting';
import type { Verdicts } from './sendCalls';
import { beginProgress, UploadProgress } from './UploadProgress';
import { keepTrace, uploadTrace, waitForPipeline, type Upload } from './uploadTrace';

type Item = OutboxItem<UploadProgress>;

async function fail(traceId: string, error: unknown): Promise<boolean> {
  const hasFailed = await waitForPipeline(NativeBandDataUpload.failUpload(traceId));
  if (hasFailed) {
    metrics.recordCounter('upload', 'SuccessRate', 0);
    log.error(`The upload of ${traceId} has failed: ${describeError(error)}`);
  }
  return hasFailed;
}

/**
 * Gives up an upload for now. Either the band brings the data again, or the phone keeps them. If
 * the phone is full, they stay with the pipeline.
 */
async function giveUp(upload: Upload, error: unknown): Promise<boolean> {
  const { traceId, workflowInvocationTime: readAt } = upload.progress;
  const handedOver = await waitForPipeline(NativeBandDataUpload.getUpload(traceId)).catch(
    () => null,
  );
  if (!handedOver || (await isBandStaying(handedOver.deviceIdentifier, readAt))) {
    return fail(traceId, error);
  }
  try {
    return await keepTrace(handedOver, upload);
  } catch (failure) {
    log.error(`What a band has left isn't kept yet: ${describeError(failure)}`);
    return false;
  }
}

/** Sends the data from the phone's pipeline to the health data service. */
export function createUploader() {
  // A full phone can't store the progress of an upload. After a kill, it starts from the beginning
  // and sends some records twice.
  const outbox = createOutbox({ name: 'bandData', content: UploadProgress });
  const nextRound = createSerialQueue();

  /**
   * Keeps one item for each of these traces. After a kill, there may be some for traces that have
   * ended.
   */
  async function followTraces(traceIds: string[], personId: string) {
    const { items } = await outbox.read(personId);
    const kept = items.filter(({ content }) => traceIds.includes(content.traceId));
    const newIds = traceIds.filter((id) => !kept.some(({ content }) => content.traceId === id));
    if (kept.length === items.length && newIds.length === 0) return;

    const added = await Promise.all(newIds.map(beginProgress));
    await outbox.update((_, newItem) => ({ items: [...kept, ...added.map(newItem)] }), personId);
    if (outbox.isInMemoryOnly()) showWhetherPhoneIsFull(true);
  }

  async function noteProgress(item: Item, content: UploadProgress) {
    await outbox.update(
      ({ items }) => ({
        items: items.map((one) => (one.id === item.id ? { ...one, content } : one)),
      }),
      item.personId,
    );
  }

  async function deliver(item: Item, mayGoOn: () => Promise<boolean>, verdicts: Verdicts) {
    const { personId, content: progress } = item;
    const upload: Upload = {
      personId,
      progress,
      noteProgress: (changed) => noteProgress(item, changed),
      mayGoOn,
      verdicts,
    };
    try {
      const isConfirmed = await uploadTrace(upload);
      if (!isConfirmed) return 'keep';
      showWhetherPhoneIsFull(outbox.isInMemoryOnly());
      return undefined;
    } catch (error) {
      return (await giveUp(upload, error)) ? undefined : 'keep';
    }
  }

  async function runRound(verdicts: Verdicts, interrupted: AbortSignal) {
    const personId = await Authentication.getCurrentPersonId();
    if (!personId) return;

    const unfinished = await waitForPipeline(NativeBandDataUpload.getUnfinishedUploads());
    const traceIds = unfinished
      .filter((one) => one.personId === personId)
      .map((one) => one.traceId);
    try {
      await followTraces(traceIds, personId);
      await outbox.send((item, mayGoOn) =>
        deliver(item, async () => !interrupted.aborted && (await mayGoOn()), verdicts),
      );
    } catch (error) {
      // If the progress can't be read, all traces fail, as no sync should wait for that.
      for (const traceId of traceIds) await fail(traceId, error);
      throw error;
    }
  }

  return {
    /** Sends all data that wait for the current person. It never rejects. */
    async uploadWhatWaits() {
      try {
        await sendAroundDeletions(async (interrupted) => {
          const verdicts: Verdicts = new Map();
          await nextRound(() => runRound(verdicts, interrupted));
          // This runs beside the next round, as there may be a lot of data after a long refusal.
          await sendRefusedAgain(verdicts, interrupted);
        });
      } catch (error) {
        log.error(`A round of uploads has broken off: ${describeError(error)}`);
      }
    },
    stop: outbox.stop,
  };
}
