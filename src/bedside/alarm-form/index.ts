export { CreateAlarmModal } from './CreateAlarmModal';
export { EditAlarmModal } from './EditAlarmModal';
export {
  AlarmErrorModal,
  describeAlarmError,
  toErrorProperties,
  type AlarmErrorProperties,
} from './AlarmErrorModal';
export { describeConflict, findAlarmToReplace } from './conflicts';
export { forgetFirstAlarm } from './firstAlarm';
export { showAlarmActionToast } from './showAlarmActionToast';
export {
  ExtensionNotKeptError,
  storePastDisabledAlarmsForUpdateWithExtension,
} from './storePastDisabledAlarmsForUpdateWithExtension';

export { findSound, getShownTime } from './form/AlarmFormInput';
export { TimeButton } from './form/TimeButton';

// Rows, and descriptions of their failures:
export { BedtimeTimeWindowInfoModal } from './parts/BedtimeTimeWindowInfoModal';
export { logInteraction, logSheetShown } from './parts/formEvents';
export {
  getAdditionalErrorProperties,
  getErrorPropertiesOf,
} from './parts/getAdditionalErrorProperties';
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
