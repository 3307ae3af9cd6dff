/*
 * Lays out debug buttons in a row where each cell takes an equal share of the width. The texts
 * serve as keys, so they must differ within a row.
 */
import { StyleSheet, View } from 'react-native';

import { rivuzeSpacing } from '#ui/tokens';

import { ConnectivityDebugButton } from './ConnectivityDebugButton';

/**
 * What `onTap` returns is ignored, so it may be an async function that handles its own failures.
 */
type Button = readonly [text: string, onTap: () => unknown];

/** Buttons of the same width, side by side. */
export function ButtonRow({ buttons }: { buttons: readonly Button[] }) {
  return (
    <View style={styles.row}>
      {buttons.map(([text, onTap]) => (
        <View key={text} style={styles.cell}>
          <ConnectivityDebugButton text={text} onTap={onTap} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: rivuzeSpacing.small },
  cell: { flex: 1 },
});
