import { StyleSheet } from 'react-native';

import { RivuzeText } from '#ui/text';
import { fontsV2, rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

export function SheetTitle({ children }: { children: string }) {
  return (
    <RivuzeText role="heading" aria-level={2} style={styles.title}>
      {children}
    </RivuzeText>
  );
}

const styles = StyleSheet.create({
  title: {
    ...rivuzeFontsV2.large,
    fontFamily: fontsV2.orlen.bold,
    marginBottom: rivuzeSpacing.base,
    color: rivuzeColorsV2.brandText,
  },
});
