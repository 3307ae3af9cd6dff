import type * as v from 'valibot';

import { removePersonRecords } from '#platform/authentication';
import { describeError } from '#platform/utilities';
import { getLabDomain, type LabDomainState } from '#programs/base';

import { measureData } from '../metrics';
import { createSliceMemory } from '../sliceMemory';
import { log } from './log';
import { CACHE_PREFIX, getCacheValue, setLabStateCache } from './stateCache';

/** A part of the slice that is kept for the next start. */
interface CachedPart<Source, Stored> {
  key: string;
  /** The version of the stored form. Data of another version is ignored. */
  version: (labDomain: LabDomainState) => number;
  schema: v.GenericSchema<unknown, Stored>;
  /** Gives the value to watch. The part is stored again only when this has changed. */
  getSource: (labDomain: LabDomainState) => Source;
  toStored: (source: Source) => Stored;
  restore: (stored: Stored) => void;
  /** Whether to restore this part first, as the versions of others depend on it. */
  comesFirst?: boolean;
}

/** Describes a part that is stored in the same form as in the slice. */
export const storedAsItIs = <Value>(schema: v.GenericSchema<unknown, Value>) => ({
  schema,
  toStored: (value: Value) => value,
});

/**
 * The limit of the JSON text. It has room for some hundred recipes, and fits into one entry of the
 * phone's storage.
 */
const MOST_CHARACTERS = 400_000;

/** Keeps the newest pages, which come first. At least one stays, whatever its length. */
export function withinLimit<Page>(pages: readonly Page[]): readonly Page[] {
  let length = 0;
  return pages.filter((page, index) => {
    length += JSON.stringify(page).length;
    return index === 0 || length <= MOST_CHARACTERS;
  });
}

interface Keeper {
  comesFirst: boolean;
  restore: () => Promise<void>;
  save: () => Promise<void>;
}

const keepers: Keeper[] = [];

/** What each part contained when it was last read or written, by its key. */
const known = createSliceMemory(() => new Map<string, unknown>());

export function keepInCache<Source, Stored>(part: CachedPart<Source, Stored>): void {
  const { key, version, schema, getSource, comesFirst = false } = part;
  const noteAsKnown = () => known().set(key, getSource(getLabDomain()));

  keepers.push({
    comesFirst,

    async restore() {
      const { lifetime } = getLabDomain();
      const stored = await getCacheValue(key, version(getLabDomain()), schema);
      if (getLabDomain().lifetime !== lifetime) return;
      try {
        if (stored !== undefined) part.restore(stored);
      } catch (error) {
        log.error(`${key} can't be restored: ${describeError(error)}`);
      }
      noteAsKnown();
    },

    async save() {
      const labDomain = getLabDomain();
      const source = getSource(labDomain);
      if (source === undefined || known().get(key) === source) return;
      noteAsKnown();
      await setLabStateCache(key, version(labDomain), part.toStored(source));
    },
  });
}

const restoring = createSliceMemory<{ all?: Promise<void> }>(() => ({}));

const restore = measureData('setLabStateFromCache')(async (): Promise<void> => {
  for (const isFirst of [true, false]) {
    const turn = keepers.filter(({ comesFirst }) => comesFirst === isFirst);
    await Promise.all(turn.map((keeper) => keeper.restore()));
  }
});

/** Restores the last run's data into the slice, once. Every load waits for this. */
export function whenRestored(): Promise<void> {
  const memory = restoring();
  return (memory.all ??= restore());
}

/** Stores the parts that have changed since the last time. */
export const cacheLabState = measureData('cacheLabState')(async (): Promise<void> => {
  // Until the data is restored, the slice knows less than the cache.
  await whenRestored();
  await Promise.all(keepers.map((keeper) => keeper.save()));
});

/** Deletes the cache. Part of a deletion of data. */
export const emptyCache = () => removePersonRecords(CACHE_PREFIX);
