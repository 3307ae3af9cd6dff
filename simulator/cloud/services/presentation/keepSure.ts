import { unpromised } from '#simulator/promises';

import { record } from './records';

/** Fields that a widget may lack, or that may hold records of an unknown kind. */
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

/** Keeps only what a service is sure to send of this record, and of all records within it. */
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
    // A figure is sure to have only its parts.
    if (name === 'valueUnitPairs') return [[name, field]];
    if (!UNSURE.has(name)) return [[name, keepSure(field)]];
    if (form === 'left out') return [];
    return [[name, form === 'null' ? null : newKind]];
  });
  return Object.fromEntries(fields);
}
