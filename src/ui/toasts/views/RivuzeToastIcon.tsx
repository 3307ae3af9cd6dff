/*
 * Draws a toast's icon in white, or an empty view without the margin if there is none.
 */
import { StyleSheet, View } from 'react-native';

import type { Icon } from '#ui/icons';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

const SIZE = rivuzeSpacing.medium;

/**
 * The prop is renamed with a capital, because JSX takes a lowercase name for a built-in element.
 */
export function RivuzeToastIcon({ testID, icon: Drawing }: { testID: string; icon?: Icon }) {
  if (!Drawing) return <View testID={`${testID}-empty-icon`} />;

  return (
    <View testID={`${testID}-icon-view`} style={styles.box}>
      <Drawing width={SIZE} height={SIZE} fill={rivuzeColorsV2.coreWhite} />
    </View>
  );
}

const styles = StyleSheet.create({ box: { marginRight: rivuzeSpacing.small } });
