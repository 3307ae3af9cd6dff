// The application's state of the alarms, with its actions. Every start loads this room. Code that
// reads, writes and shows alarms is in `#bedside/alarms`.

export {
  AlarmsRegistrationContext,
  registrations,
  useAlarmsRegistration,
  type AlarmsRegistration,
} from './registrations';
export type { AlarmTrigger, DeviceAlarm } from './DeviceAlarm';
export {
  defaultAlarmsSettingsConfiguration,
  defaultDeviceSettings,
  DeviceSettings,
  type DeviceSettingsFailures,
  type DeviceSettingsPart,
  type LightConfiguration,
  type SunsetLightSettings,
  type WakeLightSettings,
} from './DeviceSettings';
export {
  deviceAlarmsActionCreators,
  deviceIntegrationActionCreators,
  orvelDeviceAlarmsActionCreators,
  type DeviceAlarmsSlice,
  type PendingExtensions,
} from './actions';
export { deviceIntegrationSlice, orvelDeviceAlarmsSlice } from './slice';
