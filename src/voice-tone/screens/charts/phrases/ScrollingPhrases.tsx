import { useEffect, useEffectEvent, useLayoutEffect, useMemo, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
} from 'react-native';

import { ONE_SECOND_MS } from '#platform/utilities';
import { useReducedMotion } from '#ui/base';

import type { Phrase } from '../../../data/records';
import { vbmL10n } from '../../../strings';
import type { EmotionType } from '../PETabs';
import { describePhrase } from '../tooltip/tooltipRows';
import {
  calculateCenterPointFromTouchLocation,
  calculateCenterPointScrollOffsetX,
  calculateDefaultScrollOffsetX,
  createTimeScale,
  generateScrollEventValues,
  SCROLL_VIEW_PADDING_PX,
  type ScrollEventValues,
} from '../zoom/scrolling';
import type { ChartPosition } from '../zoom/zoomedInWindow';
import { CHART_HEIGHT_PX } from './measures';
import { PhraseBars } from './PhraseBars';
import { calculatePhraseCenterPointMillis, endOf, findPhraseNear } from './phrases';

/** The chart's scale. A phrase of a few seconds is wide enough for a finger to stop at it. */
const POINTS_PER_MILLISECOND = 3 / ONE_SECOND_MS;
const SCROLL_EVENT_MS = 16;
/** How far from the center a phrase may be to still count as selected. */
const REACH_MILLIS = 4 * ONE_SECOND_MS;

const STEPS: Readonly<Record<string, -1 | 1>> = {
  decrement: -1,
  ArrowLeft: -1,
  increment: 1,
  ArrowRight: 1,
};

export interface ScrollingPhrasesProps {
  /** The phrases in order of time. */
  phrases: readonly Phrase[];
  selectedPETab: EmotionType;
  initialScrollPosition: ChartPosition;
  /** The time to scroll to. Without one, the chart begins at its start. */
  zoomPressTimeMillis?: number;
  /** The chart's limits. By default, it's as long as its phrases. */
  chartStartTimeMillis?: number;
  chartDurationMillis?: number;
  onChartScrollEnd?: (values: ScrollEventValues) => void;
}

interface OwnProps extends ScrollingPhrasesProps {
  visibleWidth: number;
  /** The phrase in the center. */
  selectedBar: Phrase | undefined;
  onPhraseInCenterChange: (phrase: Phrase | undefined) => void;
}

/** A long chart that can be scrolled until a phrase is in the center. */
export function ScrollingPhrases({
  phrases,
  selectedPETab,
  initialScrollPosition,
  chartStartTimeMillis: start = phrases[0]?.startTimeMillis ?? 0,
  chartDurationMillis: duration = Math.max(0, ...phrases.slice(-1).map(endOf)) - start,
  zoomPressTimeMillis = start,
  visibleWidth,
  selectedBar,
  onPhraseInCenterChange,
  onChartScrollEnd,
}: OwnProps) {
  const x = useMemo(() => createTimeScale(start, POINTS_PER_MILLISECOND), [start]);
  const contentWidth = x(start + Math.max(0, duration)) + 2 * SCROLL_VIEW_PADDING_PX;
  const initialOffset = calculateDefaultScrollOffsetX(
    initialScrollPosition,
    zoomPressTimeMillis,
    x,
    contentWidth,
    phrases,
    visibleWidth,
  );

  const scrollView = useRef<ScrollViewInstance>(null);
  const offset = useRef(initialOffset);
  const isStill = useReducedMotion();
  // The bars are redrawn after each half of a screen, and not on each scroll event.
  const halfScreen = visibleWidth / 2;
  const [half, setHalf] = useState(Math.floor(initialOffset / halfScreen));

  const followTo = useEffectEvent((scrollOffset: number) => {
    follow(scrollOffset);
  });

  function follow(scrollOffset: number) {
    offset.current = scrollOffset;
    setHalf(Math.floor(scrollOffset / halfScreen));
    const middle = x.invert(calculateCenterPointFromTouchLocation(scrollOffset, visibleWidth));
    const phrase = findPhraseNear(phrases, middle, REACH_MILLIS);
    if (phrase !== selectedBar) onPhraseInCenterChange(phrase);
  }

  useLayoutEffect(() => {
    scrollView.current?.scrollTo({ x: initialOffset, animated: false });
    offset.current = initialOffset;
  }, [initialOffset]);

  useEffect(() => followTo(offset.current), [phrases, x, visibleWidth, initialOffset]);

  function endScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    onChartScrollEnd?.(generateScrollEventValues(x, nativeEvent.contentOffset.x, visibleWidth));
  }

  function step(action: string) {
    const direction = STEPS[action];
    if (!direction) return;
    const middle = x.invert(calculateCenterPointFromTouchLocation(offset.current, visibleWidth));
    const isAhead = (phrase: Phrase) =>
      phrase !== selectedBar &&
      Math.sign(calculatePhraseCenterPointMillis(phrase) - middle) === direction;
    const next = direction === 1 ? phrases.find(isAhead) : phrases.findLast(isAhead);
    const target = calculateCenterPointScrollOffsetX(
      x,
      next && calculatePhraseCenterPointMillis(next),
      visibleWidth,
    );
    if (target !== undefined) scrollView.current?.scrollTo({ x: target, animated: !isStill });
  }

  return (
    <View
      onKeyDown={({ nativeEvent }) => step(nativeEvent.key)}
      accessible
      focusable
      accessibilityRole="adjustable"
      accessibilityLabel={vbmL10n.getString('vbm_session_details_phrases')}
      accessibilityValue={{ text: selectedBar && describePhrase(selectedBar).join(', ') }}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => step(nativeEvent.actionName)}
    >
      <ScrollView
        ref={scrollView}
        horizontal
        scrollsToTop={false}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={SCROLL_EVENT_MS}
        onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
        onScrollEndDrag={endScroll}
        onMomentumScrollEnd={endScroll}
        style={styles.chart}
        contentContainerStyle={{ width: contentWidth }}
      >
        <PhraseBars
          phrases={phrases}
          selectedPETab={selectedPETab}
          selectedBar={selectedBar}
          x={x}
          from={(half - 0.5) * halfScreen - SCROLL_VIEW_PADDING_PX}
          to={(half + 3.5) * halfScreen - SCROLL_VIEW_PADDING_PX}
        />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ chart: { height: CHART_HEIGHT_PX } });
