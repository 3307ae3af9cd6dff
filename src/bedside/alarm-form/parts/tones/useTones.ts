import { useEffect, useState } from 'react';

import { servicesOf, useAlarmsRegistration, type Endpoint } from '#bedside/alarms';
import type { AlarmTone } from '#bedside/contract';

interface Answer {
  endpointId: string;
  tones: readonly AlarmTone[];
}

/** What the device can ring with. Nothing while it's on its way, and an empty list if it can't be had. */
export function useTones({ endpointId, deviceSerialNumber, deviceType }: Endpoint) {
  const { notificationsApi } = servicesOf(useAlarmsRegistration());
  const [answer, setAnswer] = useState<Answer>();
  const tones = answer?.endpointId === endpointId ? answer.tones : undefined;
  const isLoading = tones === undefined;

  useEffect(() => {
    if (!isLoading) return undefined;
    let isWanted = true;
    void notificationsApi
      .getAvailableTones(deviceSerialNumber, deviceType)
      .catch((): AlarmTone[] => [])
      .then((list) => isWanted && setAnswer({ endpointId, tones: list }));
    return () => void (isWanted = false);
  }, [isLoading, notificationsApi, endpointId, deviceSerialNumber, deviceType]);

  return { tones, tryAgain: () => setAnswer(undefined) };
}
