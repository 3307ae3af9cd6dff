import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { ONE_SECOND_MS } from '#platform/utilities';
import { easeTo } from '#ui/layout';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import { useAccessoryStatus, useIsSyncing } from './deviceStates';

const HEIGHT = 3;
const SEGMENT_WIDTH = rivuzeSpacing.huge;

function MovingSegment({ stripWidth }: { stripWidth: number }) {
  const [progress] = useState(() => new Animated.Value(0));
  const outputRange = [-SEGMENT_WIDTH, stripWidth];
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange });

  useEffect(() => {
    const passes = Animated.loop(easeTo(progress, 1, ONE_SECOND_MS, Easing.linear));
    passes.start();
    return () => passes.stop();
  }, [progress]);

  return (
    <Animated.View
      testID="sync-segment"
      style={[styles.segment, { transform: [{ translateX }] }]}
    />
  );
}

/** A thin strip, along which a segment runs while the band syncs. */
export function RivuzeAccessoryStatusBar() {
  const [width, setWidth] = useState(0);
  const status = useAccessoryStatus();
  const isBusy = useIsSyncing() || status === 'Undefined';
  if (status === 'Disconnected') return null;

  return (
    <View
      testID="sync-strip"
      style={styles.strip}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      {isBusy && <MovingSegment stripWidth={width} />}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    minHeight: HEIGHT,
    alignSelf: 'stretch',
    overflow: 'hidden',
    backgroundColor: rivuzeColorsV2.brand600,
  },
  segment: { width: SEGMENT_WIDTH, height: HEIGHT, backgroundColor: rivuzeColorsV2.brand300 },
});
