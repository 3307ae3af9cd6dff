// What has to reach the list service besides the items: the notes on a list, and shops.

import { v4 as uuid } from 'uuid';
import * as v from 'valibot';

import { createOutbox, createSender } from '#platform/outbox';
import { createLogger, describeError } from '#platform/utilities';
import { ListMetadata } from '#shopping-list/contract';

import { ListServiceError } from '../ListServiceError';
import { getListService } from '../services/getListService';

const Errand = v.variant('kind', [
  v.object({
    kind: v.literal('metadata'),
    listId: v.string(),
    listMetadata: ListMetadata,
  }),
  v.object({ kind: v.literal('subscription'), storeId: v.string(), isSubscribed: v.boolean() }),
]);
type Errand = v.InferOutput<typeof Errand>;

/** An errand may be done twice, and the last of its kind counts: so they go out in their order. */
export const errands = createOutbox({
  name: 'shoppingListErrands',
  content: v.object({ errandId: v.string(), errand: Errand }),
});

const log = createLogger('ShoppingListErrands');

/** Why the service has refused an errand that somebody waits for, by the errand's id. */
const refusals = new Map<string, unknown>();

async function run(errand: Errand, personId: string): Promise<void> {
  const service = await getListService();
  if (errand.kind === 'metadata') {
    await service.updateListMetadata(errand.listId, errand.listMetadata, personId);
  } else {
    await service.setStoreSubscription(errand.storeId, errand.isSubscribed, personId);
  }
}

/** A refused errand is given up at once: sent again days later, it would undo a newer one. */
const isRefused = (error: unknown) =>
  error instanceof ListServiceError && ['otherVersion', 'gone', 'refused'].includes(error.kind);

/**
 * Sends the current person's errands. Those that the service can't take now wait a minute or more.
 */
export const { send: sendErrands } = createSender('Errands', () => {
  /** The lists and shops with an errand that waits on: a later one must not overtake it. */
  const heldBack = new Set<string>();

  return errands.send(async ({ content: { errandId, errand }, personId }) => {
    const subject = errand.kind === 'metadata' ? errand.listId : errand.storeId;
    if (heldBack.has(subject)) return 'keep';
    try {
      return await run(errand, personId);
    } catch (error) {
      log.warn(`An errand waits or was refused: ${describeError(error)}`);
      if (isRefused(error) && refusals.has(errandId)) {
        refusals.set(errandId, error);
        return;
      }
      heldBack.add(subject);
      return isRefused(error) ? 'refused' : 'keep';
    }
  });
});

/** Keeps an errand, and sends it. Resolves also when it's only kept, and rejects when it's refused. */
export async function runErrand(errand: Errand): Promise<void> {
  const errandId = uuid();
  refusals.set(errandId, undefined);
  try {
    await errands.add({ errandId, errand });
    await sendErrands();
    const refusal = refusals.get(errandId);
    if (refusal) throw refusal;
  } finally {
    refusals.delete(errandId);
  }
}
