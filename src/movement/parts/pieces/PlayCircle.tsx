/*
 * Draws a round play sign, as wide and high as the smallest touch target, and puts a spinner in
 * its place during loading.
 */
import { StyleSheet, View } from 'react-native';

import { IcoPlay } from '#ui/icons';
import { RivuzeActivityIndicator } from '#ui/loading';
import { minTouchSize, rivuzeColorsV2 } from '#ui/tokens';

/** Lies on a film, or stands for one. The press is the parent's. */
export const PlayCircle = ({ isLoading = false }: { isLoading?: boolean }) => (
  <View style={styles.circle}>
    {isLoading ? <RivuzeActivityIndicator size={SPINNER} /> : <IcoPlay />}
  </View>
);

/**
 * Has to stay below minTouchSize for the spinner to fit in the circle.
 */
const SPINNER = 28;

const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: minTouchSize,
    height: minTouchSize,
    borderRadius: minTouchSize / 2,
    backgroundColor: rivuzeColorsV2.brand600,
  },
});
