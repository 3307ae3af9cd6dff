import type { StyleProp, ViewStyle } from 'react-native';

import type { Gender } from '#platform/health-data';

import type { VbcScans } from '../history';
import type { MetricType } from './MetricType';
import type { RecordCountOption } from './records';

interface MetricChartProps {
  scans: VbcScans;
  gender: `${Gender}`;
  ageInYears: number;
  metricType: MetricType;
  recordCount: RecordCountOption;
  chartWidth: number;
}

/** Not built yet. For body mass index and waist-to-hip ratio. */
export function MetricChart(_props: MetricChartProps) {
  return null;
}

/** Not built yet. For fat-free mass index and muscle mass. */
export function RedRangesChart(_props: MetricChartProps) {
  return null;
}

interface VbcProgressChartProps {
  vbcScans: VbcScans;
  chartTypeOption: MetricType;
  /** Another metric was chosen. */
  onChartTypePress: (chartType: MetricType) => void;
  recordCountToDisplayOption: RecordCountOption;
  containerStyle?: StyleProp<ViewStyle>;
  windowWidth: number;
  hasVbfScan: boolean;
  showWhrBmiChart?: boolean;
  isProgressChart?: boolean;
}

/** Not built yet. One metric over time, and the choice between them. */
export function VbcProgressChart(_props: VbcProgressChartProps) {
  return null;
}
