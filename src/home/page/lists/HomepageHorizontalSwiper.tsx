import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { debounceTime, Subject } from 'rxjs';

import { recordCarouselCardOnFocusAnalytics } from '#home/cards';
import { DEFAULT_DEBOUNCE_DURATION } from '#platform/utilities';
import { RivuzeHorizontalSwiperSection, type RivuzeHorizontalSwiperSectionProps } from '#ui/lists';

import type { ListItem } from './ListItem';

interface HomepageHorizontalSwiperProps extends Omit<
  RivuzeHorizontalSwiperSectionProps<ListItem>,
  'onSnapToItem'
> {
  /** Records only swipes, and no changes of the cards. */
  skipMetricEmissionOnFirstRender?: boolean;
}

/** The kit's swiper, which records the card in view. */
export function HomepageHorizontalSwiper(props: HomepageHorizontalSwiperProps) {
  const { skipMetricEmissionOnFirstRender: recordsSwipesOnly, ...swiperProps } = props;
  const { data } = props;
  const inView = useRef<{ key?: string; index: number }>({ index: 0 });
  const [snaps] = useState(() => new Subject<number>());

  const record = useEffectEvent((index: number) => {
    const item = data[index];
    if (!item) return;
    inView.current = { key: item.key, index };
    recordCarouselCardOnFocusAnalytics(item, index);
  });

  useEffect(() => {
    const index = Math.min(inView.current.index, data.length - 1);
    if (!recordsSwipesOnly && data[index]?.key !== inView.current.key) record(index);
  }, [data, recordsSwipesOnly]);

  useEffect(() => {
    const rests = snaps
      .pipe(debounceTime(DEFAULT_DEBOUNCE_DURATION))
      .subscribe((index) => record(index));
    return () => rests.unsubscribe();
  }, [snaps]);

  return (
    <RivuzeHorizontalSwiperSection {...swiperProps} onSnapToItem={(index) => snaps.next(index)} />
  );
}
