import { type ReactNode, useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useSafeWindowDimensions } from '#ui/base';
import { FadingBand } from '#ui/layout';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

interface ScrollAboveButtonsProps {
  contentStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Fills what the buttons leave. Where there is more than fits, it fades out above them. */
export function ScrollAboveButtons({ contentStyle, children }: ScrollAboveButtonsProps) {
  const { width } = useSafeWindowDimensions();
  const [height, setHeight] = useState(0);
  const [contentHeight, setContentHeight] = useState(0);
  // The last points of a row or a line are empty.
  const goesOn = contentHeight > height + rivuzeSpacing.tiny;

  return (
    <View style={styles.frame}>
      <ScrollView
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        contentContainerStyle={[styles.column, goesOn && styles.withRoom]}
      >
        <View
          style={[styles.column, contentStyle]}
          onLayout={({ nativeEvent }) => setContentHeight(nativeEvent.layout.height)}
        >
          {children}
        </View>
      </ScrollView>
      {goesOn && (
        <View style={styles.band}>
          <FadingBand color={rivuzeColorsV2.coreWhite} width={width} height={BAND_HEIGHT} />
        </View>
      )}
    </View>
  );
}

const BAND_HEIGHT = 32;

const styles = StyleSheet.create({
  frame: { flex: 1 },
  column: { flexGrow: 1 },
  // At its end, nothing lies under the band.
  withRoom: { paddingBottom: BAND_HEIGHT },
  band: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    transform: [{ rotate: '180deg' }],
    pointerEvents: 'none',
  },
});
