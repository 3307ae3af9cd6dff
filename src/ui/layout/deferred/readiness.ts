// Hooks with flags that turn on once, and stay on.

import { useCallback, useEffect, useState } from 'react';

/** The maximum wait. Without it, a screen that never becomes idle would never get its content. */
const LONGEST_WAIT_FOR_REST_MS = 500;

/** Starts waiting, and returns a function that cancels this. */
type Wait = (done: () => void) => () => void;

function useIsOver(wait: Wait | undefined): boolean {
  const [isOver, setIsOver] = useState(false);
  useEffect(() => (isOver ? undefined : wait?.(() => setIsOver(true))), [isOver, wait]);
  return isOver;
}

function afterFrames(frames: number, done: () => void) {
  let request: number | undefined;
  function count(left: number) {
    if (left > 0) request = requestAnimationFrame(() => count(left - 1));
    else done();
  }

  count(frames);
  return () => {
    if (request !== undefined) cancelAnimationFrame(request);
  };
}

function afterTime(milliseconds: number, done: () => void) {
  const timer = setTimeout(done, milliseconds);
  return () => clearTimeout(timer);
}

function afterInteractions(done: () => void) {
  // Some browsers don't have this function.
  if (typeof requestIdleCallback !== 'function') return afterFrames(1, done);

  const request = requestIdleCallback(done, { timeout: LONGEST_WAIT_FOR_REST_MS });
  return () => cancelIdleCallback(request);
}

export function useDeferredFrameRendering(delayFrames = 1): boolean {
  return useIsOver(useCallback<Wait>((done) => afterFrames(delayFrames, done), [delayFrames]));
}

export function useDeferredTimeRendering(delayMs = 0): boolean {
  return useIsOver(useCallback<Wait>((done) => afterTime(delayMs, done), [delayMs]));
}

/** True once the application has nothing more urgent to do. The wait begins with `mayBegin`. */
export function useDeferredInteractionsRendering(mayBegin = true): boolean {
  return useIsOver(mayBegin ? afterInteractions : undefined);
}
