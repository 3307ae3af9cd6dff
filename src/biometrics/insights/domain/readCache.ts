import { createPersonMemory } from '#platform/authentication';
import { isYoungerThan, ONE_HOUR_MS } from '#platform/utilities';

import type { InsightWidget } from './InsightWidget';

export const SLEEP_STRATEGY = 'SLEEP';

interface Entry {
  widgets: InsightWidget[];
  loadedAt: number;
}

const memory = createPersonMemory(() => new Map<string, Entry>());

const placeOf = (key: string, widgetStrategy = '') => `${key} ${widgetStrategy}`;

/** The key of a strategy's insights, both in the cache and for its card in the feed. */
export function getCacheKey(widgetStrategy?: string): string {
  return `pct://insights/${widgetStrategy?.toLowerCase() || 'general'}`;
}

/** Keeps the current person's insights for an hour. */
export const insightsWidgetReadCacheClient = {
  getCachedValue(key: string, widgetStrategy?: string): InsightWidget[] | undefined {
    const entry = memory.get().get(placeOf(key, widgetStrategy));
    return entry && isYoungerThan(entry.loadedAt, ONE_HOUR_MS) ? entry.widgets : undefined;
  },

  /** Keeps what `ask` brings, unless the person has changed meanwhile. */
  fill(key: string, widgetStrategy: string | undefined, ask: () => Promise<InsightWidget[]>) {
    return memory.load(ask, (widgets, entries) =>
      entries.set(placeOf(key, widgetStrategy), { widgets, loadedAt: Date.now() }),
    );
  },

  clearCachedValue(key: string, widgetStrategy?: string): void {
    memory.get().delete(placeOf(key, widgetStrategy));
  },

  clear: (): void => memory.clear(),
};

/** Whether the sleep insight is kept as the others are. No build does that yet. */
export const isNonSleepReadCacheFeatureEnabled = async (): Promise<boolean> => false;
