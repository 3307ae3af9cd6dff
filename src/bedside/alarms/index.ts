// Exports for home and settings:
export { Endpoint, type DeviceType, type SerialNumber } from './model/Endpoint';
export { useNextAlarmText } from './useNextAlarmText';

// Exports for the bedside rooms. The services' types are in `#bedside/contract`.
export {
  defaultAlarmsSettingsConfiguration,
  registrations,
  useAlarmsRegistration,
  type AlarmsRegistration,
  type AlarmTrigger,
  type DeviceAlarm,
  type DeviceSettings,
  type DeviceSettingsFailures,
  type LightConfiguration,
  type PendingExtensions,
} from '#bedside/alarm-state';
export { toToneAsset } from './model/tones';
export { getAlarmEnabledDeviceIdentifiers } from './devices';

// Functions for times, all in the device's zone:
export {
  isExtensionEnabled,
  toConfiguration,
  toTrigger,
  withExtension,
  withPending,
} from './times/configuration';
export { getConflictingAlarms, getConflictingAlarmsForConfig } from './times/conflicts';
export {
  toPlace,
  moveToPickedDay,
  moveToPickedTime,
  rectifySelectedAlarmDateBasedOnUpdatedTime,
  toPickerDate,
} from './times/deviceZone';
export {
  beginToday,
  extendAlarmTriggerWithTimeAndDate,
  getNextRinging,
  getNextSuchTime,
  isAlarmOn,
  scheduleOf,
  type AlarmSchedule,
} from './times/alarmTimes';
export {
  createDateTimeFromISOString,
  formatAnalogueTimeWithoutPeriodIndicator,
  formatDateToLocaleString,
  formatToDateStringFormat,
  getCurrentDateTime,
  getTimePeriodIndicator,
} from './times/formats';
export { alarmRecurrenceToString, mapDateTimeToNextAlarmString } from './times/texts';

// The store:
export { DeviceSettingsUnreadError, UnsettledChangeError } from './store/errors';
export {
  useAlarmsPendingToUpdate,
  useDefaultTone,
  useDeviceSettings,
  useDeviceTimeZone,
  useFreshDeviceAlarms,
  useFreshDeviceSettings,
} from './store/hooks';
export { forgetDeviceAlarms, operationsOf } from './store/operationsOf';
export {
  clearPendingExtension,
  storePendingExtension,
  type PendingExtension,
} from './store/pendingExtensions';
export { findAlarm, getAlarmsFromStore } from './store/readers';

// The services, whose clients are loaded with their first request:
export {
  AlarmDefaultPersonApiError,
  AlarmsApiError,
  ErrorType,
  mapAlarmsApiErrorToErrorType,
  OrvelSettingsApiError,
  WakeLightSettingsApiError,
} from './services/errors';
export { Configuration } from './services/alarms/alarmRecord';
export { isMadeFrom } from './services/alarms/isMadeFrom';
export { servicesOf, smartLightsApi, wakeLightSettingsApi } from './services';

export {
  alarmsAndSettingsDomainLogEvent,
  EVENT_DOMAIN_NAME,
  EVENT_VALUE_OFF,
  EVENT_VALUE_ON,
} from './events';
