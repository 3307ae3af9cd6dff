// Records in the form in which they travel. Written by hand, so that the application's decoding
// is tried on something that it hasn't encoded itself.

import type { WireRecord } from './SimulatedSlot';

export function record(namespace: string, name: string, version: number, fields = {}): WireRecord {
  return { namespace, name, version, ...fields };
}

/** A member of an enumeration. Both of its values must match for it to decode. */
export function member(
  [namespace, name, version]: [string, string, number],
  stringValue: string,
  intValue: number,
): WireRecord {
  return record(namespace, name, version, { stringValue, intValue });
}

const MINUTES_IN_WEEK = 7 * 24 * 60;

/** The two traits that nearly every widget carries. */
export function traits(
  widgetId: string,
  { ttlMinutes = 5, maxStaleValidityMinutes = MINUTES_IN_WEEK } = {},
) {
  const strategy = { ttlMinutes, maxStaleValidityMinutes };
  return {
    cacheableTrait: record('Core', 'CacheableTrait', 4, {
      cachingStrategy: record('Core', 'TtlCachingStrategy', 4, strategy),
    }),
    identifiableTrait: record('Core', 'IdentifiableTrait', 4, { widgetId }),
  };
}

/** The `analyticsDataTrait` of a card. */
export function cardAnalytics(fields: Record<string, string | number | boolean>): WireRecord {
  const objectType = member(['Core', 'AnalyticsObjectType', 5], 'Card', 1);
  return record('Core', 'AnalyticsDataTrait', 7, { objectType, eventAction: 'TAP', ...fields });
}

export function navigateAction(text: string, navigateToPage: string, navigateOptions = {}) {
  return record('Core', 'NavigateToPageAction', 3, { text, navigateOptions, navigateToPage });
}
