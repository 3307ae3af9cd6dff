/*
 * Lays out its children in a row by wrapping each in a cell of equal flex.
 */
import { Children, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { rivuzeSpacing } from '#ui/tokens';

/** Gives each child the same width. */
export function SideBySide({ children }: PropsWithChildren) {
  // An array's items get a cell each, but a fragment counts as one child and gets a single cell.
  return (
    <View style={styles.row}>
      {Children.map(children, (child) => (
        <View style={styles.cell}>{child}</View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.small },
  cell: { flex: 1 },
});
