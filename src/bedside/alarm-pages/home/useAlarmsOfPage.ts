import { useState } from 'react';

import { AlarmsApiError, useFreshDeviceAlarms, type Endpoint } from '#bedside/alarms';
import type { NetworkErrorType } from '#ui/pages';

/** If the service has answered at all, the connection isn't to blame. */
const toErrorType = (error: unknown): NetworkErrorType =>
  error instanceof AlarmsApiError ? 'GenericError' : 'ConnectionError';

/** The device's alarms, and why they may be missing or old. */
export function useAlarmsOfPage(endpoint: Endpoint) {
  const { alarms, error, reload } = useFreshDeviceAlarms(endpoint);
  const [retriedError, setRetriedError] = useState<unknown>();
  const isRetrying = error !== undefined && error === retriedError;

  return {
    alarms,
    /** Nothing while another try is under way. */
    errorType: error === undefined || isRetrying ? undefined : toErrorType(error),
    isRetrying,
    reload() {
      setRetriedError(error);
      reload();
    },
  };
}
