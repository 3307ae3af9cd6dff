import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { RivuzeSectionHeaderEmphasized } from '#ui/headers';
import { rivuzeSpacing, selectStyleForMireoLite } from '#ui/tokens';

import { RowList } from '../rows/RowList';

interface SettingSectionProps {
  title?: string;
  /** Whether to add padding, for free content. By default, the children are the rows of a list. */
  usePadding?: boolean;
  /** The section's content. Without any, only the title shows, for rows that follow it. */
  children?: ReactNode;
}

/** A titled section of a settings page. */
export function SettingSection({ title, usePadding, children }: SettingSectionProps) {
  return (
    <View style={!!children && styles.section}>
      {!!title && <RivuzeSectionHeaderEmphasized title={title} containerStyle={styles.header} />}
      {usePadding ? <View style={styles.padded}>{children}</View> : <RowList>{children}</RowList>}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginBottom: rivuzeSpacing.small },
  header: selectStyleForMireoLite({}, { minHeight: rivuzeSpacing.xxl }),
  padded: { padding: rivuzeSpacing.medium, paddingBottom: rivuzeSpacing.large },
});
