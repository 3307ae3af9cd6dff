import {
  applyDecorators,
  record,
  successRatePromiseFunction,
  timedPromiseFunction,
} from '#platform/metrics';
import { networkStatusSubject } from '#platform/utilities';

export const SERVICE_NAME = 'TwirlCapturePage';

/** The kind of network that the phone uses, such as "wifi". */
export const getNetworkMetricSuffix = (): string =>
  networkStatusSubject.value?.type.name ?? 'Unknown';

/** Records how often an operation succeeds, and how long it takes. */
export const applyNetworkCallDecorators = (operation: string) =>
  applyDecorators(SERVICE_NAME, operation, timedPromiseFunction, successRatePromiseFunction);

export function recordThroughput(upload: string, bytesPerSecond: number): void {
  const source = `${SERVICE_NAME}.${upload}.${getNetworkMetricSuffix()}`;
  record({ type: 'Timer', source, name: 'Throughput', value: bytesPerSecond });
}
