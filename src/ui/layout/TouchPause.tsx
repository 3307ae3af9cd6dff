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

/** A page or a window. It takes no touches while `useTouchPause` has it pause. */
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
      {pause && <View style={StyleSheet.absoluteFill} />}
    </PauseContext>
  );
}

/**
 * For what moves the things around it as it comes and goes, and with each new `arrangement`. A touch
 * of the next moment was meant for what stood there before, or is the second half of a double tap.
 */
export function useTouchPause(arrangement?: unknown): void {
  const begin = use(PauseContext);
  useLayoutEffect(() => {
    begin();
    return begin;
  }, [begin, arrangement]);
}
