import {
  NetworkError,
  UnhandledAuthError,
  UsernameExistsException,
  UserNotFoundException,
  UserNotSignedInException,
} from '#platform/persons';

interface RequestMetricRecorder {
  recordRequestMetric: (method: string, kind: string, value?: number) => void;
}

const SERVICE_ERRORS = [
  UserNotFoundException,
  UserNotSignedInException,
  UsernameExistsException,
  UnhandledAuthError,
];

export function isClientNetworkError(error: unknown): boolean {
  return error instanceof NetworkError;
}

/**
 * Counts the results of a flow's calls to the identity service. Pass it a
 * `createRequestMetricUtils`.
 */
export function createErrorMetricsRecording({ recordRequestMetric }: RequestMetricRecorder) {
  return {
    /**
     * Counts a failure. Those that the person has caused aren't counted, such as a lockout or an
     * expired code.
     */
    handleErrorMetricsRecording(
      method: string,
      error: unknown,
      isExpected?: (error: unknown) => boolean,
    ): void {
      if (isClientNetworkError(error)) {
        recordRequestMetric(method, 'NetworkError');
      } else if (SERVICE_ERRORS.some((kind) => error instanceof kind) && !isExpected?.(error)) {
        recordRequestMetric(method, 'ServiceError');
      }
    },

    handleNoErrorMetricsRecording(method: string): void {
      recordRequestMetric(method, 'NetworkError', 0);
      recordRequestMetric(method, 'ServiceError', 0);
    },
  };
}
