import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { RowList } from '#ui/lists';
import { rivuzeSpacing } from '#ui/tokens';

/** The rows have their own margins, like the pages and sheets around them. */
export const DeveloperRows = ({ children }: PropsWithChildren) => (
  <View style={styles.rows}>
    <RowList>{children}</RowList>
  </View>
);

const styles = StyleSheet.create({ rows: { marginHorizontal: -rivuzeSpacing.outsideGutter } });
