import {
  createContext,
  type PropsWithChildren,
  use,
  useCallback,
  useEffect,
  useLayoutEffect,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';

import { rivuzeDurations } from '#ui/tokens';

const PauseContext = createContext(() => {});

/** The area of a page or a window. It ignores touches while `useTouchPause` pauses it. */
export function TouchArea({ children }: PropsWithChildren) {
  const [pause, setPause] = useState<object>();
  const begin = useCallback(() => setPause({}), []);

  useEffect(() => {
    if (!pause) return undefined;
    const timer = setTimeout(() => setPause(undefined), rivuzeDurations.sheet);
    return () => clearTimeout(timer);
  }, [pause]);

  return (
    <PauseContext value={begin}>
      {children}
      {/* A phone would leave out a plain view, and touches would go through. */}
      {pause && <View collapsable={false} style={StyleSheet.absoluteFill} />}
    </PauseContext>
  );
}

/**
 * Ignores touches for a moment when the component appears, disappears, or gets a new `arrangement`,
 * because that moves the elements around it. A touch right after that was meant for an earlier
 * element, or is the second half of a double tap.
 */
export function useTouchPause(arrangement?: unknown): void {
  const begin = use(PauseContext);
  useLayoutEffect(() => {
    begin();
    return begin;
  }, [begin, arrangement]);
}
