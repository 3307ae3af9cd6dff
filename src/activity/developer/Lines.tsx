/*
 * Renders an optional title above a column of selectable text lines.
 */
import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

/** Shows raw values, which developers can copy. */
export function Lines({ title, lines }: { title?: string; lines: readonly string[] }) {
  // Lines may repeat, so their keys are their positions. The `!!` matters for an empty title:
  // React Native doesn't allow a bare string, even an empty one, directly inside a `View`.
  return (
    <View style={styles.block}>
      {!!title && <RivuzeText style={styles.title}>{title}</RivuzeText>}
      {lines.map((line, index) => (
        <RivuzeText key={index} selectable style={styles.line}>
          {line}
        </RivuzeText>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: rivuzeSpacing.micro },
  title: { ...rivuzeFontsV2.h6, color: rivuzeColorsV2.brandText },
  line: rivuzeFontsV2.small,
});
