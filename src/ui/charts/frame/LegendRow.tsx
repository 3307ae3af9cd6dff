/*
 * Draws a chart's legend as a wrapping row of colored marks with names. The chart frame passes in
 * the entries that its layers have registered.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { RivuzeText } from '#ui/text';
import {
  fontsV2,
  rivuzeColorsV2,
  rivuzeFontsV2,
  rivuzeSpacing,
  selectForMireoLite,
} from '#ui/tokens';

export interface LegendEntry {
  name: string;
  color: string;
  /**
   * Fades only the mark, so the name stays readable.
   */
  opacity?: number | undefined;
}

interface LegendRowProps {
  entries: readonly LegendEntry[];
  style?: StyleProp<ViewStyle>;
}

const MARK = 10;

export function LegendRow({ entries, style }: LegendRowProps) {
  // The frame's list is empty until layers register, and without entries no view with the caller's
  // margins is left behind.
  if (entries.length === 0) return null;

  // Keys are indexes, because two entries may share a name and a color.
  return (
    <View style={[styles.row, style]}>
      {entries.map(({ name, color, opacity }, index) => (
        <View key={index} style={styles.entry}>
          <View style={[styles.mark, { backgroundColor: color, opacity }]} />
          <RivuzeText style={styles.name}>{name}</RivuzeText>
        </View>
      ))}
    </View>
  );
}

/**
 * A long name shrinks and wraps inside its entry, which is never wider than the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: rivuzeSpacing.medium },
  entry: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.small, maxWidth: '100%' },
  mark: { width: MARK, height: MARK, borderRadius: rivuzeSpacing.micro },
  name: {
    ...rivuzeFontsV2.tiny,
    flexShrink: 1,
    fontFamily: fontsV2.orlen.bold,
    letterSpacing: selectForMireoLite(0, 1.2),
    color: rivuzeColorsV2.textHeaderPrimary,
  },
});
