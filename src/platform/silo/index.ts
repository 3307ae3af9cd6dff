export { createDataSilo } from './createDataSilo';
export { createDataSiloMetricsListener } from './createDataSiloMetricsListener';
export type {
  DataListener,
  DataSilo,
  DataSiloFetchPolicy,
  LoadResult,
  SettledState,
} from './DataSilo';
export { DataSiloListenerRegistry } from './DataSiloListenerRegistry';
export { ExpiringDataSiloCache } from './ExpiringDataSiloCache';
export { createRivuzeDataSourceError, resolveMeshLineCachePolicy } from './sources';
