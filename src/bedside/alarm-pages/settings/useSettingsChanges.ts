import { useEffect, useRef, useState } from 'react';

import {
  mapOrvelSettingsApiErrorToSettingsErrorType,
  mapWakeLightSettingsApiErrorToSettingsErrorType,
  SettingsApiErrorType,
  showAlarmSettingsErrorToast,
} from '#bedside/alarm-form';

type FailureToast = Parameters<typeof showAlarmSettingsErrorToast>[0];

/** Each service has its own way to say so. */
const isDeviceAway = (error: unknown): boolean =>
  [
    mapOrvelSettingsApiErrorToSettingsErrorType(error),
    mapWakeLightSettingsApiErrorToSettingsErrorType(error),
  ].includes(SettingsApiErrorType.DeviceNotReachable);

/** Changes of a device's settings: who waits for one, and what the person hears if it fails. */
export function useSettingsChanges<Setting extends string>() {
  const [waiting, setWaiting] = useState<readonly Setting[]>([]);
  const [isSheetVisible, setIsSheetVisible] = useState(false);

  // A sheet belongs to its page, but a toast reaches who has left it.
  const isLeft = useRef(false);
  useEffect(() => {
    isLeft.current = false;
    return () => void (isLeft.current = true);
  }, []);

  return {
    isWaiting: (setting: Setting) => waiting.includes(setting),

    /** Never rejects: a failure is told. */
    async change(setting: Setting, toast: FailureToast, make: () => Promise<void>): Promise<void> {
      setWaiting((settings) => [...settings, setting]);
      try {
        await make();
      } catch (error) {
        if (isDeviceAway(error) && !isLeft.current) setIsSheetVisible(true);
        else showAlarmSettingsErrorToast(toast, error);
      } finally {
        setWaiting((settings) => settings.filter((one) => one !== setting));
      }
    },

    /** For `AlarmSettingsDeviceUnreachableModal`. */
    unreachableSheet: {
      isVisible: isSheetVisible,
      onCloseTouch: () => setIsSheetVisible(false),
    },
  };
}
