import { recordMetric } from '#platform/metrics';
import { createLogger, monotonicNow } from '#platform/utilities';

const DEEPLINK_METRIC_TAG = 'DeepLinking';

export const linkLog = createLogger(DEEPLINK_METRIC_TAG);

export const MethodName = {
  HttpDeepLinkFunction: 'handleDeepLinkingUrl',
  CustomUriDeepLinkFunction: 'handleDeepLinkingCustomUri',
  handleDeepLinkingUrlV1: 'handleDeepLinkingUrlV1',
  navigateToScreen: 'navigateToScreen',
  handleOpenURL: 'handleOpenURL',
  checkForDeepLink: 'checkForDeepLink',
} as const;

export type MethodName = (typeof MethodName)[keyof typeof MethodName];

export const MetricName = {
  Success: 'SuccessRate',
  Error: 'ErrorRate',
  Latency: 'Latency',
  Count: 'Count',
} as const;

export type MetricName = (typeof MetricName)[keyof typeof MetricName];

export type ErrorType =
  | 'MissingRedirectUrlError'
  | 'MalformedUrlError'
  | 'PageResolutionError'
  | `${string}.ParameterError`
  | 'VersionError'
  | 'InvalidDeepLinkError'
  | 'UnexpectedError';

export function recordNavigationMetric(
  method: MethodName,
  metric: MetricName,
  value: number,
  detail?: string,
  type: 'Counter' | 'Timer' = 'Counter',
): void {
  const methodName = ['RivuzeNavigation', method, detail].filter(Boolean).join('.');
  recordMetric({ type, serviceName: 'RivuzeAppPlatform', methodName, metric, value });
}

export function recordSuccess(method: MethodName, hasSucceeded: boolean, detail?: string): void {
  recordNavigationMetric(method, MetricName.Success, Number(hasSucceeded), detail);
}

export function recordErrorRate(type: ErrorType, hasFailed: boolean): void {
  const { HttpDeepLinkFunction } = MethodName;
  recordNavigationMetric(HttpDeepLinkFunction, MetricName.Error, Number(hasFailed), type);
}

/** Starts to measure a time. The returned function records it. */
export function startLatency(method: MethodName): () => void {
  const start = monotonicNow();
  return () =>
    recordNavigationMetric(method, MetricName.Latency, monotonicNow() - start, undefined, 'Timer');
}
