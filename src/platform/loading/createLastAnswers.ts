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
  // This is imported late, because a start's first page doesn't need it.
  const { findLastDeletion } = await import('#platform/uploads');
  const personId = await Authentication.getCurrentPersonId();
  return personId ? findLastDeletion(personId) : 0;
}

interface LastAnswersOptions {
  /** How many answers are stored in addition to the one without a place. */
  places?: number;
  /**
   * Whether the answers contain health data. The cloud takes some time to delete that, and still
   * answers it meanwhile.
   */
  isHealthData?: boolean;
}

interface LastAnswer<Answer> {
  /** Reads the stored answer. Undefined when there is none. */
  recall: () => Promise<Answer | undefined>;
  keep: (answer: Answer) => Promise<void>;
  /** Deletes the answer, after a deletion of part of its content. */
  drop: () => Promise<void>;
}

interface LastAnswers<Answer> {
  /**
   * Opens the stored answer for a key. Do this before the request: an answer that was requested
   * before a deletion, or for another person, isn't stored. Each place holds the newest answer, for
   * one key. Places are counted in a circle, so that consecutive days don't share one.
   */
  open: (key?: string, place?: number) => LastAnswer<Answer>;
  /** Deletes all answers, after a deletion of their content. */
  forget: () => Promise<void>;
}

/**
 * Stores a service's last answers for the current person, for a start without a network: one
 * answer, or several, each with its own key.
 *
 *     const menus = createLastAnswers('menus', Menu, { places: 7 });
 *
 *     const menu = menus.open('2026-01-05', monday.weekday);
 *     show(await menu.recall());
 *     void menu.keep(await askForMenu(monday));
 *
 * Nobody gets an answer that belongs to another person, or that is older than a deletion of all
 * data. The application also works without them, so nothing here rejects.
 */
export function createLastAnswers<Answer>(
  name: string,
  schema: v.GenericSchema<unknown, Answer>,
  { places = 0, isHealthData = false }: LastAnswersOptions = {},
): LastAnswers<Answer> {
  const Kept = v.object({ key: v.string(), answer: schema });
  const recordOf = (place?: number) =>
    createPersonRecord(place === undefined ? name : `${name}${place % places}`, Kept);
  /** This object is replaced after each deletion, and for each person. */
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
        // The old answer is deleted first, because a full phone would otherwise keep it.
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
