import { StyleSheet } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

/**
 * Says what the person should do, over the darkened picture of the camera. They read it from some
 * steps away, so it is a few words in the largest possible letters.
 */
export function LiveCaption({ text }: { text: string }) {
  return (
    <RivuzeText allowFontScaling={false} style={styles.caption}>
      {text}
    </RivuzeText>
  );
}

const styles = StyleSheet.create({
  caption: {
    ...rivuzeFontsV2.numberLive,
    marginTop: rivuzeSpacing.medium,
    marginBottom: rivuzeSpacing.large,
    color: rivuzeColorsV2.coreWhite,
    textAlign: 'center',
  },
});
