import { StyleSheet } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

export const SheetTitle = ({ children }: { children?: string }) => (
  <RivuzeText role="heading" aria-level={1} autoAccessibilityFocus style={styles.title}>
    {children}
  </RivuzeText>
);

const styles = StyleSheet.create({
  title: {
    ...rivuzeFontsV2.h3,
    marginHorizontal: rivuzeSpacing.medium,
    color: rivuzeColorsV2.brandText,
    textAlign: 'center',
  },
});
