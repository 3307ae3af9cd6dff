import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { FadingBand } from '#ui/layout';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

/** The space that scrolling content needs at its end. */
export const FADING_END_HEIGHT = rivuzeSpacing.medium;

/**
 * A fade at the end of scrolling content, which shows that there's more. Place it after the
 * content, in the same view.
 */
export function FadingEnd() {
  const { width } = useWindowDimensions();

  return (
    <View style={styles.band}>
      <FadingBand
        color={rivuzeColorsV2.primaryBackground}
        width={width}
        height={FADING_END_HEIGHT}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    bottom: 0,
    transform: [{ scaleY: -1 }],
    pointerEvents: 'none',
  },
});
