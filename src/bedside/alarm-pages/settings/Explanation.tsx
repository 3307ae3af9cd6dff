import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

/** A paragraph with the page's margins. */
export function Explanation({ children }: PropsWithChildren) {
  return <RivuzeText style={styles.text}>{children}</RivuzeText>;
}

const styles = StyleSheet.create({
  text: {
    ...rivuzeFontsV2.base,
    marginTop: rivuzeSpacing.base,
    marginBottom: rivuzeSpacing.small,
    marginHorizontal: rivuzeSpacing.outsideGutter,
    color: rivuzeColorsV2.secondaryText,
  },
});
