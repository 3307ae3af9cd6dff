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

const record = createPersonRecord('homeHeights', v.record(v.string(), v.number()));

const heights = createPersonMemory(() => ({
  known: new Map<string, number>(),
  reading: undefined as Promise<void> | undefined,
}));

/**
 * Reads the stored heights before home is drawn, so that its parts are as high as last time from
 * the first frame on.
 */
export function recallHeights(): Promise<void> {
  const ofPerson = heights.get();
  ofPerson.reading ??= record.read().then((stored) => {
    for (const [name, height] of Object.entries(stored ?? {})) {
      if (!ofPerson.known.has(name)) ofPerson.known.set(name, height);
    }
  });
  return ofPerson.reading;
}

async function keepHeight(name: string, height: number): Promise<void> {
  const ofPerson = heights.get();
  if (ofPerson.known.get(name) === height) return;
  ofPerson.known.set(name, height);
  // Read first, or stored heights that haven't been read would be lost.
  await recallHeights();
  if (heights.get() === ofPerson) await record.write(Object.fromEntries(ofPerson.known));
}

/** The last height of a named part. Undefined if the person has never been shown it. */
function useLastHeight(name: string): number | undefined {
  const { known } = heights.get();
  const [height, setHeight] = useState(() => known.get(name));

  useEffect(() => {
    if (!known.has(name)) void recallHeights().then(() => setHeight(known.get(name)));
  }, [known, name]);
  return height;
}

/**
 * Tells the `SteadyHeight` around it that something loads, until the returned function is called.
 */
const LoadingInsideContext = createContext<() => () => void>(() => () => {});

interface SteadyHeightProps {
  name: string;
  isLoading: boolean;
  /** Shows while the content loads, to people who were shown it before. Others see nothing then. */
  placeholder?: ReactNode;
  children: ReactNode;
}

/** Keeps its last height while something inside it loads, so that nothing below it jumps. */
export function SteadyHeight(props: SteadyHeightProps) {
  const { name, isLoading: isLoadingItself, placeholder, children } = props;
  const height = useLastHeight(name);
  const [loadingInside, setLoadingInside] = useState(0);
  const isLoading = isLoadingItself || loadingInside > 0;

  const noteLoading = useCallback(() => {
    setLoadingInside((count) => count + 1);
    return () => setLoadingInside((count) => count - 1);
  }, []);
  const noteLoadingAround = use(LoadingInsideContext);
  // A layout effect runs before anything is painted.
  useLayoutEffect(
    () => (isLoading ? noteLoadingAround() : undefined),
    [isLoading, noteLoadingAround],
  );

  function remember({ nativeEvent }: LayoutChangeEvent) {
    const present = Math.round(nativeEvent.layout.height);
    if (!isLoading && present > 0) void keepHeight(name, present);
  }

  const standIn = height !== undefined && placeholder;

  return (
    <View onLayout={remember} style={isLoading && { height, overflow: 'hidden' }}>
      <LoadingInsideContext value={noteLoading}>
        {isLoadingItself && placeholder ? standIn : children}
      </LoadingInsideContext>
    </View>
  );
}
