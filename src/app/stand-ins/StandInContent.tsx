import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

/** The content of a page that isn't built yet. */
export function StandInContent({ text, children }: PropsWithChildren<{ text: string }>) {
  return (
    <View style={styles.column}>
      <RivuzeText style={styles.text}>{text}</RivuzeText>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: rivuzeSpacing.base, padding: rivuzeSpacing.outsideGutter },
  text: { color: rivuzeColorsV2.core800 },
});
