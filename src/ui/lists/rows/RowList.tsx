import { createContext, type PropsWithChildren, use } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { RivuzeSeparatorView } from '#ui/layout';
import { rivuzeSpacing } from '#ui/tokens';

const RowListContext = createContext(false);

/**
 * Draws a line between each two of its rows. What isn't a row stands outside.
 *
 * A row may turn out to draw nothing, and only the phone knows which is the last. So each draws a
 * line at its end, and the list cuts off the last one.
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
  /** For a row outside a list. */
  isSeparatorEnabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** What a row ends with. */
export function RowLine({ isSeparatorEnabled, style }: RowLineProps) {
  const isInList = use(RowListContext);
  return (isInList || isSeparatorEnabled) && <RivuzeSeparatorView style={[styles.line, style]} />;
}

const styles = StyleSheet.create({
  list: { overflow: 'hidden' },
  // The height of a line.
  rows: { marginBottom: -1 },
  line: { marginHorizontal: rivuzeSpacing.outsideGutter },
});
