import { DateTime } from 'luxon';

import type { Phrase } from '../../../data/records';
import { calculatePhraseCenterPointMillis, findClosestPhrase } from '../phrases/phrases';
import type { ChartPosition } from './zoomedInWindow';

/**
 * Room before the chart's first time and after its last, so that both can come under the middle of
 * the widest phone.
 */
export const SCROLL_VIEW_PADDING_PX = 240;

/** From a time in milliseconds to a place in the chart, in points. */
export interface TimeScale {
  (timeMillis: number): number;
  invert: (position: number) => number;
}

export interface ScrollEventValues {
  scrollOffsetX: number;
  /** At the left edge of what is visible. */
  scrollViewStartTime?: DateTime;
  /** At the right one. */
  scrollViewEndTime?: DateTime;
}

export function createTimeScale(startMillis: number, pointsPerMillisecond: number): TimeScale {
  return Object.assign((time: number) => (time - startMillis) * pointsPerMillisecond, {
    invert: (position: number) => startMillis + position / pointsPerMillisecond,
  });
}

const centeringOffset = (position: number, visibleWidth: number) =>
  position + SCROLL_VIEW_PADDING_PX - visibleWidth / 2;

/** The place in the chart that lies under the middle at a scroll offset. */
export const calculateCenterPointFromTouchLocation = (position: number, visibleWidth: number) =>
  position - SCROLL_VIEW_PADDING_PX + visibleWidth / 2;

/** The scroll offset that brings a time under the middle. */
export function calculateCenterPointScrollOffsetX(
  x: TimeScale | undefined,
  timeMillis: number | undefined,
  visibleWidth: number,
): number | undefined {
  if (!x || timeMillis === undefined) return undefined;
  return centeringOffset(x(timeMillis), visibleWidth);
}

/** Where the chart is scrolled to when it is first shown. */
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
