import type { ReactNode } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';

import { useSafeWindowDimensions } from '#ui/base';
import { rivuzeColorsV2 } from '#ui/tokens';

import { FadingBand } from './FadingBand';

const BAND_HEIGHT = 200;

interface RivuzeBackgroundGradientContainerProps {
  color: ColorValue;
  backgroundColor?: ColorValue;
  /** How far below the top the gradient begins. */
  position?: number;
  children?: ReactNode;
}

/** A page's background, with a soft color behind its upper part. */
export function RivuzeBackgroundGradientContainer({
  color,
  backgroundColor = rivuzeColorsV2.primaryBackground,
  position = 0,
  children,
}: RivuzeBackgroundGradientContainerProps) {
  const { width } = useSafeWindowDimensions();

  return (
    <View style={[styles.root, { backgroundColor }]}>
      <View style={[styles.band, { top: position }]}>
        <FadingBand color={color} width={width} height={BAND_HEIGHT} />
      </View>
      <View style={styles.content}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  root: { height: '100%' },
  band: { position: 'absolute', left: 0, pointerEvents: 'none' },
  content: { flex: 1 },
});
