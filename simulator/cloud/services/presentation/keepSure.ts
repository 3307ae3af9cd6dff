import { unpromised } from '#simulator/promises';

import { record } from './records';

/** What a widget may come without, or with records of a kind that nobody has heard of. */
const UNSURE = new Set([
  'analyticsDataTrait',
  'badge',
  'behaviors',
  'bookmarkMetadata',
  'cacheableTrait',
  'icon',
  'image',
  'priority',
  'sleepNavigationFilter',
  'slotLayoutMetadataTrait',
  'updateTimeEpochSeconds',
  'varianceMetricIcon',
]);

const newKind = record('Discover', 'SomethingNew', 1);

/** The record as a service sends it that keeps to the promises, with all that lies within. */
export function keepSure(value: unknown): unknown {
  const form = unpromised.get();
  if (form === 'sent' || typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) {
    const items = value.map(keepSure);
    return form === 'unknown' && items.some((item) => typeof item === 'object')
      ? [...items, newKind]
      : items;
  }
  const fields = Object.entries(value).flatMap(([name, field]): [string, unknown][] => {
    // A figure is sure to have just its parts.
    if (name === 'valueUnitPairs') return [[name, field]];
    if (!UNSURE.has(name)) return [[name, keepSure(field)]];
    if (form === 'left out') return [];
    return [[name, form === 'null' ? null : newKind]];
  });
  return Object.fromEntries(fields);
}
