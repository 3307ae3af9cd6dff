export { findAccount, listAccounts, type Account } from './accounts';
export {
  bedsidePower,
  changeBedside,
  leaveOneOffsOn,
  readBedside,
  setBedsideTimeZone,
  type BedsideDevice,
} from './bedside/bedsideDevices';
export { lampAt, sunsetProgress } from './bedside/lamp';
export {
  BEDSIDE_TYPE,
  bedsideSentAt,
  devicesOfPerson,
  isBedsideOnline,
  setBedsideOnline,
} from './bedside/outages';
export type {
  AlarmConfiguration,
  AlarmRecord,
  DeviceSettingValues,
  LightingPreferences,
  LightingWorkflowType,
} from './bedside/records';
export { ringTimes } from './bedside/ringTimes';
export { bedsideWifi, HOME_WIFI } from './bedside/wifi';
export { createDice, type Dice } from './createDice';
export {
  deregisterDevice,
  devicesOf,
  findRegistered,
  registerDevice,
  type AccountDevice,
} from './devices';
export { caloriesOf, intensityOf, isAsleep, type IntensityLevel } from './effort';
export { EPOCH_MS, epochsBetween, nightWithDevice, splitIntoEpochs, type Epoch } from './epochs';
export { greetingOf } from './greetingOf';
export { readingsOfNight, type NightReadings } from './nightReadings';
export { nightEndingOn, type Night, type SleepStage } from './nights';
export { addPerson, personsOf, replacePerson, type Person } from './persons';
export { stepsOn } from './steps';
export { workoutsOn } from './workouts';
