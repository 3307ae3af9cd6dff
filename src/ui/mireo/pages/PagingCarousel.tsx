import { useEffect, useMemo, useRef, type ReactNode } from 'react';
import { Animated, type ScrollViewInstance, useAnimatedValue, View } from 'react-native';

import { hasNativeAnimationDriver } from '#native/animation';

export interface ParallaxProps {
  scrollOffset: Animated.Value;
  /** The scroll offset at which this slide fills the carousel. */
  slideOffset: number;
  width: number;
}

interface PagingCarouselProps<Item> {
  data: readonly Item[];
  /** The width of the carousel, and of each slide. */
  width: number;
  loop?: boolean;
  renderItem: (item: Item, parallaxProps: ParallaxProps) => ReactNode;
  testID?: string;
}

/**
 * A carousel of slides. For an endless loop, each end has a copy of the other end's slide, and the
 * carousel jumps from the copy to the original.
 */
export function PagingCarousel<Item>({
  data,
  width,
  loop,
  renderItem,
  testID,
}: PagingCarouselProps<Item>) {
  const scrollView = useRef<ScrollViewInstance>(null);
  const scrollOffset = useAnimatedValue(0);
  const count = data.length;
  const isLooping = Boolean(loop) && count > 1;
  const slides = isLooping ? [...data.slice(-1), ...data, ...data.slice(0, 1)] : data;

  useEffect(() => {
    if (!isLooping) return undefined;
    const listener = scrollOffset.addListener(({ value }) => {
      const jumpTo = (slide: number) =>
        scrollView.current?.scrollTo({ x: slide * width, animated: false });
      if (value < 1) jumpTo(count);
      else if (value > (count + 1) * width - 1) jumpTo(1);
    });
    return () => scrollOffset.removeListener(listener);
  }, [isLooping, count, width, scrollOffset]);

  const onScroll = useMemo(
    () =>
      Animated.event([{ nativeEvent: { contentOffset: { x: scrollOffset } } }], {
        useNativeDriver: hasNativeAnimationDriver,
      }),
    [scrollOffset],
  );

  return (
    <Animated.ScrollView
      ref={scrollView}
      horizontal
      pagingEnabled
      bounces={false}
      scrollEnabled={count > 1}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={1}
      onScroll={onScroll}
      onContentSizeChange={() =>
        scrollView.current?.scrollTo({ x: isLooping ? width : 0, animated: false })
      }
      testID={testID}
      style={{ width }}
    >
      {slides.map((item, slide) => (
        // The key is the item's place in `data`, so that a slide keeps its state when copies come
        // or go.
        <View
          key={isLooping ? slide - 1 : slide}
          aria-hidden={isLooping && (slide === 0 || slide > count)}
          style={{ width }}
        >
          {renderItem(item, { scrollOffset, slideOffset: slide * width, width })}
        </View>
      ))}
    </Animated.ScrollView>
  );
}
