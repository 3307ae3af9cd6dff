import * as v from 'valibot';

import { isYoungerThan, ONE_MINUTE_MS } from '#platform/utilities';

import { zpcMetricRecorder } from '../metrics';
import { SerializedWidgetPlacement } from '../Placement';
import { deserializeWidgetPayload } from '../widgets/deserializeWidgetPayload';

/** The widgets of one slot. */
export const CacheEntry = v.object({
  storedAt: v.number(),
  /** For so long it is served without asking. */
  freshForMs: v.number(),
  /** Up to this age it stands in when asking has failed. */
  usableForMs: v.number(),
  widgetPlacements: v.array(SerializedWidgetPlacement),
});
export type CacheEntry = v.InferOutput<typeof CacheEntry>;

const Minutes = v.pipe(v.number(), v.finite(), v.minValue(0));

const Cacheable = v.object({
  cacheableTrait: v.object({
    cachingStrategy: v.object({
      ttlMinutes: Minutes,
      maxStaleValidityMinutes: v.fallback(Minutes, 0),
    }),
  }),
});

export const isFresh = (entry: CacheEntry) => isYoungerThan(entry.storedAt, entry.freshForMs);
export const isUsable = (entry: CacheEntry) => isYoungerThan(entry.storedAt, entry.usableForMs);

/** A widget that doesn't decode never shows, so it has no say in how long the others are kept. */
function decodeIfPossible(placed: SerializedWidgetPlacement) {
  try {
    return [deserializeWidgetPayload(placed, 'cacheValidation')];
  } catch {
    return [];
  }
}

/** A last answer is better than none, but its texts may speak of days and weeks. */
const UNLESS_NAMED = { ttlMinutes: 0, maxStaleValidityMinutes: 7 * 24 * 60 };

function readStrategy(record: unknown) {
  const read = v.safeParse(Cacheable, record);
  zpcMetricRecorder.recordCounter('RecognizedCachingStrategy', 'Count', Number(read.success));
  return read.success ? read.output.cacheableTrait.cachingStrategy : UNLESS_NAMED;
}

/**
 * It lasts as long as its shortest-lived widget. One that names no time is asked for each time, and
 * stands in for a week. There is no entry if none can be shown.
 */
export function createCacheEntry(
  widgetPlacements: SerializedWidgetPlacement[],
): CacheEntry | undefined {
  const strategies = widgetPlacements.flatMap(decodeIfPossible).map(readStrategy);
  if (strategies.length === 0) return undefined;

  const freshMinutes = strategies.map((one) => one.ttlMinutes);
  const usableMinutes = strategies.map((one) => one.ttlMinutes + one.maxStaleValidityMinutes);
  return {
    storedAt: Date.now(),
    freshForMs: Math.min(...freshMinutes) * ONE_MINUTE_MS,
    usableForMs: Math.min(...usableMinutes) * ONE_MINUTE_MS,
    widgetPlacements,
  };
}
