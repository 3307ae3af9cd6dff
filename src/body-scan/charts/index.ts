export { MetricChart, RedRangesChart, VbcProgressChart } from './charts';
export { MetricType } from './MetricType';
export {
  convertScansToDataRecords,
  convertVbcScansToVbcScanArray,
  recordCountToDisplayOptions,
} from './records';
export { fetchStats } from './statistics';
