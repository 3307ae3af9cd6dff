// Reads and writes the stored cache. Failures are logged and counted, but never thrown.

import * as v from 'valibot';

import { parseJson, readableItemsOf } from '#platform/utilities';

import { getZpcDependencies } from '../dependencies';
import { MalformedAnswerError, messageOf } from '../errors';
import { log } from '../log';
import { measured } from '../measured';
import { CacheEntry } from './CacheEntry';

export const ZPC_CACHE_KEY = 'RivuzePresentationClient.placements';

const LOG_PREFIX = '[ZpcCache]';

/**
 * Checks each pair by itself, so a broken one doesn't cost the others. The personId tells the
 * reader whose entry it is.
 */
const StoredPairs = readableItemsOf(
  'stored placements',
  v.tuple([v.string(), v.object({ ...CacheEntry.entries, personId: v.nullable(v.string()) })]),
);
export type StoredPairs = v.InferOutput<typeof StoredPairs>;

/**
 * Looked up at each use, so that a storage set later by setZpcDependencies counts.
 */
const storage = () => getZpcDependencies().persistentStorage;

/**
 * Gives only counts, as the text contains what the widgets say.
 */
const sizeOf = (pairs: StoredPairs, text: string) =>
  `${pairs.length} slots, ${text.length} characters`;

async function read(): Promise<StoredPairs | undefined> {
  const text = await storage().getItem(ZPC_CACHE_KEY);
  // Nothing stored is no error, so no error line is logged.
  if (text === null) return undefined;

  const pairs = parseJson(text, StoredPairs);
  // Throwing lets the caller below log text that is cut off or no list, such as '7'.
  if (!pairs) throw new MalformedAnswerError('The stored item has the wrong form.');
  log.info(`${LOG_PREFIX} read from cache (${sizeOf(pairs, text)})`);
  return pairs;
}

/**
 * Undefined means nothing stored or a failed read; the cache then starts empty.
 */
export async function readPlacementDataFromPersistentCache(): Promise<StoredPairs | undefined> {
  try {
    return await measured('ReadPlacementDataFromCache', read, (pairs) => pairs !== undefined);
  } catch (error) {
    log.error(`${LOG_PREFIX} Error reading from cache (${messageOf(error)})`);
    return undefined;
  }
}

/**
 * Replaces the whole item, so pairs must contain everything that is to stay. ZpcCacheManager calls
 * this in its queue, so that a write can't overtake a removal asked for earlier.
 */
export async function writePlacementDataToPersistentCache(pairs: StoredPairs): Promise<void> {
  const method = 'WritePlacementDataToCache';
  const text = JSON.stringify(pairs);
  try {
    await measured(method, () => storage().setItem(ZPC_CACHE_KEY, text));
    log.info(`${LOG_PREFIX} ${method} written to cache (${sizeOf(pairs, text)})`);
  } catch (error) {
    log.error(`${LOG_PREFIX} Error updating ${method} to cache (${messageOf(error)})`);
  }
}

export async function removePlacementDataFromPersistentCache(): Promise<void> {
  const method = 'RemovePlacementDataFromCache';
  try {
    await measured(method, () => storage().removeItem(ZPC_CACHE_KEY));
    log.info(`${LOG_PREFIX} ${method} placements removed from cache`);
  } catch (error) {
    log.error(`${LOG_PREFIX} Error removing ${method} from cache (${messageOf(error)})`);
  }
}
