import { useCallback, useRef } from 'react';

export interface Swipeable {
  /** Moves the open row back to its place. */
  recenter: () => void;
}

/** Of several rows, at most one stays swiped open. */
export function useSwipeableState() {
  const active = useRef<Swipeable>(undefined);

  /** Without a new row, this only closes the open one. */
  const recenterAndSetActiveSwipeable = useCallback((row?: Swipeable) => {
    if (active.current !== row) active.current?.recenter();
    active.current = row;
  }, []);

  return { recenterAndSetActiveSwipeable };
}
