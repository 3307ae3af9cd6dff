import * as v from 'valibot';

import { BandUploadSchema } from '#native';
import { REFUSED_DAYS } from '#platform/outbox';
import { ONE_DAY_MS } from '#platform/utilities';

import type { MutationCall } from '../mutations/mutationGenerationWorkflow';
import { MUTATION_NAMES, type MutationName } from '../mutations/mutations';
import { chunk } from '../workflow/lists';
import { generateRounds, isSyncEvent } from './generateCalls';
import { log } from './reporting';
import { sendCalls, type Sending } from './sendCalls';
import { SyncOrigin } from './UploadProgress';

/** So long the band itself keeps what it can't bring. Nothing is given up sooner. */
const DAYS_ON_BAND = 7;

/** As the band had them: a new version of the application may make better calls of them. */
export const RefusedBatches = v.object({
  ...SyncOrigin.entries,
  upload: BandUploadSchema,
  /** The calls that were refused. The service has the rest. */
  kinds: v.array(v.picklist(MUTATION_NAMES)),
  /** When the service first refused the calls, in epoch milliseconds. */
  refusedSince: v.number(),
  /** The days on which this one batch was refused while others of its kinds were taken. */
  blamedOn: v.array(v.number()),
});

export type RefusedBatches = v.InferOutput<typeof RefusedBatches>;

export function halve(refused: RefusedBatches): RefusedBatches[] {
  const { batches } = refused.upload;
  return chunk(batches, Math.ceil(batches.length / 2)).map((half) => ({
    ...refused,
    upload: { ...refused.upload, batches: half },
  }));
}

/** Answers the kinds that are refused again. */
async function send({ upload, kinds, ...origin }: RefusedBatches, sending: Sending) {
  const isMeant = ({ mutationName }: MutationCall) => kinds.includes(mutationName);
  const rounds = [...generateRounds([upload], origin, sending.deletedUntil)];
  if (!rounds.flat().some(isMeant)) return [];

  const refused = new Set<MutationName>();
  for (const round of rounds) {
    // The sync event has the service look at the night again.
    const calls = round.filter((call) => isMeant(call) || isSyncEvent(call));
    const outcome = await sendCalls(calls, sending, ({ mutationName }, answer) => {
      if (answer === 'refused') refused.add(mutationName);
    });
    if (outcome === 'later') return 'later';
  }
  return [...refused];
}

/** Nothing for a batch that has been at fault for days. */
function blame(refused: RefusedBatches): RefusedBatches[] {
  const today = Math.floor(Date.now() / ONE_DAY_MS);
  const blamedOn = [...new Set([...refused.blamedOn, today])];
  const isRecent = today - Math.min(...blamedOn) <= DAYS_ON_BAND;
  if (isRecent || blamedOn.length < REFUSED_DAYS) return [{ ...refused, blamedOn }];
  const kinds = refused.kinds.join(', ');
  log.error(`The service refuses a batch for days, and takes others: ${kinds}. It's given up.`);
  return [];
}

/**
 * Sends batches of which the service has refused something, and answers what it still refuses. While
 * it takes others of their kind, each refusal halves them: that finds the one batch that is at fault,
 * and helps where calls were too large. Otherwise they stay as they are, and the rest waits too.
 */
export async function sendInPieces(
  pieces: RefusedBatches[],
  sending: Sending,
): Promise<RefusedBatches[] | 'later'> {
  const { verdicts } = sending;
  const isOutOfOrder = (kinds: MutationName[]) =>
    kinds.some((kind) => verdicts.get(kind) === 'refused');
  const waiting = [...pieces];
  const left: RefusedBatches[] = [];

  for (let piece = waiting.shift(); piece; piece = waiting.shift()) {
    if (isOutOfOrder(piece.kinds)) {
      left.push(piece);
      continue;
    }
    const kinds = await send(piece, sending);
    if (kinds === 'later') return 'later';
    if (kinds.length === 0) continue;

    for (const kind of kinds) {
      if (typeof verdicts.get(kind) !== 'function') verdicts.set(kind, 'refused');
    }
    const refused = { ...piece, kinds };
    if (isOutOfOrder(kinds)) left.push(refused);
    else if (refused.upload.batches.length > 1) waiting.unshift(...halve(refused));
    else left.push(...blame(refused));
  }
  return left;
}
