import type { DateTime } from 'luxon';

import { kilogramsToPounds } from '#ui/strings';

import type { VbcScans } from '../history';
import type { VbcScan } from '../store';
import { vbcLocalization } from '../strings';
import { MetricType } from './MetricType';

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

const METRICS: Record<MetricType, (scan: VbcScan) => number | undefined> = {
  [MetricType.BodyFat]: ({ vbf }) => vbf,
  [MetricType.Weight]: ({ weightInKg }) => weightInKg,
  [MetricType.WaistAndHip]: ({ circumferenceData }) => circumferenceData?.waistHipRatio,
  [MetricType.BMI]: ({ circumferenceData }) => circumferenceData?.bmi,
  [MetricType.FFMI]: ({ circumferenceData }) => circumferenceData?.ffmi,
  [MetricType.MMP]: ({ circumferenceData }) => circumferenceData?.mmp,
};

/** Gives the scans that have the metric, the oldest first. */
export function convertVbcScansToVbcScanArray(scans: VbcScans, metric: MetricType): VbcScan[] {
  return [...scans.values()]
    .filter((scan) => METRICS[metric](scan) !== undefined)
    .toSorted((a, b) => a.scanStartTime.toMillis() - b.scanStartTime.toMillis());
}

/** Gives the scans that have the metric as points of a chart. Weights are in whole pounds. */
export function convertScansToDataRecords(scans: VbcScans, metric: MetricType): ChartRecord[] {
  return convertVbcScansToVbcScanArray(scans, metric).map((scan) => {
    const value = METRICS[metric](scan) ?? 0;
    return {
      date: scan.scanStartTime,
      value: metric === MetricType.Weight ? Math.round(kilogramsToPounds(value)) : value,
    };
  });
}
