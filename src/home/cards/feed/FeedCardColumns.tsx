import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ColumnConfig } from '#ui/layout';
import { rivuzeSpacing } from '#ui/tokens';

interface FeedCardColumnsProps {
  columnConfig: ColumnConfig;
  left: ReactNode;
  right: ReactNode;
  snapRight?: boolean;
}

/**
 * Two columns on the grid of six. Unlike the kit's, the narrow one grows with its content: rings
 * and pictures have a size of their own, which is more than a third of a small phone.
 */
export function FeedCardColumns({ columnConfig, left, right, snapRight }: FeedCardColumnsProps) {
  const [leftShare, rightShare] = SHARES[columnConfig];

  return (
    <View style={[styles.row, snapRight && styles.snapped]}>
      <View style={leftShare}>{left}</View>
      <View style={[rightShare, rightShare !== styles.rest && styles.atEnd]}>{right}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: rivuzeSpacing.base,
    paddingHorizontal: rivuzeSpacing.outsideGutter,
  },
  snapped: { paddingRight: 0 },
  rest: { flex: 1 },
  third: { minWidth: '28%', maxWidth: '50%' },
  sixth: { minWidth: '12%', maxWidth: '34%' },
  atEnd: { alignItems: 'flex-end' },
});

const SHARES = {
  Full: [styles.rest, styles.rest],
  '4-2-Col': [styles.rest, styles.third],
  '5-1-Col': [styles.rest, styles.sixth],
  '2-4-Col': [styles.third, styles.rest],
  '1-5-Col': [styles.sixth, styles.rest],
} satisfies Record<ColumnConfig, unknown>;
