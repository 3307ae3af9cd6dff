import { StyleSheet, View } from 'react-native';

import { RivuzePinnedMetricCard } from '#home/cards';

/** Keeps the height of a line. */
const EMPTY_LABEL = '\u00A0';

/** A skeleton as high as a tile. */
export function TileSkeleton() {
  return (
    <View aria-hidden style={styles.place}>
      <RivuzePinnedMetricCard footerLabel={EMPTY_LABEL} isLoading />
    </View>
  );
}

const styles = StyleSheet.create({ place: { flexGrow: 1 } });
