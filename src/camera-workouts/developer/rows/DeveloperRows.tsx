import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { RowList } from '#ui/lists';
import { rivuzeSpacing } from '#ui/tokens';

/** Rows bring their own gutters, as do the pages and sheets that they stand in. */
export const DeveloperRows = ({ children }: PropsWithChildren) => (
  <View style={styles.rows}>
    <RowList>{children}</RowList>
  </View>
);

const styles = StyleSheet.create({ rows: { marginHorizontal: -rivuzeSpacing.outsideGutter } });
