import * as v from 'valibot';

import {
  homePageLog as log,
  readCacheFromAsyncStorage,
  StoredDateTime,
  writeCacheToAsyncStorage,
} from '#home/feed';
import { Authentication, createPersonMemory } from '#platform/authentication';
import {
  createSerialQueue,
  describeError,
  ONE_SECOND_MS,
  readableItemsOf,
  RivuzePersistentStorage,
  timeout,
} from '#platform/utilities';

import { spellOut } from '../lists/keepUnchangedCards';
import { EMPTY_MEMORY, type DealerMemory } from './Deal';

export const CARD_DEALER_CACHE_KEY = 'homepage_card_dealer';
export const CARD_HISTORY_CACHE_KEY = 'homepage_card_history';
export const CARD_FIRST_DEALT_CACHE_KEY = 'homepage_card_first_dealt';

const ITEMS = {
  lastDeal: { key: CARD_DEALER_CACHE_KEY, name: 'FeedCardsOrder' },
  history: { key: CARD_HISTORY_CACHE_KEY, name: 'FeedCardsHistory' },
  firstDealt: { key: CARD_FIRST_DEALT_CACHE_KEY, name: 'FeedCardsFirstDealt' },
};

const LastDeal = v.object({
  dealtOn: v.optional(v.string()),
  /** Places by registered key, as a card may have another loaded key the next time. */
  places: v.array(
    v.object({
      registeredKey: v.string(),
      key: v.string(),
      isBlank: v.optional(v.boolean()),
    }),
  ),
});
const Keys = v.array(v.string());
const Dates = readableItemsOf(
  'dates of cards',
  v.tuple([v.string(), v.object({ date: StoredDateTime })]),
);

/** How long the first deal waits for stored data. */
const READ_LIMIT_MS = 2 * ONE_SECOND_MS;

/** A new object after each change of person and each deletion of data. */
const tenure = createPersonMemory(() => ({}));
const inTurn = createSerialQueue();

export interface DealerStorage {
  memory: DealerMemory;
  /** Stores a field. Once the person has changed, this does nothing. */
  store: <Field extends keyof DealerMemory>(field: Field, value: DealerMemory[Field]) => void;
}

// Reads an item, which names its person: the application may be killed before the item is removed.
async function read<Entries>(
  field: keyof DealerMemory,
  personId: string | null,
  schema: v.GenericSchema<unknown, Entries>,
): Promise<Entries | undefined> {
  const { key, name } = ITEMS[field];
  const Item = v.object({ personId: v.nullable(v.string()), entries: schema });
  const item = await readCacheFromAsyncStorage(key, `Read${name}FromCache`, Item);
  return item?.personId === personId ? item.entries : undefined;
}

async function open(): Promise<DealerStorage> {
  const openedIn = tenure.get();
  const personId = await Authentication.getCurrentPersonId();
  const [lastDeal, history, firstDealt] = await Promise.all([
    read('lastDeal', personId, LastDeal),
    read('history', personId, Keys),
    read('firstDealt', personId, Dates),
  ]);
  const memory: DealerMemory = {
    lastDeal: lastDeal ?? EMPTY_MEMORY.lastDeal,
    history: new Set(history),
    firstDealt: new Map(firstDealt),
  };

  const toText = (entries: unknown) => JSON.stringify({ personId, entries }, spellOut);
  const stored = new Map(Object.entries(memory).map(([field, value]) => [field, toText(value)]));

  return {
    memory,
    store(field, value) {
      const text = toText(value);
      if (tenure.get() !== openedIn || text === stored.get(field)) return;
      stored.set(field, text);
      const { key, name } = ITEMS[field];
      void inTurn(() => writeCacheToAsyncStorage(key, `Write${name}ToCache`, text));
    },
  };
}

export const withoutStorage = (): DealerStorage => ({ memory: EMPTY_MEMORY, store: () => {} });

/**
 * Reads what the dealer has stored for the current person. If that fails, the feed does without.
 */
export async function openDealerStorage(): Promise<DealerStorage> {
  try {
    return await timeout(inTurn(open), READ_LIMIT_MS);
  } catch (error) {
    log.error(`[useCardsDealer] What was dealt before is unknown: ${describeError(error)}`);
    return withoutStorage();
  }
}

export function forgetDealtCards(): Promise<void> {
  tenure.clear();
  const keys = Object.values(ITEMS).map(({ key }) => key);
  return inTurn(() => RivuzePersistentStorage.multiRemove(keys));
}
