// Batches of which the service has refused something. The band has forgotten them, so these are the
// only ones. They go out again with each sync.

import { Authentication } from '#platform/authentication';
import { createTemporaryMeshLineClientForPersonId } from '#platform/health-data';
import { clearForDeletion, createOutbox, type OutboxItem } from '#platform/outbox';
import { findLastDeletion } from '#platform/uploads';
import { createCustomError, isKnownToBeOffline, ONE_DAY_MS } from '#platform/utilities';

import { showWhetherPhoneIsFull } from './fullPhoneBanner';
import { log } from './reporting';
import type { Verdicts } from './sendCalls';
import { RefusedBatches, sendInPieces } from './sendInPieces';

/** Of the batches' text: about seventeen days. */
const MOST_KEPT = 850_000;
/** Without room, older ones give way. If these are too few, the band keeps its records, for a week. */
const SURELY_KEPT_MS = 14 * ONE_DAY_MS;

const RefusedNotWrittenError = createCustomError('RefusedNotWrittenError');
const TooMuchRefusedError = createCustomError('TooMuchRefusedError');

const outbox = createOutbox({ name: 'refusedBandData', content: RefusedBatches });

type Items = readonly OutboxItem<RefusedBatches>[];

const lengthOf = (items: Items) =>
  items
    .flatMap(({ content }) => content.upload.batches)
    .reduce((length, { fitnessData }) => length + fitnessData.length, 0);

/**
 * A kind that the service refuses for good would otherwise end all syncs. Answers what has to go, and
 * throws if that isn't enough.
 */
function findRoom(others: Items, added: Items, verdicts: Verdicts): Items {
  const isOld = ({ content: { refusedSince, kinds } }: Items[number]) =>
    Date.now() - refusedSince > SURELY_KEPT_MS &&
    kinds.every((kind) => verdicts.get(kind) === 'refused');

  let excess = lengthOf([...others, ...added]) - MOST_KEPT;
  const givenUp: OutboxItem<RefusedBatches>[] = [];
  for (const item of others.filter(isOld)) {
    if (excess <= 0) break;
    givenUp.push(item);
    excess -= lengthOf([item]);
  }
  if (excess > 0) throw new TooMuchRefusedError();
  return givenUp;
}

/** All that is refused of one trace. It rejects if the phone can't keep it. */
export async function keepRefused(
  traceId: string,
  refused: RefusedBatches[],
  { personId, verdicts }: { personId: string; verdicts: Verdicts },
): Promise<void> {
  // A kill may have come before the band was told.
  const withoutTrace = (items: Items) => items.filter(({ content }) => content.traceId !== traceId);
  let givenUp: Items = [];
  await outbox.update(({ items }, newItem) => {
    const others = withoutTrace(items);
    const added = refused.map(newItem);
    if (added.length > 0) givenUp = findRoom(others, added, verdicts);
    return { items: [...others.filter((item) => !givenUp.includes(item)), ...added] };
  }, personId);

  if (refused.length > 0 && outbox.isInMemoryOnly()) {
    // The band still has them, and brings them again.
    await outbox.update(({ items }) => ({ items: [...givenUp, ...withoutTrace(items)] }), personId);
    showWhetherPhoneIsFull(true);
    throw new RefusedNotWrittenError('The phone may be full.');
  }
  if (givenUp.length > 0) {
    log.error(
      `The service refuses some kinds for weeks. Their ${givenUp.length} oldest are given up.`,
    );
  }
}

/** What is refused once more goes to the end. A deletion meanwhile brings nothing back. */
function replace(item: OutboxItem<RefusedBatches>, [first, ...others]: RefusedBatches[]) {
  return outbox.update(({ items }, newItem) => {
    const rest = items.filter(({ id }) => id !== item.id);
    if (!first || rest.length === items.length) return { items: rest };
    return { items: [...rest, { ...item, content: first }, ...others.map(newItem)] };
  }, item.personId);
}

export async function sendRefusedAgain(
  verdicts: Verdicts,
  interrupted: AbortSignal,
): Promise<void> {
  await outbox.send(async (item, mayGoOn) => {
    const sending = {
      client: createTemporaryMeshLineClientForPersonId(item.personId),
      verdicts,
      deletedUntil: await findLastDeletion(item.personId),
      begin: async () => !interrupted.aborted && (await mayGoOn()) && !(await isKnownToBeOffline()),
    };
    const left = await sendInPieces([item.content], sending).catch(async (error: unknown) => {
      // The service may be down, or stumble at this one alone: next time another goes first.
      await replace(item, [item.content]);
      throw error;
    });
    if (left !== 'later' && left[0] !== item.content) await replace(item, left);
    return 'keep';
  });
}

/** What still waits for the current person. */
export async function readRefused(): Promise<RefusedBatches[]> {
  const personId = await Authentication.getCurrentPersonId();
  if (!personId) return [];
  return (await outbox.read(personId)).items.map(({ content }) => content);
}

export const deleteRefused = () => clearForDeletion(outbox);
