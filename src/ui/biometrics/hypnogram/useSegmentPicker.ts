import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { GestureResponderEvent, ViewProps } from 'react-native';

import { fingerX } from '#ui/base';

import { RivuzeHypnogramControls } from './controls';
import { pickSegment, type Segment } from './segments';

interface SegmentPicker {
  picked: Segment | undefined;
  dismiss: () => void;
  /** Props for the view around the drawing. */
  handlers: ViewProps;
}

const ACTIONS = [{ name: 'increment' }, { name: 'decrement' }];
const STEPS: Partial<Record<string, number>> = {
  increment: 1,
  decrement: -1,
  ArrowRight: 1,
  ArrowLeft: -1,
};

/** How far a finger has to move sideways to select segments instead of scrolling the page. */
const DRAG_DISTANCE = 10;

/**
 * Selects a segment by finger, with the arrow keys, or with the screen reader's vertical swipes.
 */
export function useSegmentPicker(
  segments: readonly Segment[],
  onDraggingChange?: (isDragging: boolean) => void,
): SegmentPicker {
  const [pickedId, setPickedId] = useState<string>();
  const touch = useRef({ startX: 0, isDragging: false, closes: false });
  const picked = segments.find(({ id }) => id === pickedId);
  const dismiss = useCallback(() => setPickedId(undefined), []);

  function pickUnder(event: GestureResponderEvent) {
    const x = fingerX(event) - RivuzeHypnogramControls.swimLaneLeftOffset;
    const id = pickSegment(segments, x)?.id;
    setPickedId(id);
    return id;
  }

  function begin(event: GestureResponderEvent) {
    const closes = pickUnder(event) === pickedId;
    touch.current = { startX: fingerX(event), isDragging: false, closes };
  }

  function move(event: GestureResponderEvent) {
    pickUnder(event);
    const { startX, isDragging } = touch.current;
    if (isDragging || Math.abs(fingerX(event) - startX) < DRAG_DISTANCE) return;

    touch.current = { startX, isDragging: true, closes: false };
    onDraggingChange?.(true);
  }

  function end(closes: boolean) {
    if (touch.current.isDragging) onDraggingChange?.(false);
    if (closes) dismiss();
  }
  // The component may be removed while a finger is on it.
  const leave = useEffectEvent(() => end(false));
  useEffect(() => () => leave(), []);

  function step(action: string) {
    const by = STEPS[action];
    if (by === undefined) return false;

    const next = picked ? segments[segments.indexOf(picked) + by] : segments.at(by > 0 ? 0 : -1);
    if (next) setPickedId(next.id);
    return true;
  }

  const handlers: ViewProps = {
    onKeyDown(event) {
      const { key } = event.nativeEvent;
      if (key === 'Escape') dismiss();
      if (step(key)) event.preventDefault();
    },
    onBlur: dismiss,
    onStartShouldSetResponder: () => true,
    onResponderGrant: begin,
    onResponderMove: move,
    onResponderRelease: () => end(touch.current.closes),
    onResponderTerminationRequest: () => !touch.current.isDragging,
    onResponderTerminate: () => end(true),
    accessibilityActions: ACTIONS,
    onAccessibilityAction: ({ nativeEvent }) => step(nativeEvent.actionName),
  };

  return { picked, dismiss, handlers };
}
