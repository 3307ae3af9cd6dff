import { Children, isValidElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useSafeWindowDimensions } from '#ui/base';
import { rivuzeSpacing } from '#ui/tokens';

export type ColumnConfig = '2-4-Col' | '4-2-Col' | '5-1-Col' | '1-5-Col' | 'Full';

const COLUMNS = 6;
const GUTTER = rivuzeSpacing.base;

/** How many columns the first child spans. All later ones span the rest. */
const FIRST_SPANS = new Map<ColumnConfig | undefined, number>([
  ['2-4-Col', 2],
  ['4-2-Col', 4],
  ['5-1-Col', 5],
  ['1-5-Col', 1],
]);

interface RivuzeColumnLayoutProps {
  /**
   * How the children share the row. With "Full" or by default, they are equally wide. "Full" has no
   * padding.
   */
  columnConfig?: ColumnConfig;
  /** The row's width. By default, it's the window's. */
  width?: number;
  /**
   * The margin that is subtracted from the columns' width. To change the padding, use
   * `rowStyleOverride`.
   */
  outerGutterWidth?: number;
  alignToBaseline?: boolean;
  rowStyleOverride?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Places its children side by side on the grid of six columns. */
export function RivuzeColumnLayout({
  columnConfig,
  width,
  outerGutterWidth = rivuzeSpacing.medium,
  alignToBaseline,
  rowStyleOverride,
  children,
}: RivuzeColumnLayoutProps) {
  const safeWindow = useSafeWindowDimensions();
  const rowWidth = width || safeWindow.width;
  const columnWidth = (rowWidth - 2 * outerGutterWidth - (COLUMNS - 1) * GUTTER) / COLUMNS;
  const firstSpan = FIRST_SPANS.get(columnConfig);

  function cellStyle(index: number) {
    if (firstSpan === undefined) return styles.equalShare;
    const span = index === 0 ? firstSpan : COLUMNS - firstSpan;
    return { width: span * columnWidth + (span - 1) * GUTTER };
  }

  return (
    <View
      style={[
        styles.row,
        columnConfig !== 'Full' && styles.padded,
        alignToBaseline && styles.atBottom,
        rowStyleOverride,
      ]}
    >
      {Children.toArray(children).map((child, index) => (
        <View key={isValidElement(child) ? child.key : index} style={cellStyle(index)}>
          {child}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', columnGap: GUTTER },
  padded: { paddingHorizontal: rivuzeSpacing.medium },
  atBottom: { alignItems: 'flex-end' },
  equalShare: { flex: 1 },
});
