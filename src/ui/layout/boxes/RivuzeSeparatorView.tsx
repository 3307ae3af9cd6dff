import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { rivuzeColors, rivuzeSpacing } from '#ui/tokens';

export function RivuzeSeparatorView({ style }: { style?: StyleProp<ViewStyle> }) {
  return <View style={[styles.line, style]} />;
}

const styles = StyleSheet.create({
  line: { height: 1, marginHorizontal: rivuzeSpacing.base, backgroundColor: rivuzeColors.core300 },
});
