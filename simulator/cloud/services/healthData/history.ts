// The service knows the simulated people's days without a sync. This takes some of that away.

import { DateTime } from 'luxon';

import { simulatedState } from '#simulator/state';

import { carryOutDeletions, whenDeleted } from './slices/dataDeletion';

/**
 * The gap's limits as ISO 8601 dates or times, in the phone's zone. Without an end it stays open.
 */
interface Gap {
  from?: string;
  until?: string;
}

const gaps = simulatedState<Record<string, readonly Gap[]>>(
  'cloud.healthData.gapsInHistory',
  () => ({}),
);

/**
 * Hides that part of the history, as if no band had been worn or synced. The service then knows
 * only what it is sent.
 */
export function hideHistory(personId: string, gap: Gap = {}): void {
  gaps.update((all) => ({ ...all, [personId]: [...(all[personId] ?? []), gap] }));
}

export function showHistory(personId: string): void {
  gaps.update((all) => ({ ...all, [personId]: [] }));
}

/** Answers a function that tells whether an instant in epoch milliseconds is hidden. */
export function hiddenIn(personId: string): (at: number) => boolean {
  carryOutDeletions();
  const spans = (gaps.get()[personId] ?? []).map(({ from, until }) => ({
    start: from ? DateTime.fromISO(from).toMillis() : -Infinity,
    end: until ? DateTime.fromISO(until).toMillis() : Infinity,
  }));
  return (at) => spans.some(({ start, end }) => start <= at && at < end);
}

whenDeleted('ALL_DATA', (personId, before) =>
  hideHistory(personId, { until: new Date(before).toISOString() }),
);
