// Batches of which the service has refused some records. The band has forgotten them, so these are
// the only copies. They are sent again with each sync.

import { Authentication } from '#platform/authentication';
import { createTemporaryMeshLineClientForPersonId } from '#platform/health-data';
import { clearForDeletion, createOutbox, type OutboxItem } from '#platform/outbox';
import { findLastDeletion } from '#platform/uploads';
import { createCustomError, isKnownToBeOffline, ONE_DAY_MS } from '#platform/utilities';

import { showWhetherPhoneIsFull } from './fullPhoneBanner';
import { log } from './reporting';
import type { Verdicts } from './sendCalls';
import { RefusedBatches, sendInPieces } from './sendInPieces';

/** The maximum length of the batches' text, which is about seventeen days of records. */
const MOST_KEPT = 850_000;
/**
 * After this time, refused batches may be dropped if there's no more room. If that isn't enough,
 * the band keeps its records, for up to a week.
 */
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
 * Finds old items to drop for new ones, and throws if there are too few. Otherwise, records that
 * the service always refuses would stop all syncs in the end.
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

/**
 * Keeps everything that the service has refused of a trace. Rejects if the phone can't store it.
 */
export async function keepRefused(
  traceId: string,
  refused: RefusedBatches[],
  { personId, verdicts }: { personId: string; verdicts: Verdicts },
): Promise<void> {
  // The trace may have been stored before, if the application was killed before the band was told.
  const withoutTrace = (items: Items) => items.filter(({ content }) => content.traceId !== traceId);
  let givenUp: Items = [];
  await outbox.update(({ items }, newItem) => {
    const others = withoutTrace(items);
    const added = refused.map(newItem);
    if (added.length > 0) givenUp = findRoom(others, added, verdicts);
    return { items: [...others.filter((item) => !givenUp.includes(item)), ...added] };
  }, personId);

  if (refused.length > 0 && outbox.isInMemoryOnly()) {
    // The band still has these records, and will send them again.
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

/**
 * Replaces an item with what the service still refuses of it, which goes to the end of the list. If
 * the item was deleted meanwhile, nothing is added.
 */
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
      // The service may be down, or fail at this item alone. At the end of the list, it lets the
      // others go first next time.
      await replace(item, [item.content]);
      throw error;
    });
    if (left !== 'later' && left[0] !== item.content) await replace(item, left);
    return 'keep';
  });
}

/** The refused batches of the current person. */
export async function readRefused(): Promise<RefusedBatches[]> {
  const personId = await Authentication.getCurrentPersonId();
  if (!personId) return [];
  return (await outbox.read(personId)).items.map(({ content }) => content);
}

export const deleteRefused = () => clearForDeletion(outbox);
