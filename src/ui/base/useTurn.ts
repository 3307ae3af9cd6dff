import { createContext, use, useEffect, useLayoutEffect, useState } from 'react';
import { BehaviorSubject } from 'rxjs';

import { isIOS } from '#native';
import { useBehaviorSubject } from '#platform/utilities';

/**
 * How long iOS needs to remove a window, even a spinner's. Another one that is opened meanwhile
 * never appears.
 */
const HANDOVER_MS = 50;

/** Creates the queue of windows that want to lie over the same page or window, oldest first. */
export function createLine() {
  let waiting: (() => void)[] = [];

  return {
    /** The number of windows over the page. */
    windows: new BehaviorSubject(0),
    /** Adds a window to the queue. Returns a function that removes it. */
    join(onTurn: () => void): () => void {
      waiting.push(onTurn);
      if (waiting.length === 1) onTurn();

      return () => {
        const hadTurn = waiting[0] === onTurn;
        waiting = waiting.filter((other) => other !== onTurn);
        if (hadTurn) waiting[0]?.();
      };
    },
  };
}

/**
 * The queue of the surrounding window. Each window has its own, so that a sheet inside it doesn't
 * wait for it to close.
 */
export const LineContext = createContext(createLine());

/**
 * Whether a window may show. iOS shows only one at a time, so the window waits for earlier ones
 * there.
 */
export function useTurn(isWanted: boolean): boolean {
  const line = use(LineContext);
  const [hasTurn, setHasTurn] = useState(false);
  const mustWait = isWanted && isIOS();

  useEffect(() => {
    if (!mustWait) return undefined;

    let handover: ReturnType<typeof setTimeout> | undefined;
    const leave = line.join(() => {
      handover = setTimeout(() => setHasTurn(true), HANDOVER_MS);
    });

    return () => {
      clearTimeout(handover);
      setHasTurn(false);
      leave();
    };
  }, [line, mustWait]);

  return !mustWait || hasTurn;
}

/** Marks the page or window below as covered, as long as the calling component is mounted. */
export function useCovering(): void {
  const { windows } = use(LineContext);

  useLayoutEffect(() => {
    windows.next(windows.value + 1);
    return () => windows.next(windows.value - 1);
  }, [windows]);
}

/** Whether a window covers the calling component. */
export function useIsCovered(): boolean {
  const [count] = useBehaviorSubject(use(LineContext).windows);
  return count > 0;
}
