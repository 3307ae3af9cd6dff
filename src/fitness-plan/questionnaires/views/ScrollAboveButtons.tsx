import { type ReactNode, useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useSafeWindowDimensions } from '#ui/base';
import { FadingBand } from '#ui/layout';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

interface ScrollAboveButtonsProps {
  contentStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * Scrolls its content in the space above the buttons. If there is more, it fades out at the bottom.
 */
export function ScrollAboveButtons({ contentStyle, children }: ScrollAboveButtonsProps) {
  const { width } = useSafeWindowDimensions();
  const [height, setHeight] = useState(0);
  const [contentHeight, setContentHeight] = useState(0);
  // The last few points of the content are empty, so they don't count.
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
  // This space keeps the content's end clear of the fading band.
  withRoom: { paddingBottom: BAND_HEIGHT },
  band: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    transform: [{ rotate: '180deg' }],
    pointerEvents: 'none',
  },
});
