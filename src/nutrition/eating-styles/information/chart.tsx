/*
 * Draws the shares of carbohydrates, protein and fats as a pie with a legend. The exported
 * component turns the ratios into a list of named, colored items, and one general chart component
 * hands that same list to both pie and legend, so the two agree in order and color. Values are
 * printed as given, without rounding or scaling to 100. Each level derives its test IDs from the
 * one above.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { MacronutrientRatio } from '#nutrition/client';
import { generateTestId } from '#nutrition/parts';
import { getString } from '#nutrition/strings';
import { ChartPie, RivuzeVictoryChart } from '#ui/charts';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

/**
 * With the ID "menu" from the caller, this gives "ratio-chart-menu", and the legend below it
 * becomes "chart-legend-ratio-chart-menu".
 */
const RATIO_CHART_TEST_ID_PREFIX = 'ratio-chart';
const PIE_TEST_ID_PREFIX = 'pie';
const TITLE_TEST_ID_PREFIX = 'chart-title';
const LEGEND_TEST_ID_PREFIX = 'chart-legend';
const ITEM_COLOR_TEST_ID_PREFIX = 'item-color';
const ITEM_NAME_TEST_ID_PREFIX = 'item-name';
const ITEM_VALUE_TEST_ID_PREFIX = 'item-value';
const ITEM_UNIT_TEST_ID_PREFIX = 'item-unit';

/**
 * Used for the chart and for the view around it. The two must match, or the legend would be placed
 * beside a box of the wrong size.
 */
const PIE_SIZE = 96;
const COLOR_SIZE = 12;

interface RatioChartItem {
  /** The slice's name. */
  key: string;
  /**
   * In percent. The legend puts the sign after it as a separate text, so that number and unit can
   * have different fonts.
   */
  value: number;
  color: string;
}

/**
 * One row of the legend: a color sample, the name, and the figure at the end.
 */
function RatioChartLegendItem({ item, testID }: { item: RatioChartItem; testID: string }) {
  // Derives the IDs of the row's parts from the row's own ID, which already contains the item's
  // name.
  const idOf = (part: string) => generateTestId(testID, part);

  return (
    <View testID={testID} style={styles.item}>
      <View
        testID={idOf(ITEM_COLOR_TEST_ID_PREFIX)}
        style={[styles.color, { backgroundColor: item.color }]}
      />
      <RivuzeText testID={idOf(ITEM_NAME_TEST_ID_PREFIX)} style={styles.name}>
        {item.key}
      </RivuzeText>
      <View style={styles.figure}>
        <RivuzeText testID={idOf(ITEM_VALUE_TEST_ID_PREFIX)} style={styles.value}>
          {item.value}
        </RivuzeText>
        <RivuzeText testID={idOf(ITEM_UNIT_TEST_ID_PREFIX)} style={styles.unit}>
          %
        </RivuzeText>
      </View>
    </View>
  );
}

/**
 * The name serves as React key and as part of the test ID, so the names in one chart must differ.
 */
const RatioChartLegend = ({
  items,
  testID,
}: {
  items: readonly RatioChartItem[];
  testID: string;
}) => (
  <View testID={testID} style={styles.legend}>
    {items.map((item) => (
      <RatioChartLegendItem key={item.key} item={item} testID={generateTestId(testID, item.key)} />
    ))}
  </View>
);

interface RatioChartProps {
  ratioData: readonly RatioChartItem[];
  /**
   * Affects just how pie and legend stand to each other. The title is above both in either case.
   */
  direction: 'row' | 'column';
  title?: string;
  /**
   * Comes after the fixed width of the pie's view, so it can override it.
   */
  chartStyle?: StyleProp<ViewStyle>;
  testID: string;
}

/** A pie chart with its legend. */
function RatioChart({ ratioData, direction, title, chartStyle, testID }: RatioChartProps) {
  // The double negation turns a missing or empty title into false. An empty string would otherwise
  // be left as a bare child of a view, and React Native accepts strings just inside text
  // components.
  return (
    <View testID={testID}>
      {!!title && (
        <RivuzeText testID={generateTestId(testID, TITLE_TEST_ID_PREFIX)} style={styles.title}>
          {title}
        </RivuzeText>
      )}
      <View style={[styles.chart, direction === 'row' && styles.row]}>
        <View style={[styles.pie, chartStyle]}>
          <RivuzeVictoryChart
            testID={generateTestId(testID, PIE_TEST_ID_PREFIX)}
            width={PIE_SIZE}
            height={PIE_SIZE}
            padding={0}
          >
            <ChartPie data={ratioData} />
          </RivuzeVictoryChart>
        </View>
        <RatioChartLegend
          items={ratioData}
          testID={generateTestId(testID, LEGEND_TEST_ID_PREFIX)}
        />
      </View>
    </View>
  );
}

interface MacroNutrientChartProps {
  /** The shares in percent. */
  ratios: MacronutrientRatio;
  /** The chart's title. With one, pie and legend stand below each other. */
  title?: string;
  /**
   * Added after the default margin on all sides. The details sheet uses it to set a different
   * right margin, which leaves the other three sides as they are.
   */
  chartStyleOverride?: StyleProp<ViewStyle>;
  testID: string;
}

/**
 * The order of the items is the order of the legend. Whether a title is given also decides the
 * direction: a column with one, a row without.
 */
export const MacroNutrientChart = (props: MacroNutrientChartProps) => (
  <RatioChart
    ratioData={[
      {
        key: getString('carbohydrates_legend_key'),
        value: props.ratios.carbRatio,
        color: rivuzeColorsV2.space450,
      },
      {
        key: getString('protein_legend_key'),
        value: props.ratios.proteinRatio,
        color: rivuzeColorsV2.tropical300,
      },
      {
        key: getString('fats_legend_key'),
        value: props.ratios.fatRatio,
        color: rivuzeColorsV2.desert300,
      },
    ]}
    direction={props.title ? 'column' : 'row'}
    title={props.title}
    chartStyle={[styles.margin, props.chartStyleOverride]}
    testID={generateTestId(props.testID, RATIO_CHART_TEST_ID_PREFIX)}
  />
);

/**
 * The name grows to fill its row, which pushes the figures to the right edge, where they line up
 * beneath each other. Number and unit are aligned at the baseline because their fonts differ.
 */
const styles = StyleSheet.create({
  title: { ...rivuzeFontsV2.capsSmall, textAlign: 'center', color: rivuzeColorsV2.core800 },
  chart: { alignItems: 'center', justifyContent: 'center' },
  // If both don't fit side by side, the legend goes below.
  row: { flexDirection: 'row', flexWrap: 'wrap' },
  pie: { width: PIE_SIZE },
  margin: { margin: rivuzeSpacing.base },
  legend: { gap: rivuzeSpacing.small },
  item: { flexDirection: 'row', alignItems: 'center', gap: rivuzeSpacing.small },
  color: { width: COLOR_SIZE, height: COLOR_SIZE, borderRadius: rivuzeSpacing.micro },
  name: { ...rivuzeFontsV2.small, flexGrow: 1, color: rivuzeColorsV2.coreDark },
  figure: { flexDirection: 'row', alignItems: 'baseline', gap: 1 },
  value: { ...rivuzeFontsV2.numberTiny, color: rivuzeColorsV2.coreDark },
  unit: { ...rivuzeFontsV2.unitTiny, color: rivuzeColorsV2.core800 },
});
