// The editable night from top to bottom: the grabbers' times, the lanes, the handles. All in
// points.

import { minTouchSize, rivuzeSpacing } from '#ui/tokens';

/** A grabber reaches outwards from its line, so the two never cover each other. */
export const GRABBER_WIDTH = minTouchSize;

/** The block on each side of the night. */
export const EDGE_WIDTH = 36;

export const TIMES_HEIGHT = rivuzeSpacing.medium;
export const HANDLE_HEIGHT = minTouchSize;

/**
 * The width of the night itself, for `hypnogramWidth` and `swimLaneWidth`. The grabbers need the
 * rest, and a margin: Android takes a finger that moves inwards from the screen's edge as "back".
 */
export function calculateEditableHypnogramWidth(availableWidth: number): number {
  return Math.max(0, availableWidth - 2 * (GRABBER_WIDTH + rivuzeSpacing.outsideGutter));
}
