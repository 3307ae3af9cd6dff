import { createContext, type PropsWithChildren, use } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { RivuzeSeparatorView } from '#ui/layout';
import { rivuzeSpacing } from '#ui/tokens';

const RowListContext = createContext(false);

/**
 * A list that draws a line between its rows. Put other elements outside of it.
 *
 * Some rows may draw nothing, and only the phone knows which is the last. So each draws a line at
 * its end, and the list cuts off the last one.
 */
export function RowList({ children }: PropsWithChildren) {
  return (
    <RowListContext value>
      <View style={styles.list}>
        <View style={styles.rows}>{children}</View>
      </View>
    </RowListContext>
  );
}

interface RowLineProps {
  /** Whether to draw a line, for a row outside a list. */
  isSeparatorEnabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The line at the end of a row. */
export function RowLine({ isSeparatorEnabled, style }: RowLineProps) {
  const isInList = use(RowListContext);
  return (isInList || isSeparatorEnabled) && <RivuzeSeparatorView style={[styles.line, style]} />;
}

const styles = StyleSheet.create({
  list: { overflow: 'hidden' },
  // This cuts off the last line.
  rows: { marginBottom: -1 },
  line: { marginHorizontal: rivuzeSpacing.outsideGutter },
});
