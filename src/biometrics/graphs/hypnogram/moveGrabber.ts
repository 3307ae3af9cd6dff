import { ONE_MINUTE_MS } from '#platform/utilities';

/** A span of time. Both ends are in milliseconds. */
export interface Span {
  start: number;
  end: number;
}

export type Side = keyof Span;

const SHORTEST_MS = 5 * ONE_MINUTE_MS;

/** Moves a grabber to a whole minute within the night, but never up to the other grabber. */
export function moveGrabber(chosen: Span, side: Side, time: number, night: Span): Span {
  const wanted = Math.round(time / ONE_MINUTE_MS) * ONE_MINUTE_MS;

  return side === 'start'
    ? { ...chosen, start: Math.max(night.start, Math.min(wanted, chosen.end - SHORTEST_MS)) }
    : { ...chosen, end: Math.min(night.end, Math.max(wanted, chosen.start + SHORTEST_MS)) };
}
