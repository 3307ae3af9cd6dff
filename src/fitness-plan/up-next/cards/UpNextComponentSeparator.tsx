import { StyleSheet, View } from 'react-native';

import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

/** Between two rows of "up next": a line, or the gap alone. */
export const UpNextComponentSeparator = ({ marginOnly }: { marginOnly?: boolean }) => (
  <View style={styles.gap}>{!marginOnly && <View style={styles.line} />}</View>
);

const styles = StyleSheet.create({
  gap: { paddingVertical: rivuzeSpacing.base },
  line: { height: 1, backgroundColor: rivuzeColorsV2.core400 },
});
