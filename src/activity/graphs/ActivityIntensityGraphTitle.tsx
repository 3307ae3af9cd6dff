import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface TitleProps {
  title?: string;
  style?: StyleProp<TextStyle>;
  testID?: string;
}

export function ActivityIntensityGraphTitle({ title, style, testID }: TitleProps) {
  if (!title) return null;

  return (
    <RivuzeText role="heading" aria-level={3} testID={testID} style={[styles.title, style]}>
      {title}
    </RivuzeText>
  );
}

const styles = StyleSheet.create({
  title: {
    ...rivuzeFontsV2.capsBase,
    alignSelf: 'stretch',
    marginHorizontal: rivuzeSpacing.small,
    marginBottom: rivuzeSpacing.base,
    color: rivuzeColorsV2.brandText,
  },
});
