import { DateTime } from 'luxon';

import type { Phrase } from '../../../data/records';
import { calculatePhraseCenterPointMillis, findClosestPhrase } from '../phrases/phrases';
import type { ChartPosition } from './zoomedInWindow';

/**
 * The space before the chart's first time and after its last, so that both can be scrolled to the
 * center of the widest phone.
 */
export const SCROLL_VIEW_PADDING_PX = 240;

/** Converts a time in milliseconds to a place in the chart, in points. */
export interface TimeScale {
  (timeMillis: number): number;
  invert: (position: number) => number;
}

export interface ScrollEventValues {
  scrollOffsetX: number;
  /** The time at the left edge of the visible part. */
  scrollViewStartTime?: DateTime;
  /** The time at the right edge of the visible part. */
  scrollViewEndTime?: DateTime;
}

export function createTimeScale(startMillis: number, pointsPerMillisecond: number): TimeScale {
  return Object.assign((time: number) => (time - startMillis) * pointsPerMillisecond, {
    invert: (position: number) => startMillis + position / pointsPerMillisecond,
  });
}

const centeringOffset = (position: number, visibleWidth: number) =>
  position + SCROLL_VIEW_PADDING_PX - visibleWidth / 2;

/** The chart's place in the center at a scroll offset. */
export const calculateCenterPointFromTouchLocation = (position: number, visibleWidth: number) =>
  position - SCROLL_VIEW_PADDING_PX + visibleWidth / 2;

/** The scroll offset that centers a time. */
export function calculateCenterPointScrollOffsetX(
  x: TimeScale | undefined,
  timeMillis: number | undefined,
  visibleWidth: number,
): number | undefined {
  if (!x || timeMillis === undefined) return undefined;
  return centeringOffset(x(timeMillis), visibleWidth);
}

/** The scroll offset when the chart is first shown. */
export function calculateDefaultScrollOffsetX(
  initialPosition: ChartPosition,
  pressTimeMillis: number | undefined,
  x: TimeScale | undefined,
  contentWidth: number,
  phrases: readonly Phrase[],
  visibleWidth: number,
): number {
  if (initialPosition === 'center') {
    return (
      calculateCenterPointScrollOffsetX(x, pressTimeMillis, visibleWidth) ??
      contentWidth / 2 - visibleWidth / 2
    );
  }
  const closest =
    pressTimeMillis === undefined ? undefined : findClosestPhrase(phrases, pressTimeMillis);
  return (
    calculateCenterPointScrollOffsetX(
      x,
      closest && calculatePhraseCenterPointMillis(closest),
      visibleWidth,
    ) ?? (initialPosition === 'left' ? 0 : contentWidth)
  );
}

export function generateScrollEventValues(
  x: TimeScale | undefined,
  scrollOffsetX: number,
  visibleWidth: number,
): ScrollEventValues {
  if (!x) return { scrollOffsetX };
  const left = scrollOffsetX - SCROLL_VIEW_PADDING_PX;
  return {
    scrollOffsetX,
    scrollViewStartTime: DateTime.fromMillis(x.invert(left)),
    scrollViewEndTime: DateTime.fromMillis(x.invert(left + visibleWidth)),
  };
}
