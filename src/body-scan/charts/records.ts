import type { DateTime } from 'luxon';

import type { VbcScans } from '../history';
import type { VbcScan } from '../store';
import { vbcLocalization } from '../strings';
import type { MetricType } from './MetricType';

export interface ChartRecord {
  date: DateTime;
  value: number;
}

const lastScans = (count: number) => ({
  count,
  stringRepresentation: vbcLocalization('vbc_chart_last_scans', { count }),
});

/** How many scans a chart shows. The last choice is the first one shown. */
export const recordCountToDisplayOptions = [lastScans(5), lastScans(25)] as const;
export type RecordCountOption = (typeof recordCountToDisplayOptions)[number];

/** Not built yet. Those that have the metric, the oldest first. */
export function convertVbcScansToVbcScanArray(_scans: VbcScans, _metric: MetricType): VbcScan[] {
  return [];
}

/** Not built yet. The same as points of a chart. */
export function convertScansToDataRecords(_scans: VbcScans, _metric: MetricType): ChartRecord[] {
  return [];
}
