import { DateTime } from 'luxon';
import { StyleSheet, View } from 'react-native';

import { ONE_MINUTE_MS, range } from '#platform/utilities';
import {
  getString as getProgramsString,
  type OutcomeStateName,
  type UserExperimentInstance,
} from '#programs/base';
import { KILOMETERS_PER_MILE, UNIT_SYSTEM, type MetricData } from '#programs/data';
import { getNumberLockupFormatByUnit } from '#programs/page-parts';
import {
  ChartLegend,
  ChartLine,
  ChartPoints,
  ChartTitle,
  chooseRoundInterval,
  createVerticalAxisWithInfo,
  getSpacedVerticalTickValuesForDataRange,
  HorizontalAxis,
  renderLegendForTargetLine,
  renderTargetLine,
  RivuzeChartFrame,
} from '#ui/charts';
import { RivuzeFixedSkeletonLoading } from '#ui/loading';
import { rivuzeColorsV2, rivuzeSpacing, subjectColors } from '#ui/tokens';

import { getString } from './strings';

const HEIGHT = 240;
/** Room above for the legend, and below for the dates. */
const PADDING = { top: 48, bottom: 40 };
const INSET = rivuzeSpacing.base;
const POINT_RADIUS = 5;
/** With more dates, the texts would get too small on a narrow phone. */
const MOST_DATES = 4;

/**
 * What a unit's values are multiplied by for the axis, which needs durations in milliseconds. A pace
 * is that for a mile, as on the metric's card.
 */
const AXIS_SCALES = new Map([
  ['min', ONE_MINUTE_MS],
  ['min/km', KILOMETERS_PER_MILE],
]);

const DONE = subjectColors.programs;
const NOT_DONE = rivuzeColorsV2.core500;

interface SummaryCardGraphProps {
  program: Pick<UserExperimentInstance, 'startTime' | 'userTimeZone'>;
  experimentDuration: number;
  primaryMetricName: string;
  /** The metric's values. Without any, there is no graph. */
  primaryMetricData?: MetricData;
  /** The state of each day. */
  adherence?: readonly OutcomeStateName[];
  loading?: boolean;
}

const speak = (value: number | undefined, unit: string) =>
  getNumberLockupFormatByUnit(value, unit, UNIT_SYSTEM)
    .valueUnitPairs.map((pair) => `${pair.value} ${pair.unit ?? ''}`.trim())
    .join(' ');

/** Shows the program's main metric on each of its days. */
export function SummaryCardGraph(props: SummaryCardGraphProps) {
  const { program, experimentDuration, primaryMetricName: metric, adherence = [] } = props;
  const data = props.primaryMetricData;
  if (props.loading) {
    return (
      <View style={styles.graph}>
        <RivuzeFixedSkeletonLoading loading width="100%" height={HEIGHT} />
      </View>
    );
  }
  if (!data || data.trialValues.length === 0) return null;

  const isDuration = data.unit === 'min';
  const scale = AXIS_SCALES.get(data.unit) ?? 1;
  const valueOn = new Map(data.trialValues.map(({ day, value }) => [day, value * scale]));
  const points = range(0, experimentDuration).map((day) => ({
    x: day + 1,
    y: valueOn.get(day) ?? null,
    color: adherence[day] === 'ADHERED' ? DONE : NOT_DONE,
  }));
  const before =
    data.baselineAggregateValue === undefined ? undefined : data.baselineAggregateValue * scale;

  const values = [...valueOn.values(), ...(before === undefined ? [] : [before])];
  const interval = chooseRoundInterval(
    Math.max(...values) - Math.min(...values),
    isDuration ? ONE_MINUTE_MS : 1,
    isDuration,
  );
  const axis = createVerticalAxisWithInfo(
    getSpacedVerticalTickValuesForDataRange(values, interval, false),
    isDuration ? 'time_milliseconds' : 'raw',
  );
  const target = {
    value: before,
    format: () => '',
    gridStyle: 'dashed-line',
    legendName: before === undefined ? undefined : getProgramsString('ridez_results_previous_avg'),
  } as const;

  const step = Math.ceil(experimentDuration / MOST_DATES);
  const dated = points.map(({ x }) => x).filter((x) => (x - 1) % step === 0);
  const start = DateTime.fromMillis(program.startTime, { zone: program.userTimeZone });
  return (
    <View style={styles.graph}>
      <ChartTitle title={getString('graph_title', { metric })} />
      <RivuzeChartFrame
        testID="summary-card-graph"
        height={HEIGHT}
        padding={{ ...PADDING, left: axis.recommendedLeftWidth, right: rivuzeSpacing.medium }}
        domain={{ x: [1, experimentDuration] }}
        domainPadding={INSET}
        accessibilityLabel={getString('graph_summary', {
          metric,
          before: speak(data.baselineAggregateValue, data.unit),
          during: speak(data.trialAggregateValue, data.unit),
        })}
        ignoresTouches
      >
        <ChartLegend
          entries={[
            { name: getProgramsString('ridez_results_adhered_avg'), color: DONE },
            { name: getProgramsString('ridez_results_not_adhered_avg'), color: NOT_DONE },
          ]}
        />
        {renderLegendForTargetLine(target)}
        <HorizontalAxis
          tickValues={dated}
          labels={dated.map((x) => start.plus({ days: x - 1 }).toFormat('LLL d'))}
        />
        {axis.axisComponent}
        {renderTargetLine(target)}
        <ChartLine data={points} color={rivuzeColorsV2.core400} />
        <ChartPoints data={points} color={({ color }) => color} radius={POINT_RADIUS} />
      </RivuzeChartFrame>
    </View>
  );
}

const styles = StyleSheet.create({ graph: { paddingVertical: rivuzeSpacing.medium } });
