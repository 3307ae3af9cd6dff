import {
  createContext,
  use,
  useCallback,
  useEffect,
  useLayoutEffect,
  useState,
  type ReactNode,
} from 'react';
import { View, type LayoutChangeEvent } from 'react-native';
import * as v from 'valibot';

import { createPersonMemory, createPersonRecord } from '#platform/authentication';

const heights = createPersonMemory(() => new Map<string, number>());
const recordOf = (name: string) => createPersonRecord(`height.${name}`, v.number());

/** Undefined for what the person has never been shown. */
function useLastHeight(name: string): number | undefined {
  const ofPerson = heights.get();
  const [height, setHeight] = useState(() => ofPerson.get(name));

  useEffect(() => {
    if (ofPerson.has(name)) return;
    void recordOf(name)
      .read()
      .then((stored) => {
        if (stored && !ofPerson.has(name)) ofPerson.set(name, stored);
        setHeight(ofPerson.get(name));
      });
  }, [ofPerson, name]);
  return height;
}

/** Tells the one around it of something that loads, until the returned function is called. */
const LoadingInsideContext = createContext<() => () => void>(() => () => {});

interface SteadyHeightProps {
  name: string;
  isLoading: boolean;
  children: ReactNode;
}

/**
 * While its content loads, or another one in it, this is as high as it was last, so that nothing
 * below it jumps.
 */
export function SteadyHeight({ name, isLoading: isLoadingItself, children }: SteadyHeightProps) {
  const height = useLastHeight(name);
  const [loadingInside, setLoadingInside] = useState(0);
  const isLoading = isLoadingItself || loadingInside > 0;

  const noteLoading = useCallback(() => {
    setLoadingInside((count) => count + 1);
    return () => setLoadingInside((count) => count - 1);
  }, []);
  const noteLoadingAround = use(LoadingInsideContext);
  // Before anything is painted.
  useLayoutEffect(
    () => (isLoading ? noteLoadingAround() : undefined),
    [isLoading, noteLoadingAround],
  );

  function remember({ nativeEvent }: LayoutChangeEvent) {
    const present = Math.round(nativeEvent.layout.height);
    if (isLoading || present === 0 || present === heights.get().get(name)) return;
    heights.get().set(name, present);
    void recordOf(name).write(present);
  }

  return (
    <View onLayout={remember} style={isLoading && { height, overflow: 'hidden' }}>
      <LoadingInsideContext value={noteLoading}>{children}</LoadingInsideContext>
    </View>
  );
}
