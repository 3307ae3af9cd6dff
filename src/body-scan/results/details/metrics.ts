import type { ComponentProps, ComponentType } from 'react';

import {
  createNumberLockupFormatPropsPercentage,
  createNumberLockupFormatPropsPrecision1,
  createNumberLockupFormatPropsWhr,
  type NumberLockupFormatProps,
} from '#ui/numbers';

import { MetricChart, MetricType, RedRangesChart } from '../../charts';
import type { VbcScan } from '../../store';
import type { VbcStringKey } from '../../strings';

export type ExplainedMetric = Exclude<
  MetricType,
  typeof MetricType.BodyFat | typeof MetricType.Weight
>;

interface MetricPage {
  title: VbcStringKey;
  description: VbcStringKey;
  /** The text about the values of others. */
  statistics: VbcStringKey<'gender' | 'ageMin' | 'ageMax' | 'p01' | 'p99'>;
  eventName: string;
  Chart: ComponentType<ComponentProps<typeof MetricChart>>;
  read: (scan: VbcScan) => number | undefined;
  format: (value: number | undefined) => NumberLockupFormatProps;
}

export const METRIC_PAGES: Record<ExplainedMetric, MetricPage> = {
  [MetricType.BMI]: {
    title: 'vbc_metric_page_bmi_title',
    description: 'bmi_detail_description',
    statistics: 'bmi_detail_bottom_text',
    eventName: 'vbc_metric_page_bmi',
    Chart: MetricChart,
    read: ({ circumferenceData }) => circumferenceData?.bmi,
    format: createNumberLockupFormatPropsPrecision1,
  },
  [MetricType.WaistAndHip]: {
    title: 'vbc_metric_page_whr_title',
    description: 'waist_hip_description',
    statistics: 'waist_hip_bottom_text',
    eventName: 'vbc_metric_page_waist_hip_ratio',
    Chart: MetricChart,
    read: ({ circumferenceData }) => circumferenceData?.waistHipRatio,
    format: createNumberLockupFormatPropsWhr,
  },
  [MetricType.FFMI]: {
    title: 'vbc_metric_page_ffmi_title',
    description: 'ffmi_detail_description',
    statistics: 'ffmi_detail_bottom_text',
    eventName: 'vbc_metric_page_ffmi',
    Chart: RedRangesChart,
    read: ({ circumferenceData }) => circumferenceData?.ffmi,
    format: createNumberLockupFormatPropsPrecision1,
  },
  [MetricType.MMP]: {
    title: 'vbc_metric_page_mmp_title',
    description: 'mmp_detail_description',
    statistics: 'mmp_detail_bottom_text',
    eventName: 'vbc_metric_page_mmp',
    Chart: RedRangesChart,
    read: ({ circumferenceData }) => circumferenceData?.mmp,
    format: (value) => createNumberLockupFormatPropsPercentage(value, 1),
  },
};

const isExplained = (metric: string | undefined): metric is ExplainedMetric =>
  metric !== undefined && Object.hasOwn(METRIC_PAGES, metric);

/** Parameters from a link can be any text. */
export const toExplainedMetric = (chartType: string | undefined): ExplainedMetric =>
  isExplained(chartType) ? chartType : MetricType.WaistAndHip;
