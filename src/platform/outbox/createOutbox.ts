import { v4 as uuid } from 'uuid';

import { Authentication } from '#platform/authentication';
import {
  createCustomError,
  createLogger,
  createSerialQueue,
  describeError,
  retry,
} from '#platform/utilities';

import { createOutboxStorage } from './createOutboxStorage';
import type { Deliver, Outbox, OutboxItem, OutboxOptions } from './Outbox';
import { weighRefusal } from './weighRefusal';

const log = createLogger('Outbox');

export const NoCurrentPersonError = createCustomError('NoCurrentPersonError');

async function requirePerson(personId: string | undefined): Promise<string> {
  const id = personId ?? (await Authentication.getCurrentPersonId());
  if (id) return id;
  throw new NoCurrentPersonError('An outbox belongs to a person, and none is current.');
}

/**
 * Creates an outbox, which stores items for a service, across restarts and separately for each
 * person. The domain decides when to send them, and which answers are refusals.
 */
export function createOutbox<Content, Notes = never>(
  options: OutboxOptions<Content, Notes>,
): Outbox<Content, Notes> {
  type This = Outbox<Content, Notes>;

  const storage = createOutboxStorage(options);
  const nextChange = createSerialQueue();
  const nextRound = createSerialQueue();
  let isStopped = false;

  function inTurn<Result>(given: string | undefined, task: (personId: string) => Promise<Result>) {
    // The person is read immediately, because somebody else may be current by the change's turn.
    const person = requirePerson(given);
    // The caller gets this error at its turn, so it must not count as unhandled before that.
    person.catch(() => {});
    return nextChange(async () => task(await person));
  }

  const read: This['read'] = (personId) => inTurn(personId, storage.read);

  const clear: This['clear'] = (personId) =>
    inTurn(personId, (id) => storage.write(id, { items: [] }));

  const update: This['update'] = (change, given) =>
    inTurn(given, async (personId) => {
      const newItem = (content: Content) => ({ id: uuid(), personId, content });
      await storage.write(personId, change(await storage.read(personId), newItem));
    });

  const add: This['add'] = (content, given) =>
    inTurn(given, async (personId) => {
      const item = { id: uuid(), personId, content };
      // The item may exist nowhere else, so a storage that fails for a moment must not lose it.
      // `update` doesn't wait for that, as a sync notes each step of its upload with it.
      const contents = await retry(() => storage.read(personId), {
        retries: options.readRetries ?? 2,
      });
      await storage.write(personId, { ...contents, items: [...contents.items, item] });
      return item;
    });

  function strikeOff({ id, personId }: OutboxItem<Content>) {
    return update(
      (contents) => ({ ...contents, items: contents.items.filter((item) => item.id !== id) }),
      personId,
    );
  }

  /** Stores a refusal, and answers whether the item is given up. */
  async function noteRefusal({ id, personId, refusedSince: noted }: OutboxItem<Content>) {
    const { refusedSince, isFinal } = weighRefusal(noted);
    if (isFinal) {
      log.error(`An item of the outbox "${options.name}" is refused for days, and given up.`);
    } else {
      await update(
        ({ items, ...others }) => ({
          ...others,
          items: items.map((item) => (item.id === id ? { ...item, refusedSince } : item)),
        }),
        personId,
      ).catch((error: unknown) => log.warn(`A refusal isn't noted: ${describeError(error)}`));
    }
    return isFinal;
  }

  async function sendRound(deliver: Deliver<Content>) {
    const personId = await Authentication.getCurrentPersonId();
    if (!personId) return { waiting: 0 };

    const mayGoOn = async () =>
      (await Authentication.getCurrentPersonId()) === personId && !isStopped;
    const kept = new Map<string, 'keep' | 'refused'>();

    for (;;) {
      // The items are read again each time, because they may have changed during the last one.
      const { items } = await read(personId);
      const item = items.find(({ id }) => !kept.has(id));
      if (!item || !(await mayGoOn())) {
        return { waiting: items.filter(({ id }) => kept.get(id) !== 'refused').length };
      }

      const outcome = await deliver(item, mayGoOn);
      if (!outcome || (outcome === 'refused' && (await noteRefusal(item)))) await strikeOff(item);
      else kept.set(item.id, outcome);
    }
  }

  return {
    add,
    read,
    update,
    clear,
    isInMemoryOnly: storage.isInMemoryOnly,
    send: (deliver) => nextRound(() => sendRound(deliver)),

    async stop() {
      isStopped = true;
      await nextRound(async () => {});
      await nextChange(async () => {});
    },

    resume() {
      isStopped = false;
    },
  };
}
