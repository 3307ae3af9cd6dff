import { StyleSheet, View } from 'react-native';

import { generateTestId } from '#nutrition/parts';
import { getString } from '#nutrition/strings';
import { formatFigureShort, RivuzeNumberLockup, type RivuzeNumberLockupProps } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface BarGraphRowProps {
  title: string;
  barColor: string;
  rightLabel: RivuzeNumberLockupProps;
  /** The length of the bar, from 0 to 1, which fills the row. */
  barFraction: number;
}

function BarGraphRow({ title, barColor, rightLabel, barFraction }: BarGraphRowProps) {
  // Even an empty row shows a small piece of the bar.
  const percentage = Math.min(Math.max(barFraction, 0), 1) * 100 || 1;

  return (
    <View style={styles.row}>
      <RivuzeText style={styles.title}>{title}</RivuzeText>
      <View style={styles.graph}>
        <View
          testID={generateTestId(title, 'bar')}
          style={[styles.bar, { width: `${percentage}%`, backgroundColor: barColor }]}
        />
        <View style={styles.label}>
          <RivuzeNumberLockup {...rightLabel} linesOfText={1} testID="num-servings" />
        </View>
      </View>
    </View>
  );
}

export interface Servings {
  title: string;
  amount: number;
  /** The color of the bar. */
  color: string;
}

function describeAmount(amount: number): RivuzeNumberLockupProps {
  const value = formatFigureShort(amount, 1);
  const unit = getString(value === '1' ? 'serving' : 'servings');
  return { size: 'small', valueUnitPairs: [{ value, unit }] };
}

/** Bars for servings of fruit and vegetables, relative to the longest. */
export function FruitsAndVeggies({ servings }: { servings: readonly Servings[] }) {
  const most = Math.max(0, ...servings.map(({ amount }) => amount));

  return servings.map(({ title, amount, color }) => (
    <BarGraphRow
      key={title}
      title={title}
      barColor={color}
      rightLabel={describeAmount(amount)}
      barFraction={most === 0 ? 0 : amount / most}
    />
  ));
}

const LABEL_WIDTH = 70;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: rivuzeSpacing.medium },
  title: { ...rivuzeFontsV2.capsTiny, width: 90, color: rivuzeColorsV2.core800 },
  // The label follows its bar. For the longest bar, it's in the margin.
  graph: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    marginRight: LABEL_WIDTH + rivuzeSpacing.small,
  },
  bar: { flexShrink: 0, height: 15, borderRadius: 2 },
  label: { flexShrink: 0, width: LABEL_WIDTH, marginLeft: rivuzeSpacing.small },
});
