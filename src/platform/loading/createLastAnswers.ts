import * as v from 'valibot';

import { Authentication, createPersonMemory, createPersonRecord } from '#platform/authentication';
import {
  createLogger,
  createSerialQueue,
  describeError,
  ONE_HOUR_MS,
  range,
} from '#platform/utilities';

const log = createLogger('LastAnswers');

/** When the current person last had all their data deleted, in epoch milliseconds. */
async function findDeletion(): Promise<number> {
  // Not needed for a start's first page.
  const { findLastDeletion } = await import('#platform/uploads');
  const personId = await Authentication.getCurrentPersonId();
  return personId ? findLastDeletion(personId) : 0;
}

interface LastAnswersOptions {
  /** How many are kept besides the one without a place. */
  places?: number;
  /** It tells of health data. The cloud takes a while to delete that, and tells of it until then. */
  isHealthData?: boolean;
}

interface LastAnswer<Answer> {
  /** Undefined when there is none. */
  recall: () => Promise<Answer | undefined>;
  keep: (answer: Answer) => Promise<void>;
  /** For a deletion of part of what it tells. */
  drop: () => Promise<void>;
}

interface LastAnswers<Answer> {
  /**
   * Do it before asking: what was asked for before a deletion, or for somebody else, isn't kept. Each
   * place holds the answer for one key, the newest. Places are counted round and round, so that days
   * that follow each other don't share one.
   */
  open: (key?: string, place?: number) => LastAnswer<Answer>;
  /** For a deletion of what they tell of. */
  forget: () => Promise<void>;
}

/**
 * What a service last told the current person, for a start without a network: one answer, or several,
 * each under a key of its own.
 *
 *     const menus = createLastAnswers('menus', Menu, { places: 7 });
 *
 *     const menu = menus.open('2026-01-05', monday.weekday);
 *     show(await menu.recall());
 *     const told = await askForMenu(monday);
 *     void menu.keep(told);
 *
 * Nobody sees what belongs to another person, or is of before a deletion of all data. Everybody can do
 * without it, so nothing here rejects.
 */
export function createLastAnswers<Answer>(
  name: string,
  schema: v.GenericSchema<unknown, Answer>,
  { places = 0, isHealthData = false }: LastAnswersOptions = {},
): LastAnswers<Answer> {
  const Kept = v.object({ key: v.string(), answer: schema });
  const recordOf = (place?: number) =>
    createPersonRecord(place === undefined ? name : `${name}${place % places}`, Kept);
  /** Another one after each deletion, and for each person. */
  const era = createPersonMemory(() => ({}));
  const inTurn = createSerialQueue();

  return {
    open(key = '', place) {
      const record = recordOf(place);
      const openedIn = era.get();
      const openedAt = Date.now();

      async function keep(answer: Answer): Promise<void> {
        const deletedUntil = (await findDeletion()) + (isHealthData ? ONE_HOUR_MS : 0);
        if (openedAt <= deletedUntil || era.get() !== openedIn) return;
        // First, or a full phone would go on with the old one.
        await record.remove();
        if (era.get() === openedIn) await record.write({ key, answer });
      }

      return {
        async recall() {
          const kept = await inTurn(record.read);
          return kept?.key === key && era.get() === openedIn ? kept.answer : undefined;
        },
        keep: (answer) =>
          inTurn(() => keep(answer)).catch((error: unknown) =>
            log.warn(`The answer for ${name} ${key} isn't kept: ${describeError(error)}`),
          ),
        drop: () => inTurn(record.remove),
      };
    },

    async forget() {
      era.clear();
      const all = [undefined, ...range(0, places)];
      await inTurn(() => Promise.all(all.map((place) => recordOf(place).remove())));
    },
  };
}
