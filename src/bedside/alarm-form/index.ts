export {
  CreateAlarmModal,
  EditAlarmModal,
  type CreateAlarmModalProps,
  type EditAlarmModalProps,
} from './alarmModals';
export {
  AlarmErrorModal,
  convertToSpecificScheduleConflictErrorTypeForAlarm,
  type AlarmErrorProperties,
} from './AlarmErrorModal';
export { showAlarmActionToast } from './showAlarmActionToast';
export { storePastDisabledAlarmsForUpdateWithExtension } from './storePastDisabledAlarmsForUpdateWithExtension';

// Rows, and how their failures are told.
export { AlarmSettingsToggle } from './parts/AlarmSettingsToggle';
export { BedtimeTimeWindowInfoModal } from './parts/BedtimeTimeWindowInfoModal';
export { getAdditionalErrorProperties } from './parts/getAdditionalErrorProperties';
export { RivuzeSlider } from './parts/RivuzeSlider';
export {
  AlarmSettingsDeviceUnreachableModal,
  getErrorType,
  mapOrvelSettingsApiErrorToSettingsErrorType,
  mapWakeLightSettingsApiErrorToSettingsErrorType,
  SettingsApiErrorType,
  showAlarmSettingsConfirmationErrorToast,
  showAlarmSettingsErrorToast,
} from './parts/settingsErrors';
export {
  AlarmVolumeSettingsItem,
  LightBrightnessSettingsItem,
  LightDurationSettingsItem,
  SmartAlarmSettingsItem,
  WakeUpLightSettingsItem,
} from './parts/settingsItems';
