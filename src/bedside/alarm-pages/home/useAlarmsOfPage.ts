import { useState } from 'react';

import { useFreshDeviceAlarms, type Endpoint } from '#bedside/alarms';

/** The device's alarms, and whether they may be missing or old. */
export function useAlarmsOfPage(endpoint: Endpoint) {
  const { alarms, error, reload } = useFreshDeviceAlarms(endpoint);
  const [retriedError, setRetriedError] = useState<unknown>();
  const isRetrying = error !== undefined && error === retriedError;

  return {
    alarms,
    /** Nothing while another try is under way. */
    hasFailed: error !== undefined && !isRetrying,
    isRetrying,
    reload() {
      setRetriedError(error);
      reload();
    },
  };
}
