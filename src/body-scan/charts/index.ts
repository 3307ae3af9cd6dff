export { MetricChart, RedRangesChart, VbcProgressChart } from './charts';
export { MetricType } from './MetricType';
export {
  convertScansToDataRecords,
  convertVbcScansToVbcScanArray,
  recordCountToDisplayOptions,
  type ChartRecord,
  type RecordCountOption,
} from './records';
export { fetchStats, type PopulationStatistics } from './statistics';
