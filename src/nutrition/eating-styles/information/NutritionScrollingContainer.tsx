/*
 * Wraps content in a scroll view and turns its raw scroll events into one of three positions.
 */
import type { ReactNode } from 'react';
import { type NativeScrollEvent, ScrollView } from 'react-native';

export type ScrollPosition = 'TOP' | 'MIDDLE' | 'BOTTOM';

/**
 * The distance in points, inclusive, within which a position counts as being at an edge.
 */
const NEAR_EDGE = 10;

/** Where a scroll view is. Content that fits as a whole counts as its bottom. */
export function getScrollPosition({
  contentOffset,
  contentSize,
  layoutMeasurement,
}: Pick<NativeScrollEvent, 'contentOffset' | 'contentSize' | 'layoutMeasurement'>): ScrollPosition {
  // Comes before the test for the top, since content that fits satisfies both.
  if (layoutMeasurement.height + contentOffset.y >= contentSize.height - NEAR_EDGE) return 'BOTTOM';
  return contentOffset.y <= NEAR_EDGE ? 'TOP' : 'MIDDLE';
}

interface NutritionScrollingContainerProps {
  /**
   * Called on each scroll event, even if the position hasn't changed.
   */
  onScrollEvent: (position: ScrollPosition) => void;
  testID?: string;
  children: ReactNode;
}

/**
 * The throttle is in milliseconds and allows about one event per frame at 60 frames a second.
 */
export const NutritionScrollingContainer = (props: NutritionScrollingContainerProps) => (
  <ScrollView
    testID={props.testID}
    scrollEventThrottle={16}
    onScroll={({ nativeEvent }) => props.onScrollEvent(getScrollPosition(nativeEvent))}
  >
    {props.children}
  </ScrollView>
);
