import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { FillingPicture, type PictureSource } from './FillingPicture';

interface BoxProps {
  /** The width divided by the height. */
  aspectRatio: number;
  children?: ReactNode;
}

interface PictureBoxProps extends Pick<BoxProps, 'aspectRatio'> {
  source: PictureSource;
}

/** Fills the available width. */
export function ScaleToFillHorizontally({ aspectRatio, children }: BoxProps) {
  return <View style={[styles.fullWidth, { aspectRatio }]}>{children}</View>;
}

/** Fills its parent's height, which has to be fixed. */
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

// These names are the same component, because a source shows by itself whether it's a drawing or a
// bitmap.
export {
  ScaleSvgToFillHorizontally as ScaleImageToFillHorizontally,
  ScaleSvgToFillVertically as ScaleImageToFillVertically,
};

const styles = StyleSheet.create({
  fullWidth: { width: '100%' },
  fullHeight: { height: '100%', alignSelf: 'flex-start' },
});
