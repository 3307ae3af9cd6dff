import { useEffect, useEffectEvent, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { BehaviorSubject, debounceTime, distinctUntilChanged, skip, startWith } from 'rxjs';

/**
 * How long the offset has to stay the same for a swipe to count as ended, because browsers don't
 * report that.
 */
const REST_MS = 120;

interface CardRow {
  count: number;
  /** The distance between the left edges of two cards. */
  interval: number;
  firstIndex: number;
  /** Called when another card has come to rest. */
  onSettle: (index: number) => void;
}

/** Tracks which card is visible, without redrawing the row. */
export function useCardInView({ count, interval, firstIndex, onSettle }: CardRow) {
  const [indexInView] = useState(() => new BehaviorSubject(firstIndex));
  const settle = useEffectEvent(onSettle);

  useEffect(() => {
    const rests = indexInView
      .pipe(debounceTime(REST_MS), startWith(indexInView.value), distinctUntilChanged(), skip(1))
      .subscribe((index) => settle(index));
    return () => rests.unsubscribe();
  }, [indexInView]);

  // If the row becomes empty, it starts from its beginning again without a scroll event.
  useEffect(() => {
    if (count === 0) indexInView.next(0);
  }, [count, indexInView]);

  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const end = contentSize.width - layoutMeasurement.width;
    // The last of several narrow cards never reaches the left edge, so it counts at the end.
    const isAtEnd = end > 0 && contentOffset.x >= end - 1;
    const nearest = isAtEnd ? count - 1 : Math.round(contentOffset.x / interval);
    indexInView.next(Math.max(0, Math.min(nearest, count - 1)));
  }

  return { indexInView, onScroll };
}
