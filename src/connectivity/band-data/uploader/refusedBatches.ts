// Batches of which the service has refused something. The band has forgotten them, so these are the
// only ones. They go out again with each sync.

import { Authentication } from '#platform/authentication';
import { createTemporaryMeshLineClientForPersonId } from '#platform/health-data';
import { clearForDeletion, createOutbox, type OutboxItem } from '#platform/outbox';
import { findLastDeletion } from '#platform/uploads';
import { createCustomError, isKnownToBeOffline } from '#platform/utilities';

import { showWhetherPhoneIsFull } from './fullPhoneBanner';
import type { Verdicts } from './sendCalls';
import { RefusedBatches, sendInPieces } from './sendInPieces';

/** Of the batches' text: about ten days. From then on the band keeps its records, for a week. */
const MOST_KEPT = 500_000;

const RefusedNotWrittenError = createCustomError('RefusedNotWrittenError');
const TooMuchRefusedError = createCustomError('TooMuchRefusedError');
const RecordsRefusedError = createCustomError('RecordsRefusedError');

const outbox = createOutbox({ name: 'refusedBandData', content: RefusedBatches });

const lengthOf = (items: readonly OutboxItem<RefusedBatches>[]) =>
  items
    .flatMap(({ content }) => content.upload.batches)
    .reduce((length, { fitnessData }) => length + fitnessData.length, 0);

/** All that is refused of one trace. It rejects if the phone can't keep it. */
export async function keepRefused(
  traceId: string,
  refused: RefusedBatches[],
  personId: string,
): Promise<void> {
  await outbox.update(({ items }, newItem) => {
    // A kill may have come before the band was told.
    const others = items.filter(({ content }) => content.traceId !== traceId);
    const all = [...others, ...refused.map(newItem)];
    if (refused.length > 0 && lengthOf(all) > MOST_KEPT) throw new TooMuchRefusedError();
    return { items: all };
  }, personId);
  if (refused.length === 0 || !outbox.isInMemoryOnly()) return;
  // The band still has them, and brings them again.
  await keepRefused(traceId, [], personId);
  showWhetherPhoneIsFull(true);
  throw new RefusedNotWrittenError('The phone may be full.');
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

/** For the end of a sync, which hasn't succeeded if the service lacks some of what it brought. */
export async function ensureNothingRefused(traceId: string): Promise<void> {
  const personId = await Authentication.getCurrentPersonId();
  if (!personId) return;
  const { items } = await outbox.read(personId);
  if (items.some(({ content }) => content.traceId === traceId)) {
    throw new RecordsRefusedError("The service has refused some of the band's records.");
  }
}

export const deleteRefused = () => clearForDeletion(outbox);
