import { useEffect, useEffectEvent, useState } from 'react';

import {
  operationsOf,
  useAlarmsRegistration,
  useDeviceSettings,
  type Endpoint,
} from '#bedside/alarms';

/** A device's defaults, read anew when the page opens. */
export function useDefaultSettings(endpoint: Endpoint) {
  const registration = useAlarmsRegistration();
  const [isLoading, setIsLoading] = useState(true);

  const load = () =>
    operationsOf(registration)
      .getDeviceSettingsThunk(endpoint)
      // What couldn't be read is marked.
      .catch(() => {})
      .finally(() => setIsLoading(false));
  const loadFirst = useEffectEvent(load);
  useEffect(() => void loadFirst(), [endpoint.endpointId]);

  return {
    /** Nothing before the first answer. */
    settings: useDeviceSettings(endpoint),
    isLoading,
    tryAgain() {
      setIsLoading(true);
      void load();
    },
  };
}
