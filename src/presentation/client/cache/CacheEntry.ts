import * as v from 'valibot';

import { isYoungerThan, ONE_MINUTE_MS } from '#platform/utilities';

import { zpcMetricRecorder } from '../metrics';
import { SerializedWidgetPlacement } from '../Placement';
import { deserializeWidgetPayload } from '../widgets/deserializeWidgetPayload';

/** The cached widgets of a slot. */
export const CacheEntry = v.object({
  storedAt: v.number(),
  /** How long the entry is used without a new request. */
  freshForMs: v.number(),
  /** How long the entry is used if a request has failed. */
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

/**
 * Reads a widget, if possible. Others are never shown, so they don't affect how long the entry is
 * kept.
 */
function decodeIfPossible(placed: SerializedWidgetPlacement) {
  try {
    return [deserializeWidgetPayload(placed, 'cacheValidation')];
  } catch {
    return [];
  }
}

/**
 * The times for widgets that don't name any. They are requested each time, but the last answer is
 * used for a week if that fails. Not longer, as texts may mention days and weeks.
 */
const UNLESS_NAMED = { ttlMinutes: 0, maxStaleValidityMinutes: 7 * 24 * 60 };

function readStrategy(record: unknown) {
  const read = v.safeParse(Cacheable, record);
  zpcMetricRecorder.recordCounter('RecognizedCachingStrategy', 'Count', Number(read.success));
  return read.success ? read.output.cacheableTrait.cachingStrategy : UNLESS_NAMED;
}

/**
 * Creates an entry that lasts as long as its shortest-lived widget. Undefined if no widget can be
 * shown.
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
