import { StyleSheet } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

/** What the person is to do, over the darkened picture of the camera. */
export function LiveCaption({ text }: { text: string }) {
  return <RivuzeText style={styles.caption}>{text}</RivuzeText>;
}

const styles = StyleSheet.create({
  caption: {
    ...rivuzeFontsV2.textLive,
    marginTop: rivuzeSpacing.medium,
    marginBottom: rivuzeSpacing.large,
    color: rivuzeColorsV2.coreWhite,
    textAlign: 'center',
  },
});
