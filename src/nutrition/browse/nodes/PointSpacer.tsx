import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { rivuzeColorsV2 } from '#ui/tokens';

/** A thin line between the blocks of a page. */
export const PointSpacer = ({ styleOverride }: { styleOverride?: StyleProp<ViewStyle> }) => (
  <View style={styleOverride}>
    <View style={styles.line} />
  </View>
);

const styles = StyleSheet.create({ line: { height: 1, backgroundColor: rivuzeColorsV2.core400 } });
