import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

/** One of the figures in the results, which are side by side. */
export const Figure = ({ caption, children }: { caption: string; children: ReactNode }) => (
  <View style={styles.figure}>
    {children}
    <RivuzeText style={styles.caption}>{caption}</RivuzeText>
  </View>
);

const styles = StyleSheet.create({
  figure: { flex: 1, alignItems: 'center', gap: rivuzeSpacing.tiny },
  caption: {
    ...rivuzeFontsV2.capsTiny,
    color: rivuzeColorsV2.core700,
    textAlign: 'center',
  },
});
