/*
 * Offers two spinners around the same indicator: one sizes and centers itself, the other leaves
 * its size and place to the caller.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useSafeWindowDimensions } from '#ui/base';
import { RivuzeActivityIndicator } from '#ui/loading';

import { calculateColumns } from './calculateColumns';

const TONE_ACTIVITY_INDICATOR_TEST_ID = 'tone-activity-indicator-test-id';

/** A spinner in the center of the free space. */
export function ActivitySpinner() {
  // The spinner is as wide as four columns with the gutters between them. On a screen 360 wide,
  // that is 4 × 38 + 3 × 16 = 200.
  const { fourColWidth } = calculateColumns(useSafeWindowDimensions().width);
  return (
    <View style={styles.middle}>
      <RivuzeActivityIndicator size={fourColWidth} />
    </View>
  );
}

interface ToneActivityIndicatorProps {
  size?: number;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/**
 * Measures nothing, so it also fits inside a small part of a page. Without a size, the choice is
 * left to `RivuzeActivityIndicator`.
 */
export function ToneActivityIndicator({
  size,
  containerStyle,
  testID = TONE_ACTIVITY_INDICATOR_TEST_ID,
}: ToneActivityIndicatorProps) {
  return (
    <View testID={testID} style={containerStyle}>
      <RivuzeActivityIndicator size={size} />
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
