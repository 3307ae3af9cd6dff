import { useEffect, useRef, useState } from 'react';

import {
  mapOrvelSettingsApiErrorToSettingsErrorType,
  mapWakeLightSettingsApiErrorToSettingsErrorType,
  SettingsApiErrorType,
  showAlarmSettingsErrorToast,
} from '#bedside/alarm-form';

type FailureToast = Parameters<typeof showAlarmSettingsErrorToast>[0];

/** Whether the error means that the device is away, which each service expresses in another way. */
const isDeviceAway = (error: unknown): boolean =>
  [
    mapOrvelSettingsApiErrorToSettingsErrorType(error),
    mapWakeLightSettingsApiErrorToSettingsErrorType(error),
  ].includes(SettingsApiErrorType.DeviceNotReachable);

/** Changes a device's settings, with a state for each change and a message if it fails. */
export function useSettingsChanges<Setting extends string>() {
  const [waiting, setWaiting] = useState<readonly Setting[]>([]);
  const [isSheetVisible, setIsSheetVisible] = useState(false);

  // A sheet belongs to its page, but a toast also reaches people who have left that.
  const isLeft = useRef(false);
  useEffect(() => {
    isLeft.current = false;
    return () => void (isLeft.current = true);
  }, []);

  return {
    isWaiting: (setting: Setting) => waiting.includes(setting),

    /** Makes a change. Never rejects, but shows a failure. */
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

    /** Props for `AlarmSettingsDeviceUnreachableModal`. */
    unreachableSheet: {
      isVisible: isSheetVisible,
      onCloseTouch: () => setIsSheetVisible(false),
    },
  };
}
