import { DateTime } from 'luxon';

import type { Accessory } from '#connectivity/accessory';
import {
  createSettingMetadata,
  DeviceLocationV1,
  GenderV1,
  updateAccessorySetting,
  UserProfileSetting,
  type IUserProfileV1,
} from '#connectivity/settings';
import { Sex, translateGenderToSex } from '#platform/health-data';

import { readMeasurement, type UserProfile } from '../UserProfile';

const GENDERS = { [Sex.Female]: GenderV1.GENDER_FEMALE, [Sex.Male]: GenderV1.GENDER_MALE };

const WRISTS = {
  Left: DeviceLocationV1.DEVICE_LOCATION_LEFT_WRIST,
  Right: DeviceLocationV1.DEVICE_LOCATION_RIGHT_WRIST,
};

const wrap = (value: number | null | undefined) => (value ? { value } : undefined);

/** Converts a profile for the band. Missing values are left out, so that the band keeps its own. */
export function toSettingData(
  profile: UserProfile,
  restingHeartRate?: number | null,
): IUserProfileV1 {
  const sex = translateGenderToSex(profile.gender);
  return {
    heightMeters: wrap(readMeasurement(profile, 'height')),
    weightKilograms: wrap(readMeasurement(profile, 'weight')),
    birthYear: wrap(profile.birthYear),
    restingHeartRateBeatsPerMinute: wrap(restingHeartRate && Math.round(restingHeartRate)),
    deviceLocation: profile.deviceLocation ? WRISTS[profile.deviceLocation] : undefined,
    gender: sex ? GENDERS[sex] : undefined,
  };
}

/**
 * Fills missing values with those of an average adult. Otherwise the band would keep those of the
 * person who wore it before. The resting heart rate is calculated each night, so for the same
 * person the old one stays.
 */
export function fillIn(known: IUserProfileV1, isNewWearer: boolean): IUserProfileV1 {
  return {
    heightMeters: known.heightMeters ?? { value: 1.7 },
    weightKilograms: known.weightKilograms ?? { value: 70 },
    birthYear: known.birthYear ?? { value: DateTime.now().year - 30 },
    restingHeartRateBeatsPerMinute:
      known.restingHeartRateBeatsPerMinute ?? (isNewWearer ? { value: 70 } : undefined),
    deviceLocation: known.deviceLocation ?? DeviceLocationV1.DEVICE_LOCATION_UNKNOWN,
    gender: known.gender ?? GenderV1.GENDER_UNKNOWN,
  };
}

export function isEmpty(settingData: IUserProfileV1): boolean {
  return Object.values(settingData).every((field) => field === undefined);
}

export function writeProfileSetting(accessory: Accessory, settingData: IUserProfileV1) {
  return updateAccessorySetting(
    new UserProfileSetting(createSettingMetadata(), settingData),
    accessory,
  );
}
