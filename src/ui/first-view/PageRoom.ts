import { createContext, useMemo, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** What a scrolling page shows of its content before anybody scrolls. */
interface PageRoom {
  /** From the content's top, which may lie behind the header, to where the screen ends. */
  end: number;
  /** So much of it is taken already, by the header or the rows above. */
  start: number;
}

/** Lets a message fill the page, also in a list or with more content below it. */
export const PageRoomContext = createContext<PageRoom | undefined>(undefined);

/** `onRoomLayout` is for the scroll view. Nothing is known before it is drawn. */
export function usePageRoom(start: number, bottom: number) {
  const [height, setHeight] = useState(0);
  const room = useMemo(
    () => (height > 0 ? { start, end: height - bottom } : undefined),
    [height, start, bottom],
  );

  // A covered page may report no height at all.
  const onRoomLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    layout.height > 0 && setHeight(layout.height);
  return { room, onRoomLayout };
}
