import { useEffect, useEffectEvent, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { BehaviorSubject, debounceTime, distinctUntilChanged, skip, startWith } from 'rxjs';

/** A browser never reports the end of a swipe: it has ended when the offset rests this long. */
const REST_MS = 120;

interface CardRow {
  count: number;
  /** From one card's left edge to the next one's. */
  interval: number;
  firstIndex: number;
  /** The row has come to rest on another card. */
  onSettle: (index: number) => void;
}

/** Follows a row of cards as it scrolls, without drawing it again. */
export function useCardInView({ count, interval, firstIndex, onSettle }: CardRow) {
  const [indexInView] = useState(() => new BehaviorSubject(firstIndex));
  const settle = useEffectEvent(onSettle);

  useEffect(() => {
    const rests = indexInView
      .pipe(debounceTime(REST_MS), startWith(indexInView.value), distinctUntilChanged(), skip(1))
      .subscribe((index) => settle(index));
    return () => rests.unsubscribe();
  }, [indexInView]);

  // An emptied row starts from its beginning again, and no scroll event says so.
  useEffect(() => {
    if (count === 0) indexInView.next(0);
  }, [count, indexInView]);

  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const end = contentSize.width - layoutMeasurement.width;
    // The last of several narrow cards never reaches the left edge.
    const isAtEnd = end > 0 && contentOffset.x >= end - 1;
    const nearest = isAtEnd ? count - 1 : Math.round(contentOffset.x / interval);
    indexInView.next(Math.max(0, Math.min(nearest, count - 1)));
  }

  return { indexInView, onScroll };
}
