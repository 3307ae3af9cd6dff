import { StyleSheet, type StyleProp, View, type ViewStyle } from 'react-native';

import type { Gender } from '#platform/health-data';
import { createLinearScale } from '#platform/utilities';
import { RivuzeScrollTabs } from '#ui/buttons';
import { getSpacedVerticalTickValuesForDataRange } from '#ui/charts';
import { rivuzeColorsV2, rivuzeSpacing } from '#ui/tokens';

import type { VbcScans } from '../history';
import { vbcLocalization } from '../strings';
import { MetricType } from './MetricType';
import {
  convertScansToDataRecords,
  convertVbcScansToVbcScanArray,
  type ChartRecord,
  type RecordCountOption,
} from './records';
import { nameOf, ScanChart } from './ScanChart';
import { fetchStats, getAllPixels, type PopulationStatistics } from './statistics';

interface MetricChartProps {
  scans: VbcScans;
  gender: `${Gender}`;
  ageInYears: number;
  metricType: MetricType;
  recordCount: RecordCountOption;
  chartWidth: number;
}

/** At least half of what the value axis covers, so that noise doesn't look like a change. */
const SMALLEST_STEPS: Record<MetricType, number> = {
  [MetricType.BodyFat]: 2,
  [MetricType.Weight]: 5,
  [MetricType.WaistAndHip]: 0.05,
  [MetricType.BMI]: 1,
  [MetricType.FFMI]: 1,
  [MetricType.MMP]: 2,
};

const latestRecords = (scans: VbcScans, metric: MetricType, { count }: RecordCountOption) =>
  convertScansToDataRecords(scans, metric).slice(-count);

const recommendedRange = ({ cutoffMin: min, cutoffMax: max }: PopulationStatistics) => ({
  color: rivuzeColorsV2.brand250,
  min,
  max,
});

const valuesOf = (records: readonly ChartRecord[]) => records.map(({ value }) => value);

const ROUND_STEPS = [0.05, 0.1, 0.2, 0.5, 1, 2, 5, 10, 20, 50, 100, 200, 500];

/** Chooses three round ticks around the values and the other numbers that have to be visible. */
function chooseTicks(
  metric: MetricType,
  records: readonly ChartRecord[],
  others: readonly number[],
) {
  const values = [...valuesOf(records), ...others];
  const ticksAt = (step: number) => getSpacedVerticalTickValuesForDataRange(values, step, false);
  // Whether three ticks with this step cover everything. If the step is too small, ticks are
  // several steps apart: at 12, 22 and 32.
  const reachesAll = (step: number) => {
    const [bottom, middle] = ticksAt(step);
    return middle - bottom < 1.5 * step;
  };

  const smallest = SMALLEST_STEPS[metric];
  return ticksAt(ROUND_STEPS.find((step) => step >= smallest && reachesAll(step)) ?? smallest);
}

/** A chart that marks the recommended range. For the body mass index and the waist-to-hip ratio. */
export function MetricChart(props: MetricChartProps) {
  const { scans, gender, ageInYears, metricType, recordCount, chartWidth } = props;
  const records = latestRecords(scans, metricType, recordCount);
  const statistics = fetchStats(ageInYears, gender, metricType);
  // A ratio has no lower bound, since it can't be too low.
  const bounds = statistics
    ? [statistics.cutoffMin, statistics.cutoffMax].filter((bound) => bound > 0)
    : [];
  const ticks = chooseTicks(metricType, records, bounds);

  return (
    <ScanChart
      metric={metricType}
      records={records}
      width={chartWidth}
      domain={[ticks[0], ticks[2]]}
      ticks={ticks}
      marks={bounds}
      ranges={statistics ? [recommendedRange(statistics)] : []}
      legend={vbcLocalization('vbc_body_score_detail_page_recommended')}
    />
  );
}

/**
 * A chart for the fat-free mass index and the muscle mass. It shows the values among those of
 * nearly all people of that age and sex, and marks what is too little.
 */
