import { Children } from 'react';
import { StyleSheet } from 'react-native';

import { range } from '#platform/utilities';

import { Box, type BoxProps } from './Box';

/** Children one after another, with `space` steps between them. */
export function Stack(props: BoxProps) {
  return <Box {...props} />;
}

export function Columns(props: BoxProps) {
  return <Box horizontal {...props} />;
}

/** A column. Without a `width`, such as "3/4", it shares the remaining space. */
export function Column({ width, style, ...box }: BoxProps & { width?: `${number}/${number}` }) {
  if (!width) return <Box flex="fluid" {...box} style={style} />;

  const [parts = 1, whole = 1] = width.split('/').map(Number);
  return <Box {...box} style={[styles.yielding, { width: `${(100 * parts) / whole}%` }, style]} />;
}

/** A grid. If the last row isn't full, its cells keep their width. */
export function Tiles({ columns, children, ...box }: BoxProps & { columns: number }) {
  const cells = Children.toArray(children);
  const perRow = Math.max(1, Math.floor(columns));

  return (
    <Stack {...box}>
      {range(0, Math.ceil(cells.length / perRow)).map((row) => (
        <Columns key={row} space={box.space}>
          {range(0, perRow).map((column) => (
            <Column key={column}>{cells[row * perRow + column]}</Column>
          ))}
        </Columns>
      ))}
    </Stack>
  );
}

/** Covers its whole parent. */
export function FillView({ style, ...box }: BoxProps) {
  return <Box {...box} style={[StyleSheet.absoluteFill, style]} />;
}

const styles = StyleSheet.create({ yielding: { flexShrink: 1 } });
