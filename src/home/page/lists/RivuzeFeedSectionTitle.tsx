import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface RivuzeFeedSectionTitleProps {
  title: string;
  subtitle?: string;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

export function RivuzeFeedSectionTitle(props: RivuzeFeedSectionTitleProps) {
  const { title, subtitle, containerStyle, testID } = props;

  return (
    <View testID={testID} style={[styles.container, containerStyle]}>
      <RivuzeText role="heading" aria-level={2} style={styles.title}>
        {title}
      </RivuzeText>
      {!!subtitle && <RivuzeText style={styles.subtitle}>{subtitle}</RivuzeText>}
    </View>
  );
}

const styles = StyleSheet.create({
  container: {
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    paddingTop: rivuzeSpacing.medium,
    paddingBottom: rivuzeSpacing.small,
  },
  title: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText },
  subtitle: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.core800 },
});
