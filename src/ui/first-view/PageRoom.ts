import { createContext, useMemo, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** The visible part of a scrolling page's content, before any scrolling. */
interface PageRoom {
  /** Where the screen ends, measured from the content's top, which may be behind the header. */
  end: number;
  /** How much of the top is already used by the header or by rows. */
  start: number;
}

/**
 * The page's visible space, which lets a message fill it, even in a list or with more content
 * below.
 */
export const PageRoomContext = createContext<PageRoom | undefined>(undefined);

/**
 * Measures the page's visible space. Pass `onRoomLayout` to the scroll view. Until that is drawn,
 * nothing is known.
 */
export function usePageRoom(start: number, bottom: number) {
  const [height, setHeight] = useState(0);
  const room = useMemo(
    () => (height > 0 ? { start, end: height - bottom } : undefined),
    [height, start, bottom],
  );

  // A covered page may report a height of zero.
  const onRoomLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    layout.height > 0 && setHeight(layout.height);
  return { room, onRoomLayout };
}
