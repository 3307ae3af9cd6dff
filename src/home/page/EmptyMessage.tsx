import { StyleSheet, View } from 'react-native';

import type { Picture } from '#ui/icons';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface EmptyMessageProps {
  picture: Picture;
  title: string;
  text: string;
  testID?: string;
}

/** What the feed or the hub says in the place of its cards. */
export function EmptyMessage({ picture: Illustration, title, text, testID }: EmptyMessageProps) {
  return (
    <View testID={testID} style={styles.message}>
      <Illustration />
      <RivuzeText role="heading" aria-level={2} style={styles.title}>
        {title}
      </RivuzeText>
      <RivuzeText style={styles.text}>{text}</RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  message: {
    alignItems: 'center',
    gap: rivuzeSpacing.small,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingVertical: rivuzeSpacing.huge,
  },
  title: { ...rivuzeFontsV2.h3, color: rivuzeColorsV2.brandText, textAlign: 'center' },
  text: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core800, textAlign: 'center' },
});
