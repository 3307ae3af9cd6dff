/*
 * Draws the records of one metric as a chart of fixed height, or a short text if there are none.
 * The caller chooses the domain, ticks, marks and ranges, and nothing here checks that they fit
 * the records. The metric selects one format, which writes the tick labels, the mark labels and
 * the accessibility label, so they agree. The estimated label widths then decide how much room is
 * left for the plot.
 */
import { StyleSheet, View } from 'react-native';

import {
  APPROXIMATE_WIDTH_PER_CHARACTER_AXIS_LABEL,
  ChartLegend,
  RivuzeChartFrame,
} from '#ui/charts';
import { formatFigureShort } from '#ui/numbers';
import { formatWeight } from '#ui/strings';
import { RivuzeText } from '#ui/text';
import { rivuzeColorsV2, rivuzeFontsV2, rivuzeSpacing } from '#ui/tokens';

import { vbcLocalization } from '../strings';
import {
  renderHighlightedRanges,
  renderHorizontalAxis,
  renderLine,
  renderVerticalAxis,
  type HighlightedRange,
} from './layers';
import { MetricType } from './MetricType';
import type { ChartRecord } from './records';

const HEIGHT = 220;
/** Room above for the legend, and below for the dates. */
const PADDING = { top: 36, bottom: 32 };
const LABEL_DISTANCE = rivuzeSpacing.small;
/**
 * The space between the edges of the plot and its first and last record, above which a date is
 * centered.
 */
const INSET = 28;

const percent = (value: number) =>
  vbcLocalization('vbc_chart_percentage', { value: formatFigureShort(value, 1) });

/**
 * The names are functions, so their text is looked up when a chart asks for it, not when the
 * module loads. The Record type makes a metric without an entry a type error.
 */
const FORMATS: Record<MetricType, { name: () => string; format: (value: number) => string }> = {
  [MetricType.BodyFat]: { name: () => vbcLocalization('vbc_body_fat_title'), format: percent },
  [MetricType.Weight]: {
    name: () => vbcLocalization('vbc_metric_weight'),
    // Records already hold pounds, so 70 kg arrives here as 154. Kilograms would be labeled as
    // pounds.
    format: (pounds) => formatWeight(pounds, 'imperial'),
  },
  [MetricType.WaistAndHip]: {
    name: () => vbcLocalization('vbc_metric_page_whr_title'),
    format: (ratio) => formatFigureShort(ratio, 2),
  },
  [MetricType.BMI]: {
    name: () => vbcLocalization('vbc_metric_page_bmi_title'),
    format: (index) => formatFigureShort(index, 1),
  },
  [MetricType.FFMI]: {
    name: () => vbcLocalization('vbc_metric_page_ffmi_title'),
    format: (index) => formatFigureShort(index, 1),
  },
  [MetricType.MMP]: { name: () => vbcLocalization('vbc_metric_page_mmp_title'), format: percent },
};

export const nameOf = (metric: MetricType): string => FORMATS[metric].name();

function describe(metric: MetricType, records: readonly ChartRecord[]): string {
  const { name, format } = FORMATS[metric];
  // A single record fills both places, so its value is in the last one, which the shorter sentence
  // uses.
  const [first = '', last = ''] = [records[0], records.at(-1)].map(
    (record) => record && format(record.value),
  );
  return records.length > 1
    ? vbcLocalization('vbc_chart_accessibility_label', { metric: name(), first, last })
    : vbcLocalization('vbc_chart_accessibility_single', { metric: name(), value: last });
}

/** Estimates the width of the labels beside the plot. */
function widthOf(labels: readonly string[]): number {
  const longest = Math.max(0, ...labels.map(({ length }) => length));
  // Without labels, as when a chart has no marks, only the gutter remains, with no distance added.
  if (longest === 0) return rivuzeSpacing.outsideGutter;
  const width = longest * APPROXIMATE_WIDTH_PER_CHARACTER_AXIS_LABEL;
  return rivuzeSpacing.outsideGutter + width + LABEL_DISTANCE;
}

interface ScanChartProps {
  metric: MetricType;
  /** The records, the oldest first. */
  records: readonly ChartRecord[];
  width: number;
  /** The range of the value axis. */
  domain: readonly [min: number, max: number];
  ticks: readonly number[];
  /** Dashed lines with a label of their own. */
  marks?: readonly number[];
  ranges: readonly HighlightedRange[];
  /** A text that explains the ranges. */
  legend?: string | undefined;
}

export function ScanChart(props: ScanChartProps) {
  const { metric, records, width, domain, ticks, marks = [], ranges, legend } = props;
  const { format } = FORMATS[metric];
  // Only the first range lends its color to the legend. Callers may pass a legend without any
  // range, and then none is drawn.
  const [range] = ranges;
  if (records.length === 0) {
    return (
      <View style={[styles.empty, { width }]}>
        <RivuzeText style={styles.emptyText}>{vbcLocalization('vbc_chart_empty')}</RivuzeText>
      </View>
    );
  }

  // A single record is in the middle of the bands.
  const ends = records.length > 1 ? ([1, records.length] as const) : ([0, 2] as const);

  // The children are in drawing order: the bands come first, as they would otherwise cover the
  // grid and the line. The marks take a negative distance, which puts their labels on the right,
  // where the padding was measured for them. The frame and the bands share INSET, so that the
  // bands reach past the outer records to the edges of the plot.
  return (
    <RivuzeChartFrame
      width={width}
      height={HEIGHT}
      padding={{ ...PADDING, left: widthOf(ticks.map(format)), right: widthOf(marks.map(format)) }}
      domainPadding={INSET}
      domain={{ x: ends, y: domain }}
      accessibilityLabel={describe(metric, records)}
    >
      {renderHighlightedRanges(ends[0], ends[1], INSET, INSET, ranges)}
      {legend && range && <ChartLegend entries={[{ name: legend, color: range.color }]} />}
      {renderVerticalAxis(ticks, rivuzeColorsV2.core400, format, LABEL_DISTANCE)}
      {renderVerticalAxis(marks, undefined, format, -LABEL_DISTANCE, true)}
      {renderHorizontalAxis(records)}
      {renderLine(records)}
    </RivuzeChartFrame>
  );
}

const styles = StyleSheet.create({
  empty: { height: HEIGHT, alignItems: 'center', justifyContent: 'center' },
  emptyText: { ...rivuzeFontsV2.base, color: rivuzeColorsV2.core700 },
});
