import { useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Pressable,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
} from 'react-native';

import { RivuzeNumberLockup } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2 } from '#ui/tokens';

export interface SwipeBiometric {
  metrics: string;
  value: number;
  unit: string;
}

interface LiveWorkoutSwipeBiometricsProps {
  /** The item that shows first. */
  index: number;
  width?: number;
  data: readonly SwipeBiometric[];
}

/** How close to an item's place, in points, the carousel counts as arrived. */
const ARRIVED = 2;

function PageDots({ current, count, width }: { current: number; count: number; width: number }) {
  const currentWidth = Math.floor((width - 2 * count) / (2 * count));
  const otherWidth = Math.floor(width / (2 * count));

  return (
    <View style={[styles.dots, { width: Math.floor(width / 2) }]}>
      {Array.from({ length: count }, (_, index) => (
        <View
          key={index}
          testID="page-dot"
          style={[
            styles.dot,
            index === current ? { width: currentWidth } : [styles.otherDot, { width: otherWidth }],
          ]}
        />
      ))}
    </View>
  );
}

/** Shows one item at a time, in a loop. For this, there's a copy of each end beyond the other. */
export function LiveWorkoutSwipeBiometrics(props: LiveWorkoutSwipeBiometricsProps) {
  const { index, width = 120, data } = props;
  const count = data.length;
  const [current, setCurrent] = useState(index % Math.max(1, count));
  const list = useRef<ScrollViewInstance>(null);

  const goTo = (slide: number, animated: boolean) =>
    list.current?.scrollTo({ x: slide * width, animated });

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { x } = nativeEvent.contentOffset;
    const slide = Math.round(x / width);
    if (Math.abs(x - slide * width) > ARRIVED) return;

    const item = (slide - 1 + count) % count;
    setCurrent(item);
    if (slide !== item + 1) goTo(item + 1, false);
  }

  const [first] = data;
  const last = data.at(-1);
  if (!first || !last) return null;

  return (
    <View style={[styles.carousel, { width }]}>
      <ScrollView
        ref={list}
        testID="biometric-slides"
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        contentOffset={{ x: (current + 1) * width, y: 0 }}
        onLayout={() => goTo(current + 1, false)}
        scrollEventThrottle={16}
        onScroll={follow}
        style={{ width }}
      >
        {[last, ...data, first].map(({ metrics, value, unit }, slide) => (
          <Pressable
            key={slide}
            role="button"
            aria-hidden={slide !== current + 1}
            onPress={() => goTo(slide + 1, true)}
            style={[styles.item, { width }]}
          >
            <RivuzeText style={styles.metrics}>{` ${metrics} `}</RivuzeText>
            <RivuzeNumberLockup
              size="huge"
              linesOfText={1}
              valueUnitPairs={[{ value: String(value), unit }]}
              valueTextStyle={styles.white}
              unitTextStyle={styles.white}
            />
          </Pressable>
        ))}
      </ScrollView>
      <PageDots current={current} count={count} width={width} />
    </View>
  );
}

const styles = StyleSheet.create({
  carousel: { alignItems: 'center' },
  item: { alignItems: 'center' },
  white: { color: rivuzeColorsV2.coreWhite },
  metrics: { ...rivuzeFontsV2.capsSmall, color: rivuzeColorsV2.coreWhite },
  dots: { flexDirection: 'row' },
  dot: {
    height: 4,
    marginHorizontal: 1,
    borderRadius: 5,
    backgroundColor: rivuzeColorsV2.brand400,
  },
  otherDot: { opacity: 0.4 },
});
