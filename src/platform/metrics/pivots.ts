/*
 * Turns the pivots of a schema into the text values that go along with a metric. Names are looked
 * up in the module's shared list at each call, so providers that are registered later are found
 * too.
 */
import type { MetricPivots } from '#native';
import { describeError, Log } from '#platform/utilities';

import type { Pivot, PivotProvider } from './MetricsSchema';

let registeredProviders: readonly PivotProvider[] = [];

/** Replaces the providers that schemas refer to by name. */
export function setRegisteredPivotProviders(providers: readonly PivotProvider[]): void {
  registeredProviders = providers;
}

function providersOf(pivot: Pivot): readonly PivotProvider[] {
  if (typeof pivot !== 'string') return [pivot];

  // 'HasDevice_*' matches every key that starts with 'HasDevice_', while a name without the star
  // must be equal.
  return registeredProviders.filter(({ key }) =>
    pivot.endsWith('*') ? key.startsWith(pivot.slice(0, -1)) : key === pivot,
  );
}

/** The present values of the pivots. Unknown names are left out. */
export function processPivots(pivots: readonly Pivot[]): MetricPivots {
  const values: Record<string, string> = {};
  for (const provider of pivots.flatMap(providersOf)) {
    try {
      const value = provider.getValue();
      // Only undefined is left out; false and 0 are kept as text.
      if (value !== undefined) values[provider.key] = String(value);
    } catch (error) {
      Log.warn('Metrics', `The pivot ${provider.key} can't be read: ${describeError(error)}`);
    }
  }
  return values;
}
