import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { FadingBand } from '#ui/layout';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

/** What scrolls needs so much room at its end. */
export const FADING_END_HEIGHT = rivuzeSpacing.medium;

/** Stands after what scrolls, in one view with it: text that fades out goes on below. */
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
