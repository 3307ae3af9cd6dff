import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

import { RivuzeText } from '#ui/text';
import { rivuzeColors, rivuzeSpacing } from '#ui/tokens';

interface RivuzeListHeaderProps {
  title: string;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
}

/** The gray header above the rows of an older list. */
export function RivuzeListHeader({ title, style, titleStyle }: RivuzeListHeaderProps) {
  return (
    <View style={[styles.bar, style]}>
      <RivuzeText role="heading" aria-level={2} style={[styles.title, titleStyle]}>
        {title}
      </RivuzeText>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    justifyContent: 'center',
    minHeight: rivuzeSpacing.xl,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
    backgroundColor: rivuzeColors.core200,
  },
  title: { fontSize: 16 },
});
