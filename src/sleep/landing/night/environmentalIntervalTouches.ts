// A finger on the graph picks the time at which a light was on.

import { useMemo } from 'react';
import type { GestureResponderEvent, GestureResponderHandlers } from 'react-native';

import { fingerX } from '#ui/base';

import type { PositionedLightDisturbanceInterval } from './positionLightDisturbances';

export interface LightDisturbancePopoverInfo {
  /** A place within the interval. */
  x: number;
  lightDisturbanceInterval: PositionedLightDisturbanceInterval;
}

/** Called with nothing if there is no interval under the finger. */
export type PopoverRequest = (info?: LightDisturbancePopoverInfo) => void;

type Intervals = readonly PositionedLightDisturbanceInterval[];

/** An interval this narrow is hard to hit, so a touch beside it counts too. */
const NARROW = 10;
const SLOP = 10;

/** After moving this far up or down, the finger scrolls the page. */
const VERTICAL_YIELD_THRESHOLD = 20;

function pickInterval(intervals: Intervals, x: number) {
  const under = intervals.find(({ startX, endX }) => startX <= x && x <= endX);
  if (under) return under;

  const distanceOf = ({ startX, endX }: PositionedLightDisturbanceInterval) =>
    Math.abs((startX + endX) / 2 - x);
  const [nearest] = intervals
    .filter(({ startX, endX }) => endX - startX <= NARROW)
    .filter(({ startX, endX }) => startX - SLOP <= x && x <= endX + SLOP)
    .sort((one, other) => distanceOf(one) - distanceOf(other));
  return nearest;
}

export function createEnvironmentalIntervalTouchHandlers(
  intervals: Intervals,
  onPopoverRequest?: PopoverRequest,
): GestureResponderHandlers {
  let startY = 0;
  let currentY = 0;

  function follow(event: GestureResponderEvent) {
    currentY = event.nativeEvent.pageY;
    const fingerAt = fingerX(event);
    const interval = pickInterval(intervals, fingerAt);
    if (!interval) return onPopoverRequest?.();

    const x = Math.min(Math.max(fingerAt, interval.startX), interval.endX);
    onPopoverRequest?.({ x, lightDisturbanceInterval: interval });
  }

  return {
    onStartShouldSetResponder: () => true,
    onStartShouldSetResponderCapture: () => true,
    onMoveShouldSetResponder: () => true,
    onMoveShouldSetResponderCapture: () => true,
    onResponderGrant(event) {
      startY = event.nativeEvent.pageY;
      follow(event);
    },
    onResponderStart: follow,
    onResponderMove: follow,
    onResponderTerminationRequest() {
      if (Math.abs(currentY - startY) <= VERTICAL_YIELD_THRESHOLD) return false;
      onPopoverRequest?.();
      return true;
    },
    // Android takes the finger for scrolling without asking.
    onResponderTerminate: () => onPopoverRequest?.(),
  };
}

/** The handlers stay the same while the graph is redrawn, as a finger may be on it. */
export function useEnvironmentalIntervalTouchResponder(
  intervals: Intervals,
  onPopoverRequest?: PopoverRequest,
): GestureResponderHandlers {
  return useMemo(
    () => createEnvironmentalIntervalTouchHandlers(intervals, onPopoverRequest),
    [intervals, onPopoverRequest],
  );
}
