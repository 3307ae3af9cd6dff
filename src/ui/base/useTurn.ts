import { createContext, use, useEffect, useLayoutEffect, useState } from 'react';
import { BehaviorSubject } from 'rxjs';

import { isIOS } from '#native';
import { useBehaviorSubject } from '#platform/utilities';

/** What iOS needs to take a window away, a spinner's too. One shown meanwhile never appears. */
const HANDOVER_MS = 50;

/** The windows that want to lie over the same page or window, oldest first. */
export function createLine() {
  let waiting: (() => void)[] = [];

  return {
    /** How many windows lie over it. */
    windows: new BehaviorSubject(0),
    /** Returns what leaves the line again. */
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

/** Each window has a line of its own: a sheet inside it must not wait for it to go. */
export const LineContext = createContext(createLine());

/** Whether a window may show. iOS shows one at a time: there it waits for those before it. */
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

/** For a window that lies over its page or window for as long as it's there. */
export function useCovering(): void {
  const { windows } = use(LineContext);

  useLayoutEffect(() => {
    windows.next(windows.value + 1);
    return () => windows.next(windows.value - 1);
  }, [windows]);
}

/** Whether a window lies over what calls this. */
export function useIsCovered(): boolean {
  const [count] = useBehaviorSubject(use(LineContext).windows);
  return count > 0;
}
