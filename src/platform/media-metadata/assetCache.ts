/*
 * Keeps asset metadata in the phone's storage for a limited time, as one JSON text under a single
 * key. Reading parses the whole text and leaves out expired records. Writing reads the fresh
 * records, merges the new ones, evicts any surplus and stores everything again, which is why
 * writes go through a queue. Storage errors are logged and not passed on.
 */
import * as v from 'valibot';

import {
  createSerialQueue,
  describeError,
  isYoungerThan,
  RivuzePersistentStorage,
  THIRTY_MINUTES_MS,
} from '#platform/utilities';

import { AssetItemMap, type AssetMetadata } from './assets';
import { log } from './reporting';

export const MEDIA_METADATA_CLIENT_KEY = 'mediaMetadataClientCache';
export const MAX_CACHED_ASSETS = 500;

const LIFETIME_MS = THIRTY_MINUTES_MS;

/** The cached records by asset id. */
const CacheRecords = v.record(
  v.string(),
  v.object({ assetItemMap: AssetItemMap, expirationTimestamp: v.number() }),
);
type CacheRecords = v.InferOutput<typeof CacheRecords>;

// Writes take turns. Each stores all records, so two at once would lose those of one.
const inTurn = createSerialQueue();

async function readFromCache(): Promise<CacheRecords> {
  try {
    const text = await RivuzePersistentStorage.getItem(MEDIA_METADATA_CLIENT_KEY);
    // The records are checked as a whole, so one that doesn't fit the schema makes the entire
    // cache count as empty.
    return text ? v.parse(CacheRecords, JSON.parse(text)) : {};
  } catch (error) {
    log.error(
      `Exception thrown when trying to read cached records from RivuzePersistentStorage ${describeError(error)}`,
    );
    return {};
  }
}

async function writeToCache(records: CacheRecords): Promise<void> {
  try {
    await RivuzePersistentStorage.setItem(MEDIA_METADATA_CLIENT_KEY, JSON.stringify(records));
  } catch (error) {
    log.error(`Could not store the cached records: ${describeError(error)}`);
  }
}

/** The keys of the records that expire first. */
function getItemsToEvict(records: CacheRecords, count: number): string[] {
  // A negative count has to become 0. With 400 records the surplus is -100, and `slice(0, -100)`
  // would name 300 of them for eviction.
  return Object.entries(records)
    .sort(([, a], [, b]) => a.expirationTimestamp - b.expirationTimestamp)
    .slice(0, Math.max(count, 0))
    .map(([key]) => key);
}

async function readFreshRecords() {
  // Subtracting the lifetime gives back the time of storing, which is what `isYoungerThan` is
  // given.
  return Object.entries(await readFromCache()).filter(([, { expirationTimestamp }]) =>
    isYoungerThan(expirationTimestamp - LIFETIME_MS, LIFETIME_MS),
  );
}

/**
 * Reads cached assets. An error of the storage is only logged, because the assets can be requested
 * again.
 */
export async function findCachedAssets(assetIds: ReadonlySet<string>): Promise<AssetMetadata[]> {
  return (await readFreshRecords())
    .filter(([assetId]) => assetIds.has(assetId))
    .map(([assetId, { assetItemMap }]) => ({ assetId, assetItemMap }));
}

export function cacheAssets(assets: readonly AssetMetadata[]): Promise<void> {
  // Reading and writing share one turn, since a write between them would be overwritten.
  return inTurn(async () => {
    const expirationTimestamp = Date.now() + LIFETIME_MS;
    const added = assets.map(
      ({ assetId, assetItemMap }) => [assetId, { assetItemMap, expirationTimestamp }] as const,
    );
    // Later entries win, so an asset that is cached again gets its new data and a new expiration.
    // Expired records are dropped from the storage here.
    const records = Object.fromEntries([...(await readFreshRecords()), ...added]);

    // With 520 records the surplus is 20, and those that expire first go.
    const surplus = Object.keys(records).length - MAX_CACHED_ASSETS;
    for (const key of getItemsToEvict(records, surplus)) delete records[key];
    await writeToCache(records);
  });
}
