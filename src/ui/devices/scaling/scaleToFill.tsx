import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { FillingPicture, type PictureSource } from './FillingPicture';

interface BoxProps {
  /** Width over height. */
  aspectRatio: number;
  children?: ReactNode;
}

interface PictureBoxProps extends Pick<BoxProps, 'aspectRatio'> {
  source: PictureSource;
}

/** As wide as there is room. */
export function ScaleToFillHorizontally({ aspectRatio, children }: BoxProps) {
  return <View style={[styles.fullWidth, { aspectRatio }]}>{children}</View>;
}

/** As high as its parent, which needs a height of its own. */
export function ScaleToFillVerticallyParent({ aspectRatio, children }: BoxProps) {
  return <View style={[styles.fullHeight, { aspectRatio }]}>{children}</View>;
}

export function ScaleSvgToFillHorizontally({ source, aspectRatio }: PictureBoxProps) {
  return (
    <ScaleToFillHorizontally aspectRatio={aspectRatio}>
      <FillingPicture source={source} />
    </ScaleToFillHorizontally>
  );
}

export function ScaleSvgToFillVertically({ source, aspectRatio }: PictureBoxProps) {
  return (
    <ScaleToFillVerticallyParent aspectRatio={aspectRatio}>
      <FillingPicture source={source} />
    </ScaleToFillVerticallyParent>
  );
}

// A source tells by itself whether it's a drawing or a bitmap.
export {
  ScaleSvgToFillHorizontally as ScaleImageToFillHorizontally,
  ScaleSvgToFillVertically as ScaleImageToFillVertically,
};

const styles = StyleSheet.create({
  fullWidth: { width: '100%' },
  fullHeight: { height: '100%', alignSelf: 'flex-start' },
});
