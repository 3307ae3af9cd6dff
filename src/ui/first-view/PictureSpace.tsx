import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface PictureSpaceProps {
  /** Where the page has room for that. */
  height: number;
  /** False where the views around it don't grow with the page: then it always is that high. */
  givesWay?: boolean;
  /** Fills the space, as a picture does with "100%" for both its measures. */
  children: ReactNode;
}

/**
 * A page's picture gives way, so that words and buttons stay in sight on a small phone. All views
 * between the page and this one have to grow (`flexGrow: 1`).
 */
export function PictureSpace({ height, givesWay = true, children }: PictureSpaceProps) {
  const minHeight = givesWay ? Math.min(LEAST_HEIGHT, height) : height;
  return (
    <View style={[styles.space, { minHeight, maxHeight: height }]}>
      <View style={styles.picture}>{children}</View>
    </View>
  );
}

/** Of a smaller one nothing can be made out. Then the page scrolls. */
const LEAST_HEIGHT = 80;

const styles = StyleSheet.create({
  space: { alignSelf: 'stretch', flexGrow: 1 },
  picture: { ...StyleSheet.absoluteFill, alignItems: 'center' },
});
