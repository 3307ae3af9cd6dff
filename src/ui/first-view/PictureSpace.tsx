import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface PictureSpaceProps {
  /** The picture's height, if the page has enough space. */
  height: number;
  /** Whether the picture may shrink. Use false if the views around it don't grow with the page. */
  givesWay?: boolean;
  /** The picture. It fills the space if both its measures are "100%". */
  children: ReactNode;
}

/**
 * The space for a page's picture. It shrinks on a small phone, so that words and buttons stay
 * visible. All views between the page and this one have to grow (`flexGrow: 1`).
 */
export function PictureSpace({ height, givesWay = true, children }: PictureSpaceProps) {
  const minHeight = givesWay ? Math.min(LEAST_HEIGHT, height) : height;
  return (
    <View style={[styles.space, { minHeight, maxHeight: height }]}>
      <View style={styles.picture}>{children}</View>
    </View>
  );
}

/** The smallest useful height of a picture. If there is less space, the page scrolls. */
const LEAST_HEIGHT = 80;

const styles = StyleSheet.create({
  space: { alignSelf: 'stretch', flexGrow: 1 },
  picture: { ...StyleSheet.absoluteFill, alignItems: 'center' },
});
