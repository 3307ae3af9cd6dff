import type { RecordIdentifier } from '#presentation/schema';

import { schemalessZpcMetricsRecorder, zpcMetricRecorder } from '../metrics';
import { identifierText } from './identifierText';

export enum LoadingState {
  Loading = 0,
  Success = 1,
  Failed = 2,
}

export enum FailureReason {
  NoDataSourceFound = 0,
  FetchError = 1,
  Unknown = 2,
}

export interface DataSourceResult {
  loadingState: LoadingState;
  data?: unknown;
  failureInfo?: { failureReason: FailureReason; failureMessage: string };
}

/** Provides values for a widget's data-bound fields from the phone's own data. */
export interface DataSourceDefinition {
  dataId: string;
  canHandleField(fieldId: RecordIdentifier): boolean;
  /** Reads the data. It's called while a screen is drawn, so it may use hooks. */
  readData(fieldId: RecordIdentifier, args: unknown): DataSourceResult;
}

const FOUND = 'DataSourceRegistry:dataSourceFound';

let definitions: readonly DataSourceDefinition[] = [];

export const dataSourceRegistry = {
  initialize(all: readonly DataSourceDefinition[]): void {
    definitions = all;
  },
};

/**
 * Returns a function with which a screen reads the field. It uses the first source with this id
 * that can handle the field.
 */
export function provideData(
  dataId: string,
  fieldId: RecordIdentifier,
  args?: unknown,
): () => DataSourceResult {
  const source = definitions.find((one) => one.dataId === dataId && one.canHandleField(fieldId));

  const found = Number(source !== undefined);
  zpcMetricRecorder.recordCounter(FOUND, 'Success', found);
  const method = `${FOUND}.fieldId:${identifierText(fieldId, '.')}`;
  schemalessZpcMetricsRecorder.recordCounter(method, 'Success', found);

  if (source) return () => source.readData(fieldId, args);
  return () => ({
    loadingState: LoadingState.Failed,
    failureInfo: {
      failureReason: FailureReason.NoDataSourceFound,
      failureMessage: `No data source found for field: ${identifierText(fieldId)}`,
    },
  });
}
