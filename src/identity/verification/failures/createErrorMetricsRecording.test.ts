/*
 * Checks which failures are counted, and under which kind, by reading back what the simulated
 * phone has recorded.
 */
import { expect, test } from 'vitest';

import { createRequestMetricUtils } from '#platform/metrics';
import { NetworkError, SessionExpiredException, UserNotFoundException } from '#platform/persons';
import { simulatedPhone } from '#simulator/phone';

import { createErrorMetricsRecording } from './createErrorMetricsRecording';

const { handleErrorMetricsRecording } = createErrorMetricsRecording(
  createRequestMetricUtils({ serviceName: 'Flow' }),
);

// A network error counts even when expected, while the same `UserNotFoundException` counts only
// when unexpected. An expired session is never a service error, so it counts as nothing.
test.each([
  { error: new NetworkError(), isExpected: true, counted: ['Request.NetworkError'] },
  { error: new UserNotFoundException(), isExpected: false, counted: ['Request.ServiceError'] },
  { error: new UserNotFoundException(), isExpected: true, counted: [] },
  { error: new SessionExpiredException(), isExpected: false, counted: [] },
])('$error.name, expected: $isExpected, counts $counted', ({ error, isExpected, counted }) => {
  handleErrorMetricsRecording('SignUp', error, () => isExpected);

  // Comparing the whole list also catches extra counts.
  expect(simulatedPhone.metrics.list('SignUp').map(({ metric }) => metric)).toEqual(counted);
});
