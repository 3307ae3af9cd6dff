import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface RecipeSectionHeaderProps {
  title?: string;
  styleOverride?: StyleProp<ViewStyle>;
}

export const RecipeSectionHeader = ({ title, styleOverride }: RecipeSectionHeaderProps) =>
  !!title && (
    <View testID="recipe-section-header" style={[styles.header, styleOverride]}>
      <RivuzeText role="heading" aria-level={3} style={styles.title}>
        {title}
      </RivuzeText>
    </View>
  );

const styles = StyleSheet.create({
  header: {
    paddingBottom: rivuzeSpacing.small,
    borderBottomWidth: 2,
    borderBottomColor: rivuzeColorsV2.core400,
  },
  title: { ...rivuzeFontsV2.h4, color: rivuzeColorsV2.brandText },
});
