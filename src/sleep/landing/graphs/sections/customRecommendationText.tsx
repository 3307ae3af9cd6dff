/*
 * Returns an element from a plain function call, not a component; the spoken label is the visible
 * text unless the second argument replaces it, for instance to spell out an abbreviation.
 */
import { StyleSheet } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

/** A recommendation above the graph of a week or a month. */
export const customRecommendationText = (text: string, accessibilityLabel = text) => (
  <RivuzeText accessible accessibilityLabel={accessibilityLabel} style={styles.text}>
    {text}
  </RivuzeText>
);

const styles = StyleSheet.create({
  text: {
    ...rivuzeFontsV2.capsTiny,
    color: rivuzeColorsV2.core800,
    marginHorizontal: rivuzeSpacing.outsideGutter,
    marginBottom: rivuzeSpacing.base + rivuzeSpacing.micro,
  },
});
