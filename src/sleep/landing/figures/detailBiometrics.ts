// The fifteen figures that have a page of their own.

import type { SleepBiometricName } from '../../data/summary';
import { sleepLocalization, type SleepStringKey } from '../../strings';

export type SleepDetailBiometric =
  | 'timeAsleep'
  | 'timeInBed'
  | 'REM'
  | 'lightSleep'
  | 'deepSleep'
  | 'timeToSleep'
  | 'sleepEfficiency'
  | 'awakenings'
  | 'timeAwake'
  | 'score'
  | 'skinTemperature'
  | 'ambientLightLevel'
  | 'lightDisturbances'
  | 'roomHumidity'
  | 'roomTemperature';

interface DetailPage {
  /** The figure's name in the summary. */
  key: SleepBiometricName;
  title: SleepStringKey;
  analyticsName: string;
}

export const SLEEP_DETAIL_BIOMETRICS: Record<SleepDetailBiometric, DetailPage> = {
  timeAsleep: {
    key: 'SleepDuration',
    title: 'biometric_timeAsleep_title',
    analyticsName: 'sleep_detail_time_asleep',
  },
  timeInBed: {
    key: 'InBedDuration',
    title: 'biometric_timeInBed_title',
    analyticsName: 'sleep_detail_time_in_bed',
  },
  REM: {
    key: 'REMSleepDuration',
    title: 'biometric_REM_title',
    analyticsName: 'sleep_detail_rem',
  },
  lightSleep: {
    key: 'LightSleepDuration',
    title: 'biometric_lightSleep_title',
    analyticsName: 'sleep_detail_light_sleep',
  },
  deepSleep: {
    key: 'DeepSleepDuration',
    title: 'biometric_deepSleep_title',
    analyticsName: 'sleep_detail_deep_sleep',
  },
  timeToSleep: {
    key: 'SleepOnsetLatency',
    title: 'biometric_timeToSleep_title',
    analyticsName: 'sleep_detail_time_to_sleep',
  },
  sleepEfficiency: {
    key: 'SleepEfficiency',
    title: 'biometric_sleepEfficiency_title',
    analyticsName: 'sleep_detail_sleep_efficiency',
  },
  awakenings: {
    key: 'SleepAwakenings',
    title: 'biometric_awakenings_title',
    analyticsName: 'sleep_detail_awakenings',
  },
  timeAwake: {
    key: 'WakeAfterSleepOnsetDuration',
    title: 'biometric_timeAwake_title',
    analyticsName: 'sleep_detail_time_awake',
  },
  score: {
    key: 'SleepScore',
    title: 'biometric_score_title',
    analyticsName: 'sleep_detail_score',
  },
  skinTemperature: {
    key: 'SkinTemperature',
    title: 'biometric_skinTemperature_title',
    analyticsName: 'sleep_detail_skin_temperature',
  },
  ambientLightLevel: {
    key: 'AmbientLightLevel',
    title: 'biometric_ambient_light_level_title',
    // Both pages about light report this name.
    analyticsName: 'sleep_detail_light_disturbances',
  },
  lightDisturbances: {
    key: 'LightDisturbances',
    title: 'biometric_light_disturbances',
    analyticsName: 'sleep_detail_light_disturbances',
  },
  roomHumidity: {
    key: 'RoomHumidity',
    title: 'biometric_room_humidity',
    analyticsName: 'sleep_detail_room_humidity',
  },
  roomTemperature: {
    key: 'RoomTemperature',
    title: 'biometric_room_temperature',
    analyticsName: 'sleep_detail_room_temperature',
  },
};

export const biometricPageTitle = (biometric: SleepDetailBiometric) =>
  sleepLocalization.getString(SLEEP_DETAIL_BIOMETRICS[biometric].title);
