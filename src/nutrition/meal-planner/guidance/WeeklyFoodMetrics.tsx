import { StyleSheet, View } from 'react-native';

import { generateTestId, VerticalSpacer } from '#nutrition/parts';
import { getString } from '#nutrition/strings';
import { RivuzeSectionHeaderEmphasized } from '#ui/headers';
import { formatFigureShort, RivuzeNumberLockup } from '#ui/numbers';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

interface Servings {
  title: string;
  amount: number;
  /** Of the bar. */
  color: string;
}

interface BarGraphRowProps extends Servings {
  /** What fills the row. */
  mostServings: number;
}

function BarGraphRow({ title, amount, color, mostServings }: BarGraphRowProps) {
  const value = formatFigureShort(amount, 1);
  const unit = getString(value === '1' ? 'serving' : 'servings');
  const fraction = mostServings > 0 ? Math.min(Math.max(amount / mostServings, 0), 1) : 0;

  return (
    <View style={styles.row}>
      <RivuzeText style={styles.name}>{title}</RivuzeText>
      <View style={styles.graph}>
        <View
          testID={generateTestId(title, 'bar')}
          // An empty row still shows a sliver.
          style={[styles.bar, { width: `${fraction * 100 || 1}%`, backgroundColor: color }]}
        />
        <View style={styles.figure}>
          <RivuzeNumberLockup
            size="small"
            valueUnitPairs={[{ value, unit }]}
            linesOfText={1}
            testID="num-servings"
          />
        </View>
      </View>
    </View>
  );
}

interface WeeklyFoodMetricsProps {
  title: string;
  description: string;
  footnote: string;
  weeklyMetrics: readonly Servings[];
}

/** The week's servings as bars. */
export function WeeklyFoodMetrics(props: WeeklyFoodMetricsProps) {
  const { title, description, footnote, weeklyMetrics } = props;
  const mostServings = Math.max(0, ...weeklyMetrics.map(({ amount }) => amount));

  return (
    <View>
      <RivuzeSectionHeaderEmphasized title={title} />
      <View style={styles.content}>
        <VerticalSpacer height={rivuzeSpacing.medium} />
        <RivuzeText testID="description" style={styles.description}>
          {description}
        </RivuzeText>
        <VerticalSpacer height={rivuzeSpacing.medium} />
        {weeklyMetrics.map((servings) => (
          <BarGraphRow key={servings.title} {...servings} mostServings={mostServings} />
        ))}
        <VerticalSpacer height={rivuzeSpacing.base} />
        <RivuzeText style={styles.footnote}>{footnote}</RivuzeText>
        <VerticalSpacer height={rivuzeSpacing.large} />
      </View>
    </View>
  );
}

const FIGURE_WIDTH = 70;

const styles = StyleSheet.create({
  content: { paddingLeft: rivuzeSpacing.medium },
  description: { ...rivuzeFontsV2.small, color: rivuzeColorsV2.coreDark },
  footnote: { ...rivuzeFontsV2.tiny, color: rivuzeColorsV2.core800 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: rivuzeSpacing.medium },
  name: { ...rivuzeFontsV2.capsTiny, width: 90, color: rivuzeColorsV2.core800 },
  // The figure follows its bar, and behind the longest one it stands in the margin.
  graph: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    marginRight: FIGURE_WIDTH + rivuzeSpacing.small,
  },
  bar: { flexShrink: 0, height: 15, borderRadius: 2 },
  figure: { flexShrink: 0, width: FIGURE_WIDTH, marginLeft: rivuzeSpacing.small },
});
