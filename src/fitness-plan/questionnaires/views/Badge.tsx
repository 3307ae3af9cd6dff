/*
 * Draws a small tinted label around whatever text it is given, with no state or behaviour of its
 * own.
 */
import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

/** A short note at the start of an option's row. */
export const Badge = ({ text }: { text: string }) => (
  <View testID="answer-option-badge" style={styles.badge}>
    <RivuzeText style={styles.text}>{text}</RivuzeText>
  </View>
);

/**
 * Without alignSelf the badge would stretch across its column; with it, the tint is only as wide
 * as the text and padding.
 */
const styles = StyleSheet.create({
  badge: {
    alignSelf: 'flex-start',
    marginTop: rivuzeSpacing.tiny,
    paddingHorizontal: rivuzeSpacing.small,
    paddingVertical: rivuzeSpacing.micro,
    borderRadius: 4,
    backgroundColor: rivuzeColorsV2.brand100,
  },
  text: { ...rivuzeFontsV2.capsSmall, color: rivuzeColorsV2.brand700 },
});
