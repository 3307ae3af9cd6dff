import { DateTime } from 'luxon';

import { createLinearScale, filterMap, ONE_DAY_MS, ONE_HOUR_MS, range } from '#platform/utilities';

import type { HypnogramInterval } from './night';

export interface HypnogramPoint {
  iso: string;
  /** The distance from the left edge of the lanes. */
  x: number;
}

interface Span {
  start: number;
  end: number;
}

type Intervals = readonly HypnogramInterval[] | null | undefined;

/**
 * The longest night with hour marks. Any longer one has wrong times, and would have countless
 * hours.
 */
const LONGEST_SPAN_WITH_HOURS = 2 * ONE_DAY_MS;

// Reads a time quickly. A night can have thousands, and luxon would take longer for them than the
// page for everything else.
export const toMillis = (iso: string): number => Date.parse(iso);

/**
 * The interval in milliseconds. Undefined if a time can't be read, or if the end isn't after the
 * start.
 */
export function readSpan({ startTime, endTime }: HypnogramInterval): Span | undefined {
  const start = toMillis(startTime);
  const end = toMillis(endTime);
  return end > start ? { start, end } : undefined;
}

/**
 * The night's beginning and end, and a function that gives a time's position in lanes of that
 * width.
 */
export function createTimeline(
  intervals: Intervals,
  width: number,
): (Span & { xOf: (time: number) => number }) | undefined {
  const spans = filterMap(intervals ?? [], readSpan);
  if (spans.length === 0) return undefined;

  const start = Math.min(...spans.map((span) => span.start));
  const end = Math.max(...spans.map((span) => span.end));
  const toPlace = createLinearScale([start, end], [0, width]);
  return { start, end, xOf: (time) => toPlace(Math.min(Math.max(time, start), end)) };
}

/** The ticks: the night's start, each whole hour in it, and its end. */
export function createRivuzeHypnogramTicks(
  intervals: Intervals,
  swimLaneWidth: number,
): HypnogramPoint[] {
  const timeline = createTimeline(intervals, swimLaneWidth);
  if (!timeline) return [];

  const { start, end, xOf } = timeline;
  const hourBefore = DateTime.fromMillis(start).startOf('hour').toMillis();
  const hourCount =
    end - start > LONGEST_SPAN_WITH_HOURS ? 0 : Math.ceil((end - hourBefore) / ONE_HOUR_MS);
  const hours = range(1, hourCount).map((hour) => hourBefore + hour * ONE_HOUR_MS);

  return [start, ...hours, end].map((time) => ({
    iso: new Date(time).toISOString(),
    x: xOf(time),
  }));
}
