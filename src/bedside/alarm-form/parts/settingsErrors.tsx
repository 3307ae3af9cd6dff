import { OrvelSettingsApiError, WakeLightSettingsApiError } from '#bedside/alarms';
import {
  deviceSettingsErrorTypes,
  lightingErrorTypes,
  type DeviceSettingsErrorType,
  type ExtensionName,
  type LightingErrorType,
} from '#bedside/contract';
import { alarmLocalization } from '#bedside/strings';
import { networkStatusSubject } from '#platform/utilities';
import { RivuzeBottomSheetContent } from '#ui/sheets';
import { commonStrings } from '#ui/strings';
import { toastApi } from '#ui/toasts';

const { getString } = alarmLocalization;

export const SettingsApiErrorType = {
  DeviceNotReachable: 0,
  UnactionableError: 1,
  UnknownError: 2,
} as const;
export type SettingsApiErrorType = (typeof SettingsApiErrorType)[keyof typeof SettingsApiErrorType];

const { DeviceNotReachable, UnactionableError, UnknownError } = SettingsApiErrorType;

const SETTINGS_ERRORS: Readonly<Record<DeviceSettingsErrorType, SettingsApiErrorType>> = {
  DEVICE_UNREACHABLE: DeviceNotReachable,
  BAD_REQUEST: UnactionableError,
  INTERNAL_SERVER_ERROR: UnactionableError,
  UNKNOWN_ERROR: UnknownError,
};

/** Maps an error of the device settings' client to its message. */
export function mapOrvelSettingsApiErrorToSettingsErrorType(error: unknown): SettingsApiErrorType {
  const reason = error instanceof OrvelSettingsApiError ? error.responseErrorType : undefined;
  const known = deviceSettingsErrorTypes.find((type) => type === reason);
  return known ? SETTINGS_ERRORS[known] : UnknownError;
}

const LIGHTING_ERRORS: Readonly<Partial<Record<LightingErrorType, SettingsApiErrorType>>> = {
  BAD_REQUEST: DeviceNotReachable,
  UNKNOWN_ERROR: UnknownError,
};

/** Maps an error of the lighting client. There, a bad request means that the device is away. */
export function mapWakeLightSettingsApiErrorToSettingsErrorType(
  error: unknown,
): SettingsApiErrorType {
  const reason = error instanceof WakeLightSettingsApiError ? error.responseErrorType : undefined;
  const known = lightingErrorTypes.find((type) => type === reason);
  return known ? (LIGHTING_ERRORS[known] ?? UnactionableError) : UnknownError;
}

function showErrorToast(toastID: string, text: string, error?: unknown): void {
  toastApi.showToast({ toastCategory: 'sleep', toastType: 'error', toastID, text, error });
}

const SETTINGS_TOASTS = {
  update: 'alarm_setting_update_error',
  get: 'alarm_setting_get_error',
  volumeUpdate: 'alarm_setting_error_volume_update',
  wakeLightDurationUpdate: 'alarm_setting_error_wake_up_light_duration_update',
  wakeLightBrightnessUpdate: 'alarm_setting_error_wake_up_light_brightness_update',
  wakeLightUpdate: 'alarm_setting_error_wake_up_light_toggle_update',
  smartAlarmUpdate: 'alarm_setting_error_smart_alarm_update',
  sunsetLightUpdate: 'alarm_setting_error_sunset_light_update',
  brightnessPreview: 'alarm_setting_error_brightness_preview',
} as const;

type SettingsToast = keyof typeof SETTINGS_TOASTS;

export function showAlarmSettingsErrorToast(kind: SettingsToast, error: unknown): void {
  const isOffline = networkStatusSubject.value?.isInternetReachable === false;
  const text = isOffline
    ? commonStrings.getString('failure_offline')
    : getString(SETTINGS_TOASTS[kind]);
  showErrorToast(`${kind}_alarm_settings_error_toast`, text, error);
}

const CONFIRMATION_TOASTS = {
  addSingleAlarm: 'alarm_setting_add_single_alarm_confirmation_error',
  addMultipleAlarms: 'alarm_setting_add_multiple_alarms_confirmation_error',
  removeSingleAlarm: 'alarm_setting_remove_single_alarm_confirmation_error',
  removeMultipleAlarms: 'alarm_setting_remove_multiple_alarms_confirmation_error',
} as const;

type ConfirmationErrorKind = keyof typeof CONFIRMATION_TOASTS;

const EXTENSION_TITLES = {
  SLEEP_TRACKING: 'smart_alarm_toggle_title',
  WAKE_UP_LIGHTS: 'wake_up_light_title',
} as const;

/** Shows that some alarms didn't get a changed default. `alarmTime` names their times. */
export function showAlarmSettingsConfirmationErrorToast(
  extension: ExtensionName,
  kind: ConfirmationErrorKind,
  alarmTime: string,
): void {
  const action = getString(EXTENSION_TITLES[extension]);
  showErrorToast(
    `${extension}_alarm_settings_confirmation_error_toast`,
    getString(CONFIRMATION_TOASTS[kind], { action, alarmTime }),
  );
}

export function getErrorType(
  operation: 'addToFutureAlarms' | 'removeFromFutureAlarms',
  count: number,
): ConfirmationErrorKind {
  if (operation === 'addToFutureAlarms') return count > 1 ? 'addMultipleAlarms' : 'addSingleAlarm';
  return count > 1 ? 'removeMultipleAlarms' : 'removeSingleAlarm';
}

interface AlarmSettingsDeviceUnreachableModalProps {
  isVisible: boolean;
  onCloseTouch: () => void;
}

/** Explains what to do before a device's settings can be changed. */
export function AlarmSettingsDeviceUnreachableModal({
  isVisible,
  onCloseTouch,
}: AlarmSettingsDeviceUnreachableModalProps) {
  return (
    <RivuzeBottomSheetContent
      visible={isVisible}
      onCloseTouch={onCloseTouch}
      headline={getString('alarm_setting_error_device_unreachable_title')}
      ctaButtonText={getString('confirmation_button_text')}
      ctaButtonOnPress={onCloseTouch}
    >
      {getString('alarm_error_device_not_reachable_description')}
    </RivuzeBottomSheetContent>
  );
}
