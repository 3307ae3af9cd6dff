import type { ReactNode } from 'react';

import type { ExtensionName } from '#bedside/contract';

export const SettingsApiErrorType = {
  DeviceNotReachable: 0,
  UnactionableError: 1,
  UnknownError: 2,
} as const;
export type SettingsApiErrorType = (typeof SettingsApiErrorType)[keyof typeof SettingsApiErrorType];

/** Of the device settings' client. */
export function mapOrvelSettingsApiErrorToSettingsErrorType(_error: unknown): SettingsApiErrorType {
  // Not built yet.
  return SettingsApiErrorType.UnknownError;
}

/** Of the lighting client, for which a bad request means that the device is away. */
export function mapWakeLightSettingsApiErrorToSettingsErrorType(
  _error: unknown,
): SettingsApiErrorType {
  // Not built yet.
  return SettingsApiErrorType.UnknownError;
}

export type AlarmSettingsErrorKind =
  | 'update'
  | 'get'
  | 'volumeUpdate'
  | 'wakeLightDurationUpdate'
  | 'wakeLightBrightnessUpdate'
  | 'wakeLightUpdate'
  | 'smartAlarmUpdate';

export function showAlarmSettingsErrorToast(_kind: AlarmSettingsErrorKind): void {
  // Not built yet.
}

export type ConfirmationErrorKind =
  | 'addSingleAlarm'
  | 'addMultipleAlarms'
  | 'removeSingleAlarm'
  | 'removeMultipleAlarms';

/** Some alarms didn't get a changed default. `alarmTime` names their times. */
export function showAlarmSettingsConfirmationErrorToast(
  _extension: ExtensionName,
  _kind: ConfirmationErrorKind,
  _alarmTime: string,
): void {
  // Not built yet.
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

export function AlarmSettingsDeviceUnreachableModal(
  _props: AlarmSettingsDeviceUnreachableModalProps,
): ReactNode {
  // Not built yet.
  return null;
}
