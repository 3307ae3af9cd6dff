import { useState } from 'react';

import { AlarmsApiError, useFreshDeviceAlarms, type Endpoint } from '#bedside/alarms';
import type { NetworkErrorType } from '#ui/pages';

/** A refusal of the service has a code. Whatever has none never came that far. */
const toErrorType = (error: unknown): NetworkErrorType =>
  error instanceof AlarmsApiError && error.errorMessageCode !== undefined
    ? 'GenericError'
    : 'ConnectionError';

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