export function RedRangesChart(props: MetricChartProps) {
  const { scans, gender, ageInYears, metricType, recordCount, chartWidth } = props;
  const records = latestRecords(scans, metricType, recordCount);
  const statistics = fetchStats(ageInYears, gender, metricType);
  const places = getAllPixels(metricType, gender, ageInYears, 1);
  if (!statistics || !places) return <MetricChart {...props} />;

  const { p01, p99, p01Pix, p99Pix } = places;
  const valueAt = createLinearScale([p01Pix, p99Pix], [p01, p99]);
  // These bounds aren't round numbers, and the page's text names them.
  const ticks = chooseTicks(metricType, records, [p01, p99]);
  const covered = [valueAt(0), valueAt(1), ...valuesOf(records), ...ticks];
  const { cutoffMin } = statistics;
  return (
    <ScanChart
      metric={metricType}
      records={records}
      width={chartWidth}
      domain={[Math.min(...covered), Math.max(...covered)]}
      ticks={ticks}
      marks={[cutoffMin]}
      ranges={[{ color: rivuzeColorsV2.tropical200, min: -Infinity, max: cutoffMin }]}
      legend={vbcLocalization('vbc_body_score_detail_page_too_low')}
    />
  );
}

interface VbcProgressChartProps {
  vbcScans: VbcScans;
  chartTypeOption: MetricType;
  /** Called when the person has chosen another metric. */
  onChartTypePress: (chartType: MetricType) => void;
  recordCountToDisplayOption: RecordCountOption;
  containerStyle?: StyleProp<ViewStyle>;
  windowWidth: number;
  /** Whether there is a scan by the camera, as only those have a waist-to-hip ratio. */
  hasVbfScan: boolean;
  showWhrBmiChart?: boolean;
  /** Has the axis follow the values. By default, it always shows the recommended range too. */
  isProgressChart?: boolean;
}

/**
 * Finds the recommended range for the age and the sex of the latest scan. The chart's other metrics
 * have none.
 */
function findBodyFatStatistics(scans: VbcScans, metric: MetricType) {
  if (metric !== MetricType.BodyFat) return undefined;
  const latest = convertVbcScansToVbcScanArray(scans, metric).at(-1);
  return latest && fetchStats(latest.ageInYears, latest.gender, metric);
}

/** Shows one metric over time, and lets the person choose another one. */
export function VbcProgressChart({
  vbcScans,
  chartTypeOption: metric,
  onChartTypePress,
  recordCountToDisplayOption,
  containerStyle,
  windowWidth,
  hasVbfScan,
  showWhrBmiChart = false,
  isProgressChart = false,
}: VbcProgressChartProps) {
  const metrics: MetricType[] = [MetricType.BodyFat, MetricType.Weight];
  if (showWhrBmiChart) metrics.push(MetricType.BMI);
  if (showWhrBmiChart && hasVbfScan) metrics.push(MetricType.WaistAndHip);

  const records = latestRecords(vbcScans, metric, recordCountToDisplayOption);
  const statistics = findBodyFatStatistics(vbcScans, metric);
  const bounds = statistics && !isProgressChart ? [statistics.cutoffMin, statistics.cutoffMax] : [];
  const ticks = chooseTicks(metric, records, bounds);

  return (
    <View style={[styles.progress, containerStyle]}>
      <RivuzeScrollTabs
        tabs={metrics.map((id) => ({ id, tabTitle: nameOf(id) }))}
        selectedTabIndex={metrics.indexOf(metric)}
        onTabPressCallback={(_, { id }) => onChartTypePress(id)}
      />
      <ScanChart
        metric={metric}
        records={records}
        width={windowWidth}
        domain={[ticks[0], ticks[2]]}
        ticks={ticks}
        ranges={statistics ? [recommendedRange(statistics)] : []}
        legend={vbcLocalization('vbc_body_score_detail_page_recommended')}
      />
    </View>
  );
}

const styles = StyleSheet.create({ progress: { gap: rivuzeSpacing.base } });
