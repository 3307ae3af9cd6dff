import { NativeBandDataUpload, type BandUpload } from '#native';
import { createTemporaryMeshLineClientForPersonId } from '#platform/health-data';
import { findLastDeletion } from '#platform/uploads';
import { ONE_MINUTE_MS, sleep, timeout } from '#platform/utilities';

import { MUTATION_NAMES } from '../mutations/mutations';
import { cutIntoPortions, generateRounds, type NumberedCall } from './generateCalls';
import { keepRefused } from './refusedBatches';
import { metrics } from './reporting';
import { sendCalls, type Answer, type Sending, type Verdicts } from './sendCalls';
import { halve, sendInPieces, type RefusedBatches } from './sendInPieces';
import { resumeProgress, type UploadProgress } from './UploadProgress';

/**
 * Waits for the phone's pipeline. If it never answers, this trace fails, and the next ones go on.
 */
export const waitForPipeline = <Result>(answer: Promise<Result>): Promise<Result> =>
  timeout(answer, ONE_MINUTE_MS);

export interface Upload {
  personId: string;
  progress: UploadProgress;
  noteProgress: (progress: UploadProgress) => Promise<void>;
  mayGoOn: () => Promise<boolean>;
  verdicts: Verdicts;
}

/** Sends what isn't sent yet, and returns all refusals, including those from before a restart. */
async function sendPortions(portions: BandUpload[], upload: Upload, sending: Sending) {
  let progress = resumeProgress(upload.progress, sending.deletedUntil);

  function note({ number, portion, mutationName: kind }: NumberedCall, answer: Answer) {
    const refusal = answer === 'refused' ? [{ portion, kind }] : [];
    progress = {
      ...progress,
      answered: [...progress.answered, number],
      refusals: [...progress.refusals, ...refusal],
    };
    return upload.noteProgress(progress);
  }

  for (const round of generateRounds(portions, progress, sending.deletedUntil)) {
    const left = round.filter(({ number }) => !progress.answered.includes(number));
    if ((await sendCalls(left, sending, note)) === 'later') return 'later';
    // This lets the screen draw in between.
    await sleep(0);
  }
  return progress.refusals;
}

function listRefused(
  portions: BandUpload[],
  refusals: UploadProgress['refusals'],
  { traceId, workflowInvocationTime, lastUserInteractionTime }: UploadProgress,
): RefusedBatches[] {
  const origin = { traceId, workflowInvocationTime, lastUserInteractionTime };
  const refusal = { refusedSince: Date.now(), blamedOn: [] };
  return portions.flatMap((upload, index) => {
    const kinds = refusals.filter(({ portion }) => portion === index).map(({ kind }) => kind);
    return kinds.length > 0 ? halve({ ...origin, ...refusal, upload, kinds }) : [];
  });
}

/** Keeps a whole trace on the phone. Returns whether it's confirmed, as in `uploadTrace`. */
export async function keepTrace(handedOver: BandUpload, upload: Upload): Promise<boolean> {
  const { progress } = upload;
  const { traceId } = progress;
  const portions = cutIntoPortions(handedOver);
  const everything = portions.flatMap((_, portion) =>
    MUTATION_NAMES.map((kind) => ({ portion, kind })),
  );
  await keepRefused(traceId, listRefused(portions, everything, progress), upload);
  return waitForPipeline(NativeBandDataUpload.confirmUpload(traceId));
}

/**
 * Uploads a trace. Returns whether it's confirmed: the band then forgets its records, so the
 * service has them by then, or the phone keeps them.
 */
export async function uploadTrace(upload: Upload): Promise<boolean> {
  const { personId, progress, mayGoOn, verdicts } = upload;
  const { traceId } = progress;
  const handedOver = await waitForPipeline(NativeBandDataUpload.getUpload(traceId));
  if (!handedOver) return false;

  const sending: Sending = {
    client: createTemporaryMeshLineClientForPersonId(personId),
    verdicts,
    deletedUntil: await findLastDeletion(personId),
    // For the pipeline, calls that are sent at the same time count as one.
    begin: async () =>
      (await mayGoOn()) && waitForPipeline(NativeBandDataUpload.beginCall(traceId)),
    end: (isStored) => waitForPipeline(NativeBandDataUpload.endCall(traceId, isStored)),
  };
  const portions = cutIntoPortions(handedOver);
  const refusals = await sendPortions(portions, upload, sending);
  if (refusals === 'later') return false;

  const left = await sendInPieces(listRefused(portions, refusals, progress), sending);
  if (left === 'later') return false;
  await keepRefused(traceId, left, upload);

  const isConfirmed = await waitForPipeline(NativeBandDataUpload.confirmUpload(traceId));
  if (isConfirmed) metrics.recordCounter('upload', 'SuccessRate', left.length > 0 ? 0 : 1);
  return isConfirmed;
}
