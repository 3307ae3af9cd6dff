import * as v from 'valibot';

import { Authentication, createPersonMemory, createPersonRecord } from '#platform/authentication';
import {
  createLogger,
  createSerialQueue,
  describeError,
  ONE_HOUR_MS,
  readableItemsOf,
} from '#platform/utilities';

const log = createLogger('LastAnswers');

/** All of one name share an entry of the phone's storage, which refuses much longer ones. */
const MOST_CHARACTERS = 400_000;

const Entry = v.object({ key: v.string(), answer: v.unknown() });

/** The newest, which come first. The very newest stays, whatever its length. */
export function withinLimit<Item>(items: readonly Item[]): Item[] {
  let length = 0;
  return items.filter((item, index) => {
    length += JSON.stringify(item).length;
    return index === 0 || length <= MOST_CHARACTERS;
  });
}

/** The cloud takes a while to delete, and tells of it until then. */
async function isDeletionUnderWay(): Promise<boolean> {
  // Not needed for a start's first page.
  const { findLastDeletion } = await import('#platform/uploads');
  const personId = await Authentication.getCurrentPersonId();
  return !!personId && Date.now() < (await findLastDeletion(personId)) + ONE_HOUR_MS;
}

interface LastAnswer<Answer> {
  /** Undefined when there is none. */
  recall: () => Promise<Answer | undefined>;
  keep: (answer: Answer) => Promise<void>;
}

interface LastAnswers<Answer> {
  /** Do it before asking: what was asked for before a deletion, or for somebody else, isn't kept. */
  open: (key?: string) => LastAnswer<Answer>;
  /** For a deletion of what they tell of. */
  forget: () => Promise<void>;
}

/**
 * What a service last told the current person, for a start without a network: one answer, or several,
 * each under a key of its own. The newest stay, as many as `most` says.
 *
 *     const menus = createLastAnswers('menus', Menu, 3);
 *
 *     const menu = menus.open('2026-01-05');
 *     show(await menu.recall());
 *     const told = await askForMenu('2026-01-05');
 *     void menu.keep(told);
 *
 * Nobody sees what belongs to another person, or is of before a deletion of all data. Everybody can do
 * without it, so nothing here rejects.
 */
export function createLastAnswers<Answer>(
  name: string,
  schema: v.GenericSchema<unknown, Answer>,
  most = 1,
): LastAnswers<Answer> {
  const record = createPersonRecord(name, readableItemsOf(Entry));
  /** Another one after each deletion, and for each person. */
  const era = createPersonMemory(() => ({}));
  const inTurn = createSerialQueue();

  return {
    open(key = '') {
      const openedIn = era.get();

      async function keep(answer: Answer): Promise<void> {
        const known = (most > 1 && (await record.read())) || [];
        const others = known.filter((entry) => entry.key !== key);
        if ((await isDeletionUnderWay()) || era.get() !== openedIn) return;
        await record.write(withinLimit([{ key, answer }, ...others].slice(0, most)));
      }

      return {
        async recall() {
          const entry = (await inTurn(record.read))?.find((other) => other.key === key);
          const answer = v.safeParse(schema, entry?.answer);
          return entry && answer.success && era.get() === openedIn ? answer.output : undefined;
        },
        keep: (answer) =>
          inTurn(() => keep(answer)).catch((error: unknown) =>
            log.warn(`The answer for ${name} ${key} isn't kept: ${describeError(error)}`),
          ),
      };
    },

    forget() {
      era.clear();
      return inTurn(record.remove);
    },
  };
}
