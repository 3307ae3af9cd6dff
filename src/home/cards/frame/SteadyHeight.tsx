import { useEffect, useState, type ReactNode } from 'react';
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
      .then((stored) => setHeight(ofPerson.get(name) ?? stored ?? undefined));
  }, [ofPerson, name]);
  return height;
}

interface SteadyHeightProps {
  name: string;
  isLoading: boolean;
  children: ReactNode;
}

/** While its content loads, this is as high as it was last, so that nothing below it jumps. */
export function SteadyHeight({ name, isLoading, children }: SteadyHeightProps) {
  const height = useLastHeight(name);

  function remember({ nativeEvent }: LayoutChangeEvent) {
    const present = Math.round(nativeEvent.layout.height);
    if (isLoading || present === 0 || present === heights.get().get(name)) return;
    heights.get().set(name, present);
    void recordOf(name).write(present);
  }

  return (
    <View onLayout={remember} style={isLoading && { height, overflow: 'hidden' }}>
      {children}
    </View>
  );
}
