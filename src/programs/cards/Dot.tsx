import { StyleSheet, View } from 'react-native';

import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

/** A dot between two facts. */
export const Dot = () => <View style={styles.dot} />;

const styles = StyleSheet.create({
  dot: {
    width: rivuzeSpacing.tiny,
    height: rivuzeSpacing.tiny,
    marginHorizontal: rivuzeSpacing.small,
    borderRadius: rivuzeSpacing.micro,
    backgroundColor: rivuzeColorsV2.core500,
  },
});
