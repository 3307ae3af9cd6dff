/*
 * Feeds invented battery readings to the connectivity listener and reads back what was recorded.
 * On mounting, the test band is stored first and the display refreshed after it. A reading then
 * goes out at once, or waits in a ref until the application enters the background.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import {
  getStoredAccessoryDeviceInformation,
  setStoredAccessory,
  type Accessory,
} from '#connectivity/accessory';
import { connectivityEventListener } from '#connectivity/monitoring';
import { onAppStateChange, type AppStateStatus, type DeviceInformation } from '#native';

import { attempt } from '../parts/alerts';

const TEST_BAND: Accessory = {
  identifier: '7d1f3c52-6a0e-4b8d-9c47-2e5b8a90f611',
  transport: 'GATT',
  name: 'TestDevice',
};

const UNKNOWN = '-';

type Reading = Pick<DeviceInformation, 'batteryLevel' | 'batteryScale' | 'batteryStatus'>;

/**
 * Calls the listener directly, in the form of a device information event, so the recording code
 * runs without a real band.
 */
function report(reading: Reading) {
  return connectivityEventListener({
    accessory: TEST_BAND,
    payloadType: 'DeviceInformationEvent',
    payloadValue: {
      name: 'TestName',
      serialNumber: 'TestDSN',
      deviceType: 'TestDeviceType',
      devicePresence: 'ACTIVE',
      ...reading,
    },
  });
}

/** Replaces the stored band with a fictional one, and reports readings in its name. */
export function useBatteryReadings() {
  const [level, setLevel] = useState(UNKNOWN);
  const [scale, setScale] = useState(UNKNOWN);
  // A ref, because a waiting reading isn't displayed and needs no render.
  const forBackground = useRef<Reading>(undefined);

  const refresh = () =>
    attempt(null, async () => {
      const recorded = await getStoredAccessoryDeviceInformation();
      // `??` replaces only null and undefined, so a recorded level of 0 shows as "0" and not as
      // "-".
      setLevel(String(recorded?.batteryLevel ?? UNKNOWN));
      setScale(String(recorded?.batteryScale ?? UNKNOWN));
    });

  const start = useEffectEvent(() =>
    attempt(null, () => setStoredAccessory(TEST_BAND)).then(refresh),
  );

  // The reading is kept while in the background and dropped on the return, when the display is
  // refreshed. Other states change nothing.
  const handleAppState = useEffectEvent((state: AppStateStatus) => {
    if (!forBackground.current) return;

    if (state === 'background') void report(forBackground.current);
    if (state === 'active') {
      forBackground.current = undefined;
      void refresh();
    }
  });

  useEffect(() => {
    void start();
    return onAppStateChange((state) => handleAppState(state));
  }, []);

  return {
    level,
    scale,
    refresh,
    // Refreshing waits for the report, or it could read the previous record.
    sendNow: (reading: Reading) => void report(reading).then(refresh),
    /**
     * Sends a reading as soon as the application is in the background. It replaces one that is
     * still waiting.
     */
    sendInBackground(reading: Reading) {
      forBackground.current = reading;
    },
  };
}
