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
 * The width of the night itself, for `hypnogramWidth` and `swimLaneWidth`. The rest is for the
 * grabbers, and a margin outside of them: a finger that moves inwards from the outer 30 points
 * closes the page on Android.
 */
export function calculateEditableHypnogramWidth(availableWidth: number): number {
  return Math.max(0, availableWidth - 2 * (GRABBER_WIDTH + rivuzeSpacing.outsideGutter));
}
