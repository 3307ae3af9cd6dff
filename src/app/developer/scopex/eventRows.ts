import { DateTime } from 'luxon';

import type { DiagnosticEvent } from '#native';

export type EventLogRow = { date: string } | { event: DiagnosticEvent };

export const printDate = ({ epochTime }: DiagnosticEvent) =>
  DateTime.fromMillis(epochTime).toFormat('MM/dd/yy');

export const printTime = ({ epochTime }: DiagnosticEvent) =>
  DateTime.fromMillis(epochTime).toFormat('hh:mm:ss a');

export function printDuration({ durationMs }: DiagnosticEvent): string {
  return durationMs < 1000 ? `${Math.round(durationMs)} ms` : `${(durationMs / 1000).toFixed(1)} s`;
}

/**
 * Whether an event reports a failure. The first word alone isn't enough, as the UI sync writes
 * "success." before every outcome.
 */
export function hasFailed({ result }: DiagnosticEvent): boolean {
  return /fail|error|timed?.?out/i.test(result);
}

export function mentions(event: DiagnosticEvent, subject: RegExp): boolean {
  const { eventType, result, metadata, messages } = event;
  return [eventType, result, ...Object.keys(metadata), ...messages].some((text) =>
    subject.test(text),
  );
}

function groupBy<Item>(items: readonly Item[], keyOf: (item: Item) => string) {
  const groups: Record<string, Item[]> = {};
  for (const item of items) (groups[keyOf(item)] ??= []).push(item);
  return groups;
}

/**
 * Converts events, in the order in which they were logged, to rows. The newest come first, grouped
 * by date.
 */
export function toRows(events: readonly DiagnosticEvent[]): EventLogRow[] {
  const newestFirst = [...events].reverse().sort((a, b) => b.epochTime - a.epochTime);
  return Object.entries(groupBy(newestFirst, printDate)).flatMap(([date, ofDay]) => [
    { date },
    ...ofDay.map((event) => ({ event })),
  ]);
}
