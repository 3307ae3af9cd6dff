// Keeps which cards the person has seen, and when. It outlasts a restart, but not a change of
// person.

import { DateTime } from 'luxon';
import * as v from 'valibot';

import {
  homePageLog as log,
  readCacheFromAsyncStorage,
  StoredDateTime,
  writeCacheToAsyncStorage,
} from '#home/feed';
import { createPersonMemory } from '#platform/authentication';
import {
  createSerialQueue,
  describeError,
  readableItemsOf,
  RivuzePersistentStorage,
} from '#platform/utilities';

export const CARD_IMPRESSION_CACHE_KEY = 'RivuzeHomePage.cardImpressions';

/** A card of these slots isn't dealt again once it was seen on an earlier day. */
export const IMPRESSION_FILTERED_SLOTS: ReadonlySet<string> = new Set(['guaranteedScheduled']);

/** When each card was first seen, by loaded key. The map is changed in place. */
export type ImpressionMap = Map<string, { date: DateTime }>;

const PREFIX = '[contextUtils]';
const StoredEntries = readableItemsOf(
  'impressions of cards',
  v.tuple([v.string(), v.object({ date: StoredDateTime })]),
);

const memory = createPersonMemory<{ reading?: Promise<ImpressionMap> }>(() => ({}));
// Storage calls run in turn: the next person's read waits for the removal, and that for a write.
const inTurn = createSerialQueue();
let isFollowingPerson = false;

async function read(): Promise<ImpressionMap> {
  const method = 'ReadFeedCardsImpressionFromCache';
  const entries = await readCacheFromAsyncStorage(CARD_IMPRESSION_CACHE_KEY, method, StoredEntries);
  log.info(
    entries
      ? `${PREFIX} Cards impression map is read from cache. It has size ${entries.length}`
      : `${PREFIX} Cards impression map isn't cached. Initializing a new map.`,
  );
  return new Map(entries);
}

function removeStored(): Promise<void> {
  return inTurn(() => RivuzePersistentStorage.removeItem(CARD_IMPRESSION_CACHE_KEY)).catch(
    (error: unknown) => log.error(`${PREFIX} The impressions stay: ${describeError(error)}`),
  );
}

/** Gives the same map each time, until it is emptied. */
export function getCardImpressions(): Promise<ImpressionMap> {
  if (!isFollowingPerson) {
    isFollowingPerson = true;
    memory.onEmptied(() => void removeStored());
  }
  return (memory.get().reading ??= inTurn(read));
}

export const onCardImpressionsEmptied = memory.onEmptied;

/**
 * Notes that a card was seen. The first date stays: otherwise a card that is glanced at every
 * morning would never go.
 */
export async function noteCardImpression(cardKey: string): Promise<void> {
  const date = DateTime.now();
  const impressions = await getCardImpressions();
  if (!impressions.has(cardKey)) impressions.set(cardKey, { date });
}

export function storeCardImpressions(impressions: ImpressionMap): Promise<void> {
  log.info(
    `${PREFIX} App was backgrounded. Writing cards impression map to cache. ` +
      `It has size ${impressions.size}`,
  );
  const text = JSON.stringify([...impressions]);
  const method = 'WriteFeedCardsImpressionToCache';
  return inTurn(() => writeCacheToAsyncStorage(CARD_IMPRESSION_CACHE_KEY, method, text));
}

/** Forgets all impressions, on the phone too. It never rejects. */
export function clearCardImpressions(): Promise<void> {
  const removal = removeStored();
  memory.clear();
  return removal;
}
