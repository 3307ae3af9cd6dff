import type { PlacementRequest } from '#home/contract';
import {
  AnswerDroppedError,
  Authentication,
  createPersonMemory,
  subscribeToPersonChange,
} from '#platform/authentication';
import { createSerialQueue } from '#platform/utilities';

import { messageOf } from '../errors';
import { log } from '../log';
import { zpcMetricRecorder } from '../metrics';
import { isSerialized, type Placement } from '../Placement';
import type { SlotCustomMetadata } from '../placements/customMetadataProviderRegistry';
import { ZpcConfig } from '../service/ZpcConfig';
import { isSameSlot } from '../Slot';
import { stableStringify } from '../stableStringify';
import { type CacheEntry, createCacheEntry, isFresh, isUsable } from './CacheEntry';
import {
  readPlacementDataFromPersistentCache,
  removePlacementDataFromPersistentCache,
  writePlacementDataToPersistentCache,
} from './persistentCache';

type Entries = Map<string, CacheEntry>;

interface SlotToFetch extends SlotCustomMetadata {
  cacheKey: string;
}

interface CacheLookup {
  /** Placements that are fresh enough to be used without a request. */
  cachedPlacements: Placement[];
  expiredOrMissingPlacements: SlotToFetch[];
  /** Old placements of the other slots, which are used if the request fails. */
  stalePlacements: Placement[];
}

/** The key of an entry. It contains everything on which the service's choice may depend. */
function cacheKeyOf(slot: SlotCustomMetadata, { requestContext }: PlacementRequest): string {
  const { customMetadata = {}, locale } = requestContext;
  return stableStringify({ ...slot, customMetadata, locale, stage: ZpcConfig.getStage() });
}

function evictExpiredEntries(entries: Entries): void {
  const expired = [...entries].filter(([, entry]) => !isUsable(entry));
  for (const [key] of expired) entries.delete(key);
  zpcMetricRecorder.recordCounter('EvictExpiredEntries', 'Count', expired.length);
}

/**
 * The maximum length of the cache's JSON, as the phone's storage refuses items that are much
 * longer.
 */
const MOST_CHARACTERS = 400_000;

/** Removes entries until the cache is small enough. The newest are at the end, and stay. */
function makeRoom(entries: Entries): void {
  let room = MOST_CHARACTERS;
  for (const [key, entry] of [...entries].toReversed()) {
    const { length } = JSON.stringify(entry);
    if (length > room) entries.delete(key);
    else room -= length;
  }
}

/**
 * The current person. Undefined when the phone doesn't answer: then nothing stored is used, and
 * nothing is stored.
 */
async function askWhoIsCurrent(): Promise<string | null | undefined> {
  try {
    return await Authentication.getCurrentPersonId();
  } catch (error) {
    log.warn(`The cache doesn't know whose it is: ${messageOf(error)}`);
    return undefined;
  }
}

/**
 * The current person's placements, in memory and in the storage. A stored entry contains its
 * person, as the person may change before `init`, or the application may be killed before the item
 * is removed.
 */
export function ZpcCacheManager() {
  // The map is changed in place. Only emptying the memory creates a new one.
  const memory = createPersonMemory<Entries>(() => new Map());
  const inTurn = createSerialQueue();
  let isFollowingPerson = false;

  const removeStored = () => inTurn(removePlacementDataFromPersistentCache);

  async function load(entries: Entries): Promise<void> {
    const [pairs = [], personId] = await Promise.all([
      readPlacementDataFromPersistentCache(),
      askWhoIsCurrent(),
    ]);
    const own = pairs.filter(([, entry]) => entry.personId === personId);

    entries.clear();
    for (const [key, entry] of own) entries.set(key, entry);
    evictExpiredEntries(entries);

    const isAnothers = personId !== undefined && own.length < pairs.length;
    if (isAnothers) await removePlacementDataFromPersistentCache();
  }

  async function store(entries: Entries): Promise<void> {
    const personId = await askWhoIsCurrent();
    if (personId === undefined || entries !== memory.get()) return;
    await writePlacementDataToPersistentCache(
      [...entries].map(([key, entry]) => [key, { ...entry, personId }]),
    );
  }

  return {
    /** Loads the stored entries into the memory. */
    init(): Promise<void> {
      if (!isFollowingPerson) subscribeToPersonChange(() => void removeStored());
      isFollowingPerson = true;

      const entries = memory.get();
      return inTurn(() => load(entries));
    },

    /** Returns a check that throws if the cache was cleared or the person has changed since. */
    watchForEmptying(): () => void {
      const entries = memory.get();
      return () => {
        if (entries === memory.get()) return;
        throw new AnswerDroppedError('The placements were asked for before the cache was emptied.');
      };
    },

    getPlacementDataFromCache(
      request: PlacementRequest,
      slots: readonly SlotCustomMetadata[],
    ): CacheLookup {
      const lookup: CacheLookup = {
        cachedPlacements: [],
        expiredOrMissingPlacements: [],
        stalePlacements: [],
      };
      for (const slot of slots) {
        const cacheKey = cacheKeyOf(slot, request);
        const entry = memory.get().get(cacheKey);
        if (!entry || !isFresh(entry))
          lookup.expiredOrMissingPlacements.push({ ...slot, cacheKey });
        if (!entry || !isUsable(entry)) continue;

        const { pageId, slotName } = slot;
        const list = isFresh(entry) ? lookup.cachedPlacements : lookup.stalePlacements;
        list.push({ pageId, slotName, widgetPlacements: entry.widgetPlacements });
      }
      return lookup;
    },

    /**
     * Stores new placements. If a slot came back empty, its entry is removed. If there was no
     * answer for a slot, or none that can be read, its entry stays.
     */
    async writePlacementDataToCache(
      slots: readonly SlotToFetch[],
      placements: readonly Placement[],
    ): Promise<void> {
      const entries = memory.get();
      for (const slot of slots) {
        const placed = placements.find((one) => isSameSlot(one, slot))?.widgetPlacements;
        const readable = placed?.filter(isSerialized) ?? [];
        if (readable.length === 0 && placed?.length !== 0) continue;

        const entry = createCacheEntry(readable);
        entries.delete(slot.cacheKey);
        if (entry) entries.set(slot.cacheKey, entry);
      }
      evictExpiredEntries(entries);
      makeRoom(entries);
      await inTurn(() => store(entries));
    },

    clearCache(): Promise<void> {
      memory.clear();
      return removeStored();
    },
  };
}
