import { useCallback, useState, type RefObject } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import type { ScrollingPageListHandle } from '#ui/pages';

/** Smaller movements are a finger that trembles, or a list that settles. */
const TOLERANCE = 24;

/** Remembers where the page is scrolled to, without drawing anything. */
function createScrollMemory() {
  let offset = 0;
  let watchedFrom = 0;
  let isGoingToTop = false;

  return {
    note(next: number) {
      offset = Math.max(0, next);
      if (offset <= TOLERANCE) isGoingToTop = false;
    },
    goToTop: () => void (isGoingToTop = true),
    /**
     * Whether the page is at its top. There, new rows above the screen should be seen, and may push
     * it down.
     */
    isAtTop: () => isGoingToTop || offset <= TOLERANCE,

    watchFrom: (place: 'top' | 'here') => void (watchedFrom = place === 'top' ? 0 : offset),
    /** Whether the person has scrolled away since the watch began. */
    hasMoved: () => Math.abs(offset - watchedFrom) > TOLERANCE,
  };
}

export type FeedScroll = Pick<ReturnType<typeof createScrollMemory>, 'watchFrom' | 'hasMoved'>;

/** Keeps what is on the screen in its place while rows come and go above it. */
export function useFeedScroll(list: RefObject<ScrollingPageListHandle | null>) {
  const [scroll] = useState(createScrollMemory);
  const [isAnchored, setAnchored] = useState(false);

  const onScroll = useCallback(
    ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      scroll.note(nativeEvent.contentOffset.y);
      setAnchored(!scroll.isAtTop());
    },
    [scroll],
  );

  const scrollToTop = useCallback(() => {
    scroll.goToTop();
    setAnchored(false);
    list.current?.scrollToTop();
  }, [scroll, list]);

  return { scroll, isAnchored, onScroll, scrollToTop };
}
